/*
 * Keeps a doctor's accounting book: movements of money, the receipts attached to them and a scan
 * that answers with demo data. ownMovements returns the stored array itself, sorted in place, so
 * what the routes add or remove there lasts. Lookups by id go through the asker's own book, so an
 * id from another doctor's book gives 404. Before a movement goes out as JSON, record swaps its
 * files for their ids and names.
 */
import type { ReceiptScan } from "@/doctor/practice/accounting/api";
import type { AccountingMovement } from "@/doctor/practice/accounting/movements";
import { type Api, type Ask, accountOf, bodyOf, countOf, formOf, refuse } from "../../api";
import { demoMovements, demoScan } from "../../demo/books";
import { DEMO_IDS } from "../../demo/people";
import { fileAnswer } from "../../files";
import { kept } from "../../kept";
import { pdfOf } from "../../pdf";
import type { Person } from "../../people";
import { oneOf } from "../../shapes";
import { pause } from "../../streamed";

/**
 * Holds the receipt files themselves in place of the attachments list that clients see.
 */
export interface Movement extends Omit<AccountingMovement, "attachments"> {
  amount: number;
  currency: string;
  receipts: { id: number; file: File }[];
}

export const CURRENCY = oneOf("EUR", "USD");
const LARGEST_RECEIPT = 10 * 1024 * 1024;

/**
 * The spread comes after source, status and currency, so a demo movement can override those
 * defaults. The PDF of a receipt is made only for movements that name one.
 */
const movementsOf = kept(({ ids, clock }, doctor: Person): Movement[] =>
  (doctor.id === DEMO_IDS.doctor ? demoMovements(clock) : []).map(({ receipt, ...movement }) => {
    const paper = () => pdfOf(movement.supplier_name ?? "", [movement.description, `${movement.amount} €`]);
    return {
      id: ids.next(),
      source: "card",
      status: "completed",
      currency: "EUR",
      ...movement,
      receipts: receipt
        ? [{ id: ids.next(), file: new File([paper()], receipt, { type: "application/pdf" }) }]
        : [],
    };
  }),
);

/** The book of the doctor who asks, the latest first. */
export const ownMovements = (c: Ask) =>
  movementsOf(c.var, accountOf(c, "doctor")).sort((one, other) =>
    other.occurred_at.localeCompare(one.occurred_at),
  );

export const ownMovement = (c: Ask, id: string | number) =>
  ownMovements(c).find((movement) => String(movement.id) === String(id)) ??
  refuse(404, "Este movimiento ya no existe.");

const record = ({ receipts, ...movement }: Movement): AccountingMovement => ({
  ...movement,
  attachments: receipts.map(({ id, file }) => ({ id, file_name: file.name })),
});

/**
 * Refuses in turn a missing file, one above 10 MB and one that is neither PDF nor image. Exactly
 * 10 MB still passes.
 */
async function receiptOf(c: Ask): Promise<File> {
  const file = (await formOf(c)).files("file")[0] ?? refuse(422, "Falta el archivo.");
  if (file.size > LARGEST_RECEIPT) refuse(413, "El archivo supera los 10 MB.");
  if (!/^(application\/pdf|image\/)/.test(file.type)) refuse(415, "Sube un PDF o una imagen.");
  return file;
}

export function movementRoutes(api: Api) {
  api.get("/api/accounting/movements", (c) =>
    c.json(
      ownMovements(c)
        .slice(0, countOf(c, "limit", { usual: 100, most: 1000 }))
        .map(record),
    ),
  );

  api.post("/api/accounting/movements", async (c) => {
    const book = ownMovements(c);
    const {
      type,
      amount = 0,
      occurred_at,
      currency = "EUR",
      status = "completed",
      ...rest
    } = await bodyOf(c, {
      type: oneOf("income", "expense", "commission", "refund"),
      source: oneOf("cash", "card", "bank_transfer", "external", "other"),
      status: oneOf("completed", "pending", "cancelled"),
      amount: "number",
      currency: CURRENCY,
      description: "string",
      occurred_at: "date",
      category: "string",
      external_reference: "string",
      supplier_name: "string",
      payment_method: "string",
      notes: "string",
    });
    // A missing amount defaults to 0 and is caught here by the minimum of one cent.
    if (!type || !occurred_at || amount < 0.01 || !rest.description)
      refuse(422, "Faltan el tipo, el importe, la fecha o la descripción.");
    // The date is rewritten as a full UTC timestamp, because ownMovements sorts dates as text and
    // that works when they share one format.
    const movement: Movement = {
      ...rest,
      id: c.var.ids.next(),
      type,
      amount,
      currency,
      status,
      occurred_at: new Date(occurred_at).toISOString(),
      receipts: [],
    };
    // The place is provisional: the next call of ownMovements sorts a back-dated movement further
    // down.
    book.unshift(movement);
    return c.json(record(movement), 201);
  });

  api.delete("/api/accounting/movements/:id", (c) => {
    const book = ownMovements(c);
    // ownMovement sorts this same array again, but it runs before indexOf does, so the index fits.
    // An unknown id is refused before splice, which would otherwise take -1 as the last entry.
    book.splice(book.indexOf(ownMovement(c, c.req.param("id"))), 1);
    return c.body(null, 204);
  });

  api.post("/api/accounting/movements/:id/attachments", async (c) => {
    const movement = ownMovement(c, c.req.param("id"));
    // The file is checked before an id is drawn, so a refused upload uses none up.
    const receipt = { file: await receiptOf(c), id: c.var.ids.next() };
    movement.receipts.push(receipt);
    return c.json({ id: receipt.id, file_name: receipt.file.name }, 201);
  });

  // The path names no movement, so the receipts of the whole book are searched.
  api.get("/api/accounting/attachments/:id", (c) => {
    const receipt = ownMovements(c)
      .flatMap(({ receipts }) => receipts)
      .find(({ id }) => String(id) === c.req.param("id"));
    return fileAnswer(receipt?.file ?? refuse(404, "Este comprobante ya no existe."));
  });

  api.post("/api/accounting/scan", async (c) => {
    accountOf(c, "doctor");
    // The upload has to pass the same checks as a real receipt, but its content isn't read: the
    // answer is the demo scan with today's date.
    await receiptOf(c);
    await pause(c, 40);
    return c.json({ ...demoScan, date: c.var.clock.today() } satisfies ReceiptScan);
  });
}

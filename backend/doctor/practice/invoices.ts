/*
 * Issues a doctor's invoices and serves them as a list, as a PDF and as suggestions for the next
 * one. A request passes through draftOf, which checks it and fills in defaults; the result gets an
 * id and joins the doctor's array, oldest first. The list shows short records derived from those
 * drafts, while the PDF is drawn from the full draft when asked for. An invoice may point to a
 * movement, which must belong to the same doctor.
 */
import type { Invoice, InvoiceDraft, InvoiceParty, InvoiceProfile } from "@/doctor/practice/invoices/api";
import { invoiceTotals } from "@/doctor/practice/invoices/totals";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import { DEMO_TAX_ID, demoInvoices } from "../../demo/books";
import { DEMO_IDS } from "../../demo/people";
import { workdayAt } from "../../demo/when";
import { fileAnswer } from "../../files";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { oneOf } from "../../shapes";
import { listingOfDoctor } from "../profile/listings";
import { invoicePdf } from "./invoicePdf";
import { CURRENCY, ownMovement } from "./movements";

type Issued = InvoiceDraft & { id: number };

const PARTY = { name: "string", nif: "string", address: "string", email: "string", phone: "string" } as const;

/**
 * Leaves no part undefined, so later checks and the PDF deal with empty strings alone.
 */
const party = ({
  name = "",
  nif = "",
  address = "",
  email = "",
  phone = "",
}: Partial<InvoiceParty> = {}) => ({ name, nif, address, email, phone });

/**
 * The tax id stays empty here, since neither the account nor the listing is asked for one.
 */
const asListed = (services: Services, doctor: Person) =>
  party({ name: doctor.fullName, email: doctor.email, address: listingOfDoctor(services, doctor)?.address });

/** Each year counts its invoices from one. */
const numbered = (day: string, count: number) => `${day.slice(0, 4)}/${String(count).padStart(3, "0")}`;

/** The oldest first. */
const invoicesOf = kept((services, doctor: Person): Issued[] => {
  const days = demoInvoices.map(([daysAgo]) =>
    services.clock.dayOf(workdayAt(services.clock, -daysAgo, "13:00")),
  );
  // Counts the invoices of the same year up to and including this place. For days in 2025, 2026
  // and 2026 the counts are 1, 1 and 2, which gives 2025/001, 2026/001 and 2026/002. This needs
  // the days in ascending order.
  const countAt = (place: number) =>
    days.slice(0, place + 1).filter((day) => day.slice(0, 4) === days[place]!.slice(0, 4)).length;
  return (doctor.id === DEMO_IDS.doctor ? demoInvoices : []).map(
    ([, name, description, unit_price, paid], place) => ({
      id: services.ids.next(),
      invoice_number: numbered(days[place]!, countAt(place)),
      issue_date: days[place]!,
      currency: "EUR",
      issuer: { ...asListed(services, doctor), nif: DEMO_TAX_ID },
      recipient: party({ name }),
      items: [{ description, quantity: 1, unit_price }],
      tax_rate: 0,
      retention_rate: 0,
      payment_method: "Transferencia",
      payment_status: paid ? "paid" : "pending",
      notes: "",
      movement_id: null,
    }),
  );
});

export const ownInvoices = (c: Ask) => invoicesOf(c.var, accountOf(c, "doctor"));

/**
 * The total is worked out from the items on each call, not stored beside them.
 */
const record = (invoice: Issued): Invoice => ({
  id: invoice.id,
  invoice_number: invoice.invoice_number,
  recipient_name: invoice.recipient.name,
  issue_date: invoice.issue_date,
  total_amount: invoiceTotals(invoice).total,
  currency: invoice.currency,
  payment_status: invoice.payment_status,
});

async function draftOf(c: Ask): Promise<InvoiceDraft> {
  const sent = await bodyOf(c, {
    invoice_number: "string",
    issue_date: "date",
    currency: CURRENCY,
    issuer: PARTY,
    recipient: PARTY,
    items: [{ description: "string", quantity: "number", unit_price: "string" }],
    tax_rate: "number",
    retention_rate: "number",
    payment_method: "string",
    payment_status: oneOf("paid", "pending"),
    notes: "string",
    movement_id: "id",
  });
  const [issuer, recipient] = [party(sent.issuer), party(sent.recipient)];
  const items = (sent.items ?? []).map(({ description = "", quantity = 0, unit_price = "" }) => ({
    description,
    quantity,
    unit_price,
  }));
  // The issuer needs a tax id, the recipient just a name.
  if (!sent.invoice_number || !issuer.name || !issuer.nif || !recipient.name)
    refuse(422, "Faltan el número, tus datos fiscales o el cliente.");
  // Prices arrive as text. One that isn't a number becomes NaN, which fails the comparison with 0
  // and is refused; a price of 0 is accepted, a quantity of 0 is not.
  if (
    items.length < 1 ||
    items.length > 30 ||
    !items.every((item) => item.quantity > 0 && Number(item.unit_price) >= 0)
  )
    refuse(422, "Revisa los conceptos de la factura.");
  // What the request may leave out gets its default here: today's date, euros, no tax or
  // retention, payment pending. A movement id that isn't in the doctor's own book ends in a 404
  // from ownMovement, before any invoice is stored.
  return {
    invoice_number: sent.invoice_number,
    issue_date: sent.issue_date?.slice(0, 10) ?? c.var.clock.today(),
    currency: sent.currency ?? "EUR",
    issuer,
    recipient,
    items,
    tax_rate: sent.tax_rate ?? 0,
    retention_rate: sent.retention_rate ?? 0,
    payment_method: sent.payment_method ?? "",
    payment_status: sent.payment_status ?? "pending",
    notes: sent.notes ?? "",
    movement_id: sent.movement_id === undefined ? null : ownMovement(c, sent.movement_id).id,
  };
}

export function invoiceRoutes(api: Api) {
  // Numbers are compared as exact text, so 2026/1 and 2026/001 count as different.
  const isTaken = (c: Ask, number: string) =>
    ownInvoices(c).some(({ invoice_number }) => invoice_number === number);

  api.get("/api/accounting/invoice-profile", (c) => {
    let count = 1;
    // Finds the first free number of the current year: with 001 and 003 taken, it suggests 002.
    while (isTaken(c, numbered(c.var.clock.today(), count))) count += 1;
    // The issuer is copied from the invoice added last, so tax details typed once come back;
    // without invoices, the account and listing supply them.
    return c.json({
      next_number: numbered(c.var.clock.today(), count),
      issuer: ownInvoices(c).at(-1)?.issuer ?? asListed(c.var, accountOf(c)),
    } satisfies InvoiceProfile);
  });

  // map makes a new array, so reverse puts the newest first without disturbing the stored order.
  api.get("/api/accounting/invoices", (c) => c.json(ownInvoices(c).map(record).reverse()));

  api.post("/api/accounting/invoices", async (c) => {
    const invoices = ownInvoices(c);
    const draft = await draftOf(c);
    // This check comes after the wait for the body, with no further wait before the push, so two
    // requests at the same time can't both take a number.
    if (isTaken(c, draft.invoice_number)) refuse(409, "Ya has emitido una factura con ese número.");
    const invoice = { ...draft, id: c.var.ids.next() };
    invoices.push(invoice);
    return c.json(record(invoice), 201);
  });

  api.get("/api/accounting/invoices/:id/pdf", async (c) => {
    const invoice =
      ownInvoices(c).find(({ id }) => String(id) === c.req.param("id")) ??
      refuse(404, "Esta factura no existe.");
    return fileAnswer(new File([await invoicePdf(invoice)], "factura.pdf", { type: "application/pdf" }));
  });
}

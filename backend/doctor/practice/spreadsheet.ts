import writeExcelFile from "write-excel-file/node";
import { invoiceTotals } from "@/doctor/practice/invoices/totals";
import { type Api, refuse } from "../../api";
import { shaped } from "../../shapes";
import { ownInvoices } from "./invoices";
import { ownMovements } from "./movements";

const WORDS: Record<string, string> = {
  income: "Ingreso",
  expense: "Gasto",
  commission: "Comisión",
  refund: "Reembolso",
  completed: "Completado",
  paid: "Pagada",
  pending: "Pendiente",
  cancelled: "Cancelado",
};

const day = (date: string) => ({ value: new Date(date), type: Date, format: "dd/mm/yyyy" });
const money = (value: number) => ({ value, type: Number, format: "#,##0.00" });
/** Said to be text, so that one that begins with "=" is no formula. */
const text = (value = "") => ({ value, type: String });

type Cell = ReturnType<typeof day | typeof money | typeof text>;

/** `columns` are the headings with their widths. */
const sheetOf = (sheet: string, columns: Record<string, number>, rows: Cell[][]) => ({
  sheet,
  columns: Object.values(columns).map((width) => ({ width })),
  stickyRowsCount: 1,
  data: [Object.keys(columns).map((value) => ({ value, fontWeight: "bold" as const })), ...rows],
});

export function spreadsheetRoutes(api: Api) {
  api.get("/api/accounting/export.xlsx", async (c) => {
    const book = ownMovements(c).map((movement) => ({
      ...movement,
      date: c.var.clock.dayOf(movement.occurred_at),
    }));
    const { date_from: from, date_to: to } = shaped(c.req.query(), { date_from: "date", date_to: "date" });
    if (!from || !to) refuse(422, "Elige un periodo.");
    const inPeriod = (date: string) => date >= from && date <= to;

    const movements = book
      .filter(({ date }) => inPeriod(date))
      .reverse()
      .map(({ date, type, description, supplier_name, external_reference, status, amount, currency }) => [
        day(date),
        ...[WORDS[type], description, supplier_name, external_reference, WORDS[status]].map((words) =>
          text(words),
        ),
        money(type === "income" || type === "refund" ? amount : -amount),
        text(currency),
      ]);
    const invoices = ownInvoices(c)
      .filter(({ issue_date }) => inPeriod(issue_date))
      .map((invoice) => {
        const { subtotal, tax, retention, total } = invoiceTotals(invoice);
        return [
          day(invoice.issue_date),
          ...[invoice.invoice_number, invoice.recipient.name, WORDS[invoice.payment_status]].map((words) =>
            text(words),
          ),
          ...[subtotal, tax, retention, total].map(money),
          text(invoice.currency),
        ];
      });

    const file = await writeExcelFile([
      sheetOf(
        "Movimientos",
        {
          Fecha: 12,
          Tipo: 12,
          Descripción: 36,
          Proveedor: 26,
          Referencia: 14,
          Estado: 13,
          Importe: 12,
          Moneda: 9,
        },
        movements,
      ),
      sheetOf(
        "Facturas",
        {
          Fecha: 12,
          Número: 12,
          Cliente: 30,
          Estado: 12,
          Base: 12,
          IVA: 10,
          Retención: 11,
          Total: 12,
          Moneda: 9,
        },
        invoices,
      ),
    ]).toBuffer();
    return c.body(new Uint8Array(file), 200, {
      "Content-Type": "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
    });
  });
}

import { roundCents } from "@/core/money";

/** A number, or the text of a field; an empty one counts as 0. */
type Typed = number | string;

interface Line {
  quantity: Typed;
  unit_price: Typed;
}

export const lineAmount = ({ quantity, unit_price }: Line) =>
  roundCents(Number(quantity) * roundCents(unit_price));

/** Every step is rounded to the cent, so that the printed figures add up. */
export function invoiceTotals(invoice: { items: readonly Line[]; tax_rate: Typed; retention_rate: Typed }) {
  const subtotal = roundCents(invoice.items.reduce((sum, item) => sum + lineAmount(item), 0));
  const tax = roundCents((subtotal * Number(invoice.tax_rate)) / 100);
  const retention = roundCents((subtotal * Number(invoice.retention_rate)) / 100);
  return { subtotal, tax, retention, total: roundCents(subtotal + tax - retention) };
}

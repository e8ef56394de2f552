import { expect, test } from "vitest";
import { emptyInvoiceParty } from "./api";
import { invoiceTotals } from "./totals";
import { canBeIssued, type InvoiceValues, invoiceDefaults } from "./values";

const item = (quantity: string, unit_price: string, description = "Consulta") => ({
  description,
  quantity,
  unit_price,
});

test.each([
  [[item("2", "45.50"), item("1", "19.99")], "21", "15", [110.99, 23.31, 16.65, 117.65]],
  [[item("100", "1.005"), item("", "9")], "", "", [100, 0, 0, 100]],
  [[item("1", "0.1")], "5", "4", [0.1, 0.01, 0, 0.11]],
])("every step of the totals is rounded (%#)", (items, tax_rate, retention_rate, totals) => {
  expect(Object.values(invoiceTotals({ items, tax_rate, retention_rate }))).toEqual(totals);
});

test.each<[Partial<InvoiceValues>, boolean]>([
  [{ items: [item("1", "0")] }, true],
  [{ items: [item("1", "")] }, false],
  [{ items: [item("1", "5"), item("0", "5")] }, false],
  [{ items: [item("1", "5", " ")] }, false],
  [{ invoice_number: " " }, false],
  [{ recipient: { ...emptyInvoiceParty, name: "A " } }, false],
  [{ issuer: { ...emptyInvoiceParty, name: "Elena" } }, false],
])("with %j an invoice can be issued: %s", (change, valid) => {
  const income = {
    id: 1,
    type: "income",
    status: "pending",
    occurred_at: "",
    amount: 5,
    description: "Tos",
    supplier_name: "Ana",
  };
  const values = invoiceDefaults(income, "EUR", { next_number: "1", issuer: { name: "Elena", nif: "1" } });
  expect(canBeIssued({ ...values, ...change })).toBe(valid);
});

import { afterEach, expect, test, vi } from "vitest";
import { draftOf, emptyValues, withScan } from "./values";

afterEach(() => vi.unstubAllEnvs());

const typed = (type: string, category: string) => ({
  ...emptyValues(type, "EUR"),
  category,
  amount: "5",
  payment_method: "cash",
});

test.each([
  ["income", "video", { type: "expense", category: "rent", amount: 80 }, { category: "rent", amount: "80" }],
  ["income", "video", { type: "expense" }, { type: "expense", category: "", amount: "5" }],
  ["income", "video", { type: "refund", category: "rent" }, { category: "video" }],
  ["expense", "staff", { type: "expense", amount: 0 }, { category: "staff", amount: "0" }],
  ["expense", "", { currency: "GBP", payment_method: "cheque" }, { currency: "EUR", payment_method: "cash" }],
])("on %s of %j the scan %j gives %j", (type, category, scan, merged) => {
  expect(withScan(typed(type, category), scan)).toMatchObject(merged);
});

const READ = { type: "expense", category: "rent", amount: 80, currency: "USD", description: "Alquiler" };

test.each([
  [{ amount: "7" }, { type: "expense", category: "rent", amount: "7", currency: "EUR" }],
  [{ currency: "USD" }, { amount: "5", currency: "USD", description: "Alquiler" }],
  [{ category: "in_person" }, { type: "income", category: "in_person", amount: "80", currency: "USD" }],
  [{ type: "commission" }, { type: "commission", category: "rent" }],
  [{ description: "" }, { description: "", amount: "80" }],
])("%j, typed while a receipt is read, stays with what belongs to it", (change, merged) => {
  const asked = { ...typed("income", ""), description: "Tos" };
  expect(withScan({ ...asked, ...change }, READ, asked)).toMatchObject(merged);
});

test("an income is sent without what only expenses have, at local noon of the scanned day", () => {
  vi.stubEnv("TZ", "Europe/Madrid");
  const values = withScan(typed("income", ""), {
    date: "2025-03-07",
    supplier_name: "Alcores",
    description: " Tos ",
  });
  expect(draftOf(values)).toStrictEqual({
    type: "income",
    source: "cash",
    amount: 5,
    currency: "EUR",
    description: "Tos",
    occurred_at: "2025-03-07T11:00:00.000Z",
    status: "completed",
    category: null,
    external_reference: null,
  });
});

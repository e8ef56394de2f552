import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { formatMoney, roundCents } from "@/core/money";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import {
  type AccountingMovement,
  categoryLabel,
  categorySplit,
  isExpenseLike,
  movementStatus,
} from "./accounting/movements";
import { type ManualAppointment, normalizeManualAppointment } from "./agenda/agenda";
import { invoiceFileName } from "./invoices/api";

const t = translateWith([spanish]);

const expense = (category: string | undefined, amount: number | undefined): AccountingMovement => ({
  id: 1,
  type: "expense",
  status: "completed",
  occurred_at: "2026-03-09T10:00:00",
  category,
  amount,
});

test.each([
  [1500, "EUR", "1500 €"],
  [12.5, "EUR", "12,5 €"],
  [12.345, "EUR", "12,35 €"],
  ["7", "", "7 €"],
  [0, "USD", "0 US$"],
  [12.5, "EURO", "12.50 EURO"],
  ["mucho", "EUR", "—"],
  [null, "EUR", "—"],
  [undefined, "EUR", "—"],
])("the amount %s in %s reads %s", (amount, currency, text) => {
  expect(formatMoney(amount, currency, "es-ES").replaceAll("\u00a0", " ")).toBe(text);
});

test("cents round to the nearest, halves upward", () => {
  expect([2.675, 1.005, "10.994", "", "x"].map(roundCents)).toEqual([2.68, 1, 10.99, 0, 0]);
});

test.each([
  ["expense", "rent", "Alquiler y suministros"],
  ["income", "video", "Videoconsultas"],
  ["expense", "Café", "Café"],
  ["refund", undefined, "Otros ingresos"],
  ["commission", "", "Otros gastos"],
])("a movement of type %s in the category %s reads %s", (type, category, label) => {
  expect(categoryLabel(t, { type, category })).toBe(label);
});

test("money paid out is paid, not collected; an unknown status is pending", () => {
  const labels = [
    { type: "commission", status: "completed" },
    { type: "income", status: "completed" },
    { type: "income", status: "nuevo" },
  ].map((movement) => t(movementStatus(movement).label));
  expect(labels).toEqual(["Pagado", "Cobrado", "Pendiente"]);
});

describe("the split into categories", () => {
  test("orders by amount, in the palette's colours over and over", () => {
    const movements = [expense("taxes", 20), expense("rent", 30), expense("staff", 40), expense("staff", 10)];
    expect(
      categorySplit(
        [...movements, { ...expense(undefined, 99), type: "income" }],
        isExpenseLike,
        ["a", "b"],
        t,
      ),
    ).toEqual([
      { label: "Personal y honorarios", amount: 50, pct: 50, color: "a" },
      { label: "Alquiler y suministros", amount: 30, pct: 30, color: "b" },
      { label: "Impuestos", amount: 20, pct: 20, color: "a" },
    ]);
  });

  test("of nothing is empty", () => {
    expect(categorySplit([expense("rent", 0), expense("taxes", undefined)], isExpenseLike, ["a"], t)).toEqual(
      [],
    );
  });
});

test("an invoice's number becomes a plain file name", () => {
  expect(invoiceFileName("2026/Ñ 7-b")).toBe("Factura_2026___7-b.pdf");
});

describe("an appointment that the doctor wrote down", () => {
  beforeEach(() => vi.stubEnv("TZ", "Europe/Madrid"));
  afterEach(() => vi.unstubAllEnvs());
  const written: ManualAppointment = {
    id: 7,
    patient_name: "Ana Ruiz",
    appointment_date: "2026-03-09",
    appointment_time: "",
    appointment_type: "presencial",
    status: "en_espera",
    reason: "Control",
  };

  test("joins the booked ones, at midnight when it has no hour", () => {
    expect(normalizeManualAppointment(written)).toEqual({
      id: "m:7",
      manualId: 7,
      manual: true,
      scheduled_at: "2026-03-08T23:00:00.000Z",
      modality: "in_person",
      status: "confirmed",
      reason: "Control",
      patient: { full_name: "Ana Ruiz" },
    });
    const call = {
      ...written,
      appointment_time: "08:30",
      appointment_type: "teleconsulta",
      status: "cancelada",
    };
    expect(normalizeManualAppointment(call)).toMatchObject({
      scheduled_at: "2026-03-09T07:30:00.000Z",
      modality: "video",
      status: "cancelled",
    });
  });

  test.each(["2026-99-09", "2026-02-30"])("on %s, which does not exist, is left out", (appointment_date) => {
    expect(normalizeManualAppointment({ ...written, appointment_date })).toBeUndefined();
  });
});

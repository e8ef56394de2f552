/*
 * Tests the practice routes together through a running backend: who may reach a doctor's records,
 * how a handwritten appointment blocks a bookable hour, and how an awkward invoice turns into a
 * PDF. Each test starts a backend of its own, so changes made in one don't reach the next.
 */
import { PDFDocument } from "pdf-lib";
import { expect, test } from "vitest";
import { freeSlots } from "../../search/appointments";
import { runBackend } from "../../testing";
import { listingsOf } from "../profile/listings";

test("books, agenda and answers are their doctor's alone", async () => {
  const { ask, read } = await runBackend();
  const first = async (path: string) => (await read(path, { as: "doctor" }))[0];
  const movement = await first("/api/accounting/movements");
  const receipt = (await read("/api/accounting/movements", { as: "doctor" })).flatMap(
    ({ attachments }: { attachments: unknown[] }) => attachments,
  )[0];
  const { reviews } = await read("/api/reviews/mine/received", { as: "doctor" });
  // Deleting the movement comes last, since the receipt fetched first may hang on it. The
  // appointment picked must still be open, or the doctor's own PATCH would get 409.
  for (const [method, path, json] of [
    ["GET", `/api/accounting/attachments/${receipt.id}`],
    ["GET", `/api/accounting/invoices/${(await first("/api/accounting/invoices")).id}/pdf`],
    ["PUT", `/api/reviews/${reviews[0].id}/reply`, { reply: "Hola" }],
    [
      "PATCH",
      `/api/doctor/appointments/${(await read("/api/doctor/appointments", { as: "doctor" })).at(-1).id}/status`,
      { status: "cancelada" },
    ],
    ["DELETE", `/api/accounting/movements/${movement.id}`],
  ] as const) {
    // The patient has the wrong role and gets 403; the pending account passes that check but
    // doesn't own the item, hence 404. The doctor goes last because a successful request changes
    // the data.
    expect((await ask(path, { method, json, as: "patient" })).status, path).toBe(403);
    expect((await ask(path, { method, json, as: "pending" })).status, path).toBe(404);
    expect((await ask(path, { method, json, as: "doctor" })).ok, path).toBe(true);
  }
});

test("an hour that is written down can't be booked until it is cancelled", async () => {
  const { ask, read, services } = await runBackend();
  // European summer time starts on 29 March 2026, between this day and the one booked, so 10:00
  // has to come out as 08:00Z with the offset of the later day.
  services.clock.set("2026-03-25T10:00:00Z");
  const isFree = () =>
    freeSlots(services, listingsOf(services)[0]!, "2026-03-30", 1).some(
      ({ start }) => Date.parse(start) === Date.parse("2026-03-30T08:00:00Z"),
    );
  const json = { patient_name: "Ana", appointment_date: "2026-03-30", appointment_time: "10:00" };
  const { id } = await read("/api/doctor/appointments", { as: "doctor", json });
  expect(isFree()).toBe(false);
  const mark = (status: string) =>
    ask(`/api/doctor/appointments/${id}/status`, { as: "doctor", method: "PATCH", json: { status } });
  await mark("cancelada");
  // Cancelling is final. If the appointment could still become completada, timesWrittenDown would
  // count its hour as taken again.
  expect((await mark("completada")).status).toBe(409);
  expect(isFree()).toBe(true);
});

test("a long invoice in any script becomes a PDF, and its number is used once", async () => {
  const { ask, read } = await runBackend();
  // The Arabic name and the emoji have no place in the standard fonts. Date, currency and tax
  // rates are left out, so the defaults are exercised too.
  const json = {
    invoice_number: "X-1",
    issuer: { name: "Elena", nif: "1" },
    recipient: { name: "حسن" },
    items: Array.from({ length: 30 }, () => ({
      description: "Consulta 🙂 ".repeat(12),
      quantity: 1,
      unit_price: "0.1",
    })),
  };
  const invoice = await read("/api/accounting/invoices", { as: "doctor", json });
  // Thirty times 0.1 has to be exactly 3, although adding 0.1 ten times in floating point already
  // gives 0.9999999999999999.
  expect(invoice.total_amount).toBe(3);
  const file = await ask(`/api/accounting/invoices/${invoice.id}/pdf`, { as: "doctor" });
  // The descriptions wrap: even at two lines a row is 33 points high, so 30 rows need 990 where a
  // page offers 720.
  expect((await PDFDocument.load(await file.arrayBuffer())).getPageCount()).toBeGreaterThan(1);
  expect((await ask("/api/accounting/invoices", { as: "doctor", json })).status).toBe(409);
});

import { expect, test, vi } from "vitest";
import { askForDoctor, checkoutOutcome } from "./payment";
import { applyUrgentConsult, IDLE, minutesLeft, priceText } from "./urgentConsult";

const ROOM = "https://rooms.example/a";

// Accepted without a room, or with one on plain http, leaves the screen waiting and consult 7
// still polled. An ending drops the running id, which stops the polling.
test.each([
  [{ status: "paying" }, "confirming", 7],
  [{ status: "accepted", room_url: ROOM }, "accepted", 7],
  [{ status: "accepted" }, "waiting", 7],
  [{ status: "accepted", room_url: "http://rooms.example/a" }, "waiting", 7],
  [{ status: "no_doctors" }, "unavailable", undefined],
  [{ status: "finished" }, "idle", undefined],
])("%j while waiting gives the phase %s", (answer, phase, running) => {
  // The second answer carries no id, so the 7 can only come from the state before it.
  const after = applyUrgentConsult(applyUrgentConsult(IDLE, { id: 7, status: "waiting" }), answer);
  expect([after.phase, after.running]).toEqual([phase, running]);
});

// The second answer has no room to show, so the earlier state is kept whole, room included.
test("a call keeps its room when an answer leaves it out", () => {
  const call = applyUrgentConsult(IDLE, { id: 7, status: "accepted", room_url: ROOM });
  expect(applyUrgentConsult(call, { id: 7, status: "accepted" }).consult?.room_url).toBe(ROOM);
});

// Missing seconds count as 0 and still give one minute; 61 seconds already give two. The pattern
// takes a dot or a comma because the device's locale decides. "€" is no three-letter code, which
// currency formatting would refuse with an error.
test("minutes are rounded up, and a price needs an amount and a currency", () => {
  expect([undefined, 0, 60, 61].map((seconds_left) => minutesLeft({ seconds_left }))).toEqual([1, 1, 1, 2]);
  expect(priceText({ paid: true, amount_cents: 2550, currency: "eur" })).toMatch(/25[.,]50/);
  expect(priceText({ paid: false, amount_cents: 2550, currency: "eur" })).toBeUndefined();
  expect(priceText({ paid: true, amount_cents: 2550, currency: "€" })).toBeUndefined();
});

// The id later goes into request paths, so one with a slash or dots is turned down. Without "pago"
// there is no outcome either.
test.each([
  ["?consulta=a-1_B&pago=ok", { id: "a-1_B", cancelled: false }],
  ["?consulta=7&pago=cancelado", { id: "7", cancelled: true }],
  ["?consulta=7", undefined],
  ["?consulta=7/../x&pago=ok", undefined],
])("coming back with %s", (search, outcome) => {
  expect(checkoutOutcome(search)).toEqual(outcome);
});

// A status that still stands brings back the old consult. One that is unpaid, ended or unknown
// (404) leads to a new checkout, whose id 8 replaces the 7. After the other errors the payment may
// have gone through, so nothing new is requested and the 7 stays.
test.each([
  [200, "waiting", false, true],
  [200, "paying", true, false],
  [200, "expired", true, false],
  [404, "", true, false],
  [401, "", false, true],
  [408, "", false, true],
  [429, "", false, true],
  [500, "", false, true],
])(
  "a stored payment answered %i %s: new checkout %s, still stored %s",
  async (code, status, checksOut, kept) => {
    // Only the pending id is stored, without an owner, so keptConsult has to fall back on it.
    const stored = new Map([["telau_urgent_pending", "7"]]);
    // Confirming consult 7 gets the answer under test; any other address answers like a new
    // checkout.
    const fetch = vi.fn(async (address: string) =>
      address.endsWith("/7/paid") ? Response.json({ status }, { status: code }) : Response.json({ id: 8 }),
    );
    vi.stubGlobal("localStorage", {
      getItem: (key: string) => stored.get(key),
      setItem: (key: string, text: string) => stored.set(key, text),
      removeItem: (key: string) => stored.delete(key),
    });
    vi.stubGlobal("fetch", fetch);
    // Some of the cases reject on purpose. What counts is the number of requests and what is left
    // in storage.
    await askForDoctor({ apiUrl: "", authHeaders: {} }, "").catch(() => {});
    vi.unstubAllGlobals();
    expect([fetch.mock.calls.length === 2, stored.get("telau_urgent_pending") === "7"]).toEqual([
      checksOut,
      kept,
    ]);
  },
);

/*
 * Puts requests to a live backend over HTTP and judges the answers. Each test that needs a backend
 * starts its own through `runBackend`, so a clock or id set in one does not reach another. `read`
 * yields the parsed JSON, `ask` the bare response where a status or header matters.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import type { Mail } from "./services";
import { runBackend } from "./testing";

test("demonstration data, new records and tokens go by the clock and the ids that were set", async () => {
  const { services, ask, read, tokenOf } = await runBackend();
  services.clock.set("2031-03-20T12:00:00Z");
  const [newest] = await read("/api/me/documents", { as: "patient" });
  // Thirteen days before the clock's day, though the backend started before the clock was set:
  // demonstration dates can't be frozen at the start.
  expect(newest.fecha_documento).toBe("2031-03-07");

  services.ids.setNext(70_000);
  const reading = await read("/api/health/readings", { as: "family", json: { kind: "weight", value1: 68 } });
  expect(reading.id).toBe(70_000);
  expect(reading.measured_at).toMatch(/^2031-03-20T12:00/);
  // A set clock must go on running: if it stood still, the stamp would stay the same and this poll
  // would time out.
  await expect.poll(() => services.clock.stamp() > reading.measured_at).toBe(true);

  // Signed once, on the 20th, and used twice. With `as`, each request would get a fresh token;
  // this one lasts seven days, so on the 28th it is refused.
  const headers = { Authorization: `Bearer ${tokenOf("patient")}` };
  expect((await ask("/api/auth/me", { headers })).status).toBe(200);
  services.clock.set("2031-03-28T12:00:00Z");
  expect((await ask("/api/auth/me", { headers })).status).toBe(401);
});

test("doses are taken while nobody looks, never ahead of their hour, and never behind a watcher's back", async () => {
  const { services, read } = await runBackend();
  // Her one dose is due at nine.
  for (const [moment, doses_taken] of [
    ["2031-03-20T00:10", 0],
    ["2031-03-20T13:00", 1],
    ["2031-03-21T09:05", 0],
    ["2031-03-21T13:00", 0],
    ["2031-03-24T13:00", 1],
  ] as const) {
    // The hour is Madrid's: 00:10+01:00 is still 23:10 of the 19th in UTC, yet the plan must be
    // dated the 20th.
    services.clock.set(`${moment}+01:00`);
    // Looking matters: the request at 09:05 on the 21st finds the dose due but not taken, so it is
    // still open at 13:00. On the 20th and 24th nobody looks between nine and 13:00, and it counts
    // as taken.
    const plan = await read("/api/medications", { as: "family" });
    expect(plan, moment).toMatchObject({ date: moment.slice(0, 10), reminders: [{ doses_taken }] });
  }
});

test("no file reads the machine's clock or keeps a counter that all backends would share", () => {
  const sources = readdirSync(import.meta.dirname, { recursive: true, encoding: "utf8" }).filter(
    (name) => /(?<!\.test)\.ts$/.test(name) && name !== "clock.ts",
  );
  const textOf = (name: string) => readFileSync(join(import.meta.dirname, name), "utf8");
  // `^let ` matches only at the start of a line, so variables inside functions pass, as does `new
  // Date(value)`.
  expect(sources.filter((name) => /new Date\(\)|Date\.now\(|^let /m.test(textOf(name)))).toEqual([]);
});

test("mailed links and invitations name the backend's address, whatever the request claims", async () => {
  const mails: Mail[] = [];
  const { ask, read } = await runBackend({
    address: "http://localhost:8000",
    sendMail: (mail) => mails.push(mail),
  });
  const headers = { Origin: "https://thief.example" };
  await ask("/api/auth/forgot-password", { headers, json: { email: "patient@demo.test" } });
  const { link, code } = await read("/api/family/invites", { as: "family", headers, json: {} });
  expect(mails[0]?.text).toMatch(/^http:\/\/localhost:8000\/restablecer\?token=.{32}/);
  expect(link).toBe(`http://localhost:8000/?invitacion=${code}`);
});

test("an uploaded document opens as it was sent, by its key only, until it is deleted", async () => {
  const { ask, read } = await runBackend();
  const body = new FormData();
  body.append("files", new File(["%PDF mine"], "análisis.pdf", { type: "application/pdf" }));
  const { id } = await read("/api/documents/upload", { as: "patient", body });
  const [{ original_url }] = await read("/api/me/documents", { as: "patient" });

  // Asked without an account: the key in the address is what opens the file.
  expect(await (await ask(original_url)).text()).toBe("%PDF mine");
  for (const guess of [`/api/files/${id}`, `/api/documents/${id}/file`])
    expect((await ask(guess)).status).toBe(404);
  await ask(`/api/me/documents/${id}`, { as: "patient", method: "DELETE" });
  expect((await ask(original_url)).status).toBe(404);
});

test.each([
  ["application/pdf", "application/pdf", "inline"],
  ["audio/webm;codecs=opus", "audio/webm", "inline"],
  ["image/png;a=b, text/html", "image/png", "inline"],
  ["text/html", "application/octet-stream", "attachment"],
  ["text/javascript", "application/octet-stream", "attachment"],
  ["image/svg+xml", "application/octet-stream", "attachment"],
  ["audio/x+xml", "application/octet-stream", "attachment"],
  ["", "application/octet-stream", "attachment"],
])("a file that calls itself '%s' can't run as a page", async (type, served, how) => {
  const { services, ask } = await runBackend();
  // The quote and line break in the name would spoil the Content-Disposition header if copied in
  // as they are.
  const { headers } = await ask(services.files.keep(new File(["<script>"], 'a"\r\n.html', { type })));
  expect(headers.get("Content-Type")).toBe(served);
  expect(headers.get("Content-Disposition")?.split(";")[0]).toBe(how);
  expect(headers.get("X-Content-Type-Options")).toBe("nosniff");
});

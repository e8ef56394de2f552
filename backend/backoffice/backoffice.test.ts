import { expect, test } from "vitest";
import { runBackend } from "../testing";

const OFFICE =
  /^\/api\/(admin|doctor-verification|support\/conversations|newsletter\/subscribers|doctors\/google-profile\/external)/;

test("the back office is closed to all but its staff; a doctor reads the own file", async () => {
  const { api, ask, read } = await runBackend();
  const routes = api.routes.filter(({ path }) => OFFICE.test(path));
  expect(routes.length).toBeGreaterThan(10);
  for (const { method, path } of routes) {
    const address = path.replace(/:[^/]+/g, "1");
    const ownFile = path === "/api/doctor-verification/doctors";
    const statuses = [undefined, "patient", "pending"].map(
      async (as) => (await ask(address, { method, as })).status,
    );
    expect(await Promise.all(statuses), `${method} ${path}`).toEqual([401, 403, ownFile ? 200 : 403]);
  }
  expect(await read("/api/doctor-verification/doctors?include_all=true", { as: "pending" })).toMatchObject([
    { email: "pending@demo.test" },
  ]);
});

test("the link in the subscribers' file takes its owner off the list", async () => {
  const { ask, read } = await runBackend();
  const file = await (await ask("/api/newsletter/subscribers.csv", { as: "verifier" })).text();
  await ask(/"family@demo\.test".*"(http[^"]+)"/.exec(file)![1]!);
  const left: { email: string }[] = await read("/api/newsletter/subscribers", { as: "verifier" });
  expect(left.map(({ email }) => email)).toEqual(["doctor@demo.test", "pending@demo.test"]);
});

test("a doctor is told by e-mail of each approval, and of nothing else", async () => {
  const told: string[] = [];
  const { ask, read } = await runBackend({ sendMail: ({ to }) => told.push(to) });
  const [{ id }] = await read("/api/doctor-verification/doctors", { as: "pending" });
  for (const [verification_status, mails] of [
    ["rejected", 0],
    ["verified", 1],
    ["verified", 1],
    ["pending", 1],
    ["verified", 2],
  ] as const) {
    const path = `/api/doctor-verification/doctors/${id}/status`;
    await ask(path, { as: "verifier", method: "PATCH", json: { verification_status } });
    expect(told).toEqual(Array(mails).fill("pending@demo.test"));
  }
});

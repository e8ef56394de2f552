import { afterAll, beforeAll, expect, test } from "vitest";
import { DEMO_IDS } from "./demo/people";
import { createBackend } from "./server";

const backend = createBackend();
let address: string;

beforeAll(async () => {
  address = `http://127.0.0.1:${await backend.listen(0)}`;
});
afterAll(backend.close);

const tokenOf = (email: string, lifetime?: number) =>
  backend.people.tokenFor(backend.people.byEmail(email)!, lifetime);

async function ask(path: string, token: string, headers: Record<string, string> = {}) {
  const answer = await fetch(address + path, { headers: { Authorization: `Bearer ${token}`, ...headers } });
  return { status: answer.status, body: await answer.json() };
}

test.each([
  ["her own", "family@demo.test", undefined, 200, "Marta Ruiz Navarro"],
  ["her father's", "family@demo.test", DEMO_IDS.father, 200, "Antonio Ruiz Serrano"],
  ["a stranger's", "family@demo.test", DEMO_IDS.patient, 403, undefined],
  ["an unknown person's", "family@demo.test", "nobody", 403, undefined],
  [
    "a patient's, as a doctor through the family's header",
    "doctor@demo.test",
    DEMO_IDS.patient,
    403,
    undefined,
  ],
])("reading %s record", async (_whose, email, target, status, name) => {
  const headers: Record<string, string> = target ? { "X-Target-Patient-Id": target } : {};
  const answer = await ask("/api/patient/profile", tokenOf(email), headers);
  expect([answer.status, answer.body.full_name]).toEqual([status, name]);
});

test("only tokens of this backend that have not expired are accepted", async () => {
  const token = tokenOf("patient@demo.test");
  const [head, claims, signature] = token.split(".");
  const forged = Buffer.from(
    JSON.stringify({ ...JSON.parse(Buffer.from(claims!, "base64url").toString()), sub: DEMO_IDS.verifier }),
  ).toString("base64url");
  const other = createBackend();
  const foreign = other.people.tokenFor(other.people.all[0]!);

  expect((await ask("/api/auth/me", token)).status).toBe(200);
  for (const refused of [
    "",
    "x",
    `${head}.${forged}.${signature}`,
    foreign,
    tokenOf("patient@demo.test", -1),
  ]) {
    expect((await ask("/api/auth/me", refused)).status).toBe(401);
  }
});

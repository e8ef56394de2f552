import { afterEach, expect, test, vi } from "vitest";
import { accountingApi, deleteMovement } from "./api";

const access = { apiUrl: "https://telau.example", authHeaders: { Authorization: "Bearer a", Accept: "a" } };
afterEach(() => vi.unstubAllGlobals());

test.each([
  [{ detail: "Ya tiene factura" }, "Ya tiene factura"],
  [{ detail: [{ msg: "field required" }] }, ""],
])("the refusal %j has the message %j", async (body, message) => {
  vi.stubGlobal("fetch", async () => Response.json(body, { status: 409 }));
  await expect(deleteMovement(access, 7)).rejects.toMatchObject({ status: 409, message });
});

test("the caller's headers go over those of the session", async () => {
  vi.stubGlobal("fetch", async (_: string, { headers }: RequestInit) => new Response(null, { headers }));
  const { headers } = await accountingApi(access, "/export", { headers: { accept: "b" } });
  expect(Object.fromEntries(headers)).toEqual({ authorization: "Bearer a", accept: "b" });
});

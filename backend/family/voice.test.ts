import { expect, test } from "vitest";
import { runBackend } from "../testing";

test("a spoken conversation is kept whole, though only its last turns are sent", async () => {
  const { ask, read } = await runBackend();
  const { session_id } = await read("/api/chat/start", { as: "antonio", json: {} });
  for (const content of ["Me duele la cabeza", "Desde ayer"]) {
    const json = { session_id, spoken: true, messages: [{ role: "user", content }] };
    await (await ask("/api/chat/general", { as: "antonio", json })).text();
  }
  expect(await read(`/api/sessions/${session_id}/messages`, { as: "antonio" })).toMatchObject([
    { type: "user", text: "Me duele la cabeza" },
    { type: "ai" },
    { type: "user", text: "Desde ayer" },
    { type: "ai" },
  ]);
});

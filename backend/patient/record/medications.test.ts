import { expect, test } from "vitest";
import { runBackend } from "../../testing";

const as = "patient";

test("a dose that was taken stays taken when its meal moves to another hour", async () => {
  const { ask, read } = await runBackend();
  const json = { medication_name: "Hierro", moments: ["desayuno", "cena"] };
  const { id } = await read("/api/medications", { as, json });
  await ask(`/api/medications/${id}/log?dose=08:00`, { as, method: "POST" });
  await ask("/api/medications/moments", { as, method: "PUT", json: { times: { desayuno: "08:30" } } });

  expect((await read("/api/medications", { as })).reminders.at(-1).doses).toMatchObject([
    { time: "08:30", taken: true },
    { time: "21:00", taken: false },
  ]);
});

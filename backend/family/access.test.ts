import { expect, test } from "vitest";
import { DEMO_IDS } from "../demo/people";
import { runBackend } from "../testing";

const { father } = DEMO_IDS;

test("a stranger gets nothing of a relative's", async () => {
  const { ask, read } = await runBackend();
  const body = new FormData();
  body.append("files", new File(["x"], "a.png", { type: "image/png" }));
  const [photo] = await read(`/api/family/photos/${father}`, { as: "family", body });
  const [alert] = await read("/api/family/alerts", { as: "family" });
  const call = await read(`/api/family/calls/${father}`, { as: "family", json: {} });

  const asked: [method: string, path: string][] = [
    ...["caregivers", "calls", "summary", "photos", "location", "kiosk-settings"].map(
      (list): [string, string] => ["GET", `${list}/${father}`],
    ),
    ["PUT", `prefs/${father}`],
    ["PUT", `kiosk-settings/${father}`],
    ["DELETE", `location/${father}/zone`],
    ["DELETE", `caregivers/${father}/${DEMO_IDS.family}`],
    ["POST", `calls/${father}`],
    ["GET", `calls/item/${call.id}`],
    ["POST", `alerts/${alert.id}/handle`],
    ["GET", `photos/item/${photo.id}/file`],
  ];
  for (const [method, path] of asked) {
    const { status } = await ask(`/api/family/${path}`, { as: "patient", method });
    expect([403, 404], `${method} ${path}`).toContain(status);
  }
});

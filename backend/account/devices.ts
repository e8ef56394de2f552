import { createECDH } from "node:crypto";
import type { VersionManifest } from "@/account/updates/versions";
import { type Api, accountOf, bodyOf, refuse, type Wire } from "../api";
import { demoKiosks } from "../demo/codes";
import { kept } from "../kept";

const pushKey = kept(() => {
  const pair = createECDH("prime256v1");
  return pair.generateKeys("base64url");
});

/** A kiosk signs in with the code of the person it was set up for. */
const kiosks = kept(() => new Map(demoKiosks));

export function deviceRoutes(api: Api) {
  api.get("/api/notifications/vapid-public-key", (c) => c.json({ public_key: pushKey(c.var) }));
  for (const path of ["/api/notifications/subscribe", "/api/notifications/fcm-token"]) {
    api.post(path, (c) => {
      accountOf(c);
      return c.json({ ok: true });
    });
  }

  api.post("/api/auth/device-login", async (c) => {
    const { code = "" } = await bodyOf(c, { code: "string" });
    const person = c.var.people.byId(kiosks(c.var).get(code) ?? "");
    if (!person) refuse(401, "El código no es válido.");
    return c.json({ access_token: c.var.people.tokenFor(person) });
  });

  api.get("/api/version", (c) =>
    c.json({ version: "1.0.1", forceUpdate: false } satisfies Wire<VersionManifest>),
  );
}

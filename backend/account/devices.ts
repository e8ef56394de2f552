import { createECDH } from "node:crypto";
import { type Api, accountOf, bodyOf, refuse } from "../api";
import { DEMO_IDS } from "../demoPeople";
import { kept } from "../kept";
import type { People } from "../people";

const pushKey = kept((_people: People) => {
  const pair = createECDH("prime256v1");
  return pair.generateKeys("base64url");
});

/** A kiosk signs in with the code of the person it was set up for. */
const kiosks = kept((_people: People) => new Map([["TABLETA-82", DEMO_IDS.father]]));

export function deviceRoutes(api: Api) {
  api.get("/api/notifications/vapid-public-key", (c) => c.json({ public_key: pushKey(c.var.people) }));
  for (const path of ["/api/notifications/subscribe", "/api/notifications/fcm-token"]) {
    api.post(path, (c) => {
      accountOf(c);
      return c.json({ ok: true });
    });
  }

  api.post("/api/auth/device-login", async (c) => {
    const { code = "" } = await bodyOf<{ code: string }>(c);
    const person = c.var.people.byId(kiosks(c.var.people).get(code) ?? "");
    if (!person) refuse(401, "El código no es válido.");
    return c.json({ access_token: c.var.people.tokenFor(person) });
  });

  api.get("/api/version", (c) => c.json({ version: "1.0.1", forceUpdate: false }));
}

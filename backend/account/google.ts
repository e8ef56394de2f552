import type { AuthResult } from "@/account/signIn/api";
import { type Api, bodyOf, refuse, type Wire } from "../api";
import { shaped } from "../shapes";
import { newsletterOf } from "./newsletter";
import { signedIn } from "./signedIn";

/** What Google says about the chosen account. The signature is left unchecked: no real data depends on it here. */
function identityOf(credential: string): { aud?: string; email?: string; name?: string } {
  try {
    const claims = JSON.parse(Buffer.from(credential.split(".")[1] ?? "", "base64url").toString());
    return shaped(claims, { aud: "string", email: "string", name: "string" });
  } catch {
    return {};
  }
}

export function googleRoutes(api: Api) {
  api.get("/api/auth/config", (c) => c.json({ google_client_id: c.var.googleClientId }));

  api.post("/api/auth/google", async (c) => {
    const { people, googleClientId } = c.var;
    const {
      credential = "",
      accept_terms,
      accept_marketing = false,
    } = await bodyOf(c, { credential: "string", accept_terms: "boolean", accept_marketing: "boolean" });
    const { aud, email, name = "" } = identityOf(credential);
    if (!googleClientId || aud !== googleClientId || !email)
      refuse(401, "Google no ha confirmado tu cuenta.");

    const known = people.byEmail(email);
    if (known) return c.json(signedIn(c, known));
    if (!accept_terms) return c.json({ needs_terms: true, name, email } satisfies Wire<AuthResult>);
    const account = people.add({ email, fullName: name, role: "patient", emailVerified: true });
    newsletterOf(c.var, account).subscribed = accept_marketing;
    return c.json({ ...signedIn(c, account), is_new: true } satisfies Wire<AuthResult>, 201);
  });
}

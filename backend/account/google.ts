import { type Api, bodyOf, refuse } from "../api";
import { newsletterOf } from "./newsletter";

interface GoogleSignIn {
  credential: string;
  accept_terms: boolean;
  accept_marketing: boolean;
}

/** What Google says about the chosen account. The signature is left unchecked: no real data depends on it here. */
function identityOf(credential: string): { aud?: string; email?: string; name?: string } {
  try {
    return JSON.parse(Buffer.from(credential.split(".")[1] ?? "", "base64url").toString());
  } catch {
    return {};
  }
}

export function googleRoutes(api: Api) {
  api.get("/api/auth/config", (c) => c.json({ google_client_id: c.var.googleClientId }));

  api.post("/api/auth/google", async (c) => {
    const { people, googleClientId } = c.var;
    const { credential = "", accept_terms, accept_marketing = false } = await bodyOf<GoogleSignIn>(c);
    const { aud, email, name = "" } = identityOf(credential);
    if (!googleClientId || aud !== googleClientId || !email)
      refuse(401, "Google no ha confirmado tu cuenta.");

    const known = people.byEmail(email);
    if (known) return c.json({ access_token: people.tokenFor(known), role: known.role });
    if (!accept_terms) return c.json({ needs_terms: true, name, email });
    const account = people.add({ email, fullName: name, role: "patient", emailVerified: true });
    newsletterOf(account).subscribed = accept_marketing;
    return c.json({ access_token: people.tokenFor(account), role: account.role, is_new: true }, 201);
  });
}

import { type Api, accountOf, bodyOf } from "../api";
import { kept } from "../kept";
import type { Person } from "../people";

/** Whether somebody gets the newsletter, and since when. */
export const newsletterOf = kept((_person: Person) => ({
  subscribed: false,
  since: new Date().toISOString(),
}));

export function newsletterRoutes(api: Api) {
  api.get("/api/newsletter/me", (c) => c.json({ subscribed: newsletterOf(accountOf(c)).subscribed }));
  api.put("/api/newsletter/me", async (c) => {
    const setting = newsletterOf(accountOf(c));
    const { subscribed } = await bodyOf<{ subscribed: boolean }>(c);
    Object.assign(setting, { subscribed: Boolean(subscribed), since: new Date().toISOString() });
    return c.json({ subscribed: setting.subscribed });
  });
}

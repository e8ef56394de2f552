import { type Api, accountOf, bodyOf } from "../api";
import { kept } from "../kept";
import type { Person } from "../people";

/** Whether somebody gets the newsletter, and since when. */
export const newsletterOf = kept(({ clock }, _person: Person) => ({
  subscribed: false,
  since: clock.stamp(),
}));

export function newsletterRoutes(api: Api) {
  api.get("/api/newsletter/me", (c) => c.json({ subscribed: newsletterOf(c.var, accountOf(c)).subscribed }));
  api.put("/api/newsletter/me", async (c) => {
    const setting = newsletterOf(c.var, accountOf(c));
    const { subscribed = false } = await bodyOf(c, { subscribed: "boolean" });
    Object.assign(setting, { subscribed, since: c.var.clock.stamp() });
    return c.json({ subscribed: setting.subscribed });
  });
}

import { type Api, accountOf, bodyOf, refuse } from "../api";
import { demoSubscribers } from "../demo/backoffice";
import { daysAgoAt } from "../demo/when";
import { kept } from "../kept";
import type { Person } from "../people";

/** Whether somebody gets the newsletter, and since when. */
export const newsletterOf = kept(({ clock, ids }, person: Person) => ({
  subscribed: person.id in demoSubscribers,
  since: daysAgoAt(clock, demoSubscribers[person.id] ?? 0),
  /** Stands in the link that ends the subscription. */
  key: ids.key(),
}));

export function newsletterRoutes(api: Api) {
  api.get("/api/newsletter/me", (c) => c.json({ subscribed: newsletterOf(c.var, accountOf(c)).subscribed }));
  api.get("/api/newsletter/unsubscribe", (c) => {
    const settings = c.var.people.all.map((person) => newsletterOf(c.var, person));
    const setting =
      settings.find(({ key }) => key === c.req.query("key")) ?? refuse(404, "Este enlace no es válido.");
    setting.subscribed = false;
    return c.text("Ya no recibirás más boletines de TELAU.");
  });
  api.put("/api/newsletter/me", async (c) => {
    const setting = newsletterOf(c.var, accountOf(c));
    const { subscribed = false } = await bodyOf(c, { subscribed: "boolean" });
    Object.assign(setting, { subscribed, since: c.var.clock.stamp() });
    return c.json({ subscribed: setting.subscribed });
  });
}

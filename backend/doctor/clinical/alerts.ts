import type { AlertResult, MedicalAlert } from "@/doctor/clinical/alerts/api";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import { demoAlertsOf } from "../../demo/alerts";
import { daysAgoAt } from "../../demo/when";
import { kept } from "../../kept";
import { evidenceOn } from "../../patient/assistant/evidence";
import type { Person } from "../../people";
import type { Services } from "../../services";

/** An alert runs once here, when it is made; no schedule runs it again. */
function resultsOf({ ids }: Services, { topic = "", info_type, created_at }: MedicalAlert): AlertResult[] {
  const found = evidenceOn(topic);
  if (!found) return [];
  const references = found.articles.map(({ url, title, authors, journal }) => ({
    url,
    title,
    authors,
    source: journal,
  }));
  return [
    { id: ids.next(), topic, info_type, created_at, summary: found.summary, is_read: false, references },
  ];
}

/** Both newest first. */
const deskOf = kept((services, doctor: Person) => {
  const alerts: MedicalAlert[] = demoAlertsOf(doctor.id).map(({ daysAgo, ...alert }) => ({
    ...alert,
    id: services.ids.next(),
    created_at: daysAgoAt(services.clock, daysAgo),
  }));
  const results = alerts.flatMap((alert) => resultsOf(services, alert));
  return {
    alerts,
    results: results.map((result, place): AlertResult => ({ ...result, is_read: place > 1 })),
  };
});

const ownDesk = (c: Ask) => deskOf(c.var, accountOf(c, "doctor"));

const named = <Item extends { id: string | number }>(c: Ask, items: Item[]) =>
  items.find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "Esta alerta ya no existe.");

export function alertRoutes(api: Api) {
  api.get("/api/medical/notifications", (c) => c.json(ownDesk(c).alerts));

  api.post("/api/medical/notifications", async (c) => {
    const { alerts, results } = ownDesk(c);
    const settings = await bodyOf(c, {
      name: "string",
      topic: "string",
      info_type: "string",
      frequency: "string",
      source: "string",
      is_active: "boolean",
    });
    if (!settings.name?.trim() || !settings.topic?.trim())
      refuse(422, "La alerta necesita un nombre y un tema.");
    const alert = { ...settings, id: c.var.ids.next(), created_at: c.var.clock.stamp() };
    alerts.unshift(alert);
    if (alert.is_active) results.unshift(...resultsOf(c.var, alert));
    return c.json(alert satisfies MedicalAlert);
  });

  api.patch("/api/medical/notifications/:id", async (c) => {
    const alert = named(c, ownDesk(c).alerts);
    alert.is_active = (await bodyOf(c, { is_active: "boolean" })).is_active ?? alert.is_active;
    return c.json(alert);
  });

  api.get("/api/medical/notifications/results", (c) => c.json(ownDesk(c).results));

  api.patch("/api/medical/notifications/results/:id/read", (c) => {
    named(c, ownDesk(c).results).is_read = true;
    return c.json({ ok: true });
  });
}

import { HOSTS } from "@/core/settings";
import type { FamilyAlert } from "@/family/care/api";
import { type Api, accountOf, refuse, type Wire } from "../api";
import { MINUTE } from "../clock";
import { DEMO_HOME, demoAlerts, hasDemoKiosk } from "../demo/family";
import { momentOf } from "../demo/when";
import { kept } from "../kept";
import type { Person } from "../people";
import { relativesOf } from "./care";

type Alert = Wire<Omit<FamilyAlert, "patient_id">> & { created_at: string; takenBy?: Person };

/** Newest first. */
export const alertsOf = kept(({ ids, clock }, person: Person): Alert[] =>
  (hasDemoKiosk(person.id) ? demoAlerts : []).map(({ when, ...alert }) => ({
    ...alert,
    id: ids.next(),
    created_at: when ? momentOf(clock, when) : clock.ago(6 * MINUTE),
    maps_url: `${HOSTS.googlePages}/maps/search/?api=1&query=${DEMO_HOME.lat},${DEMO_HOME.lng}`,
  })),
);

export function alertRoutes(api: Api) {
  api.get("/api/family/alerts", (c) => {
    const alerts = relativesOf(c).flatMap(({ person }) =>
      alertsOf(c.var, person).map(({ takenBy, ...alert }) => ({
        ...alert,
        patient_id: person.id,
        patient_name: person.fullName,
        handled: Boolean(takenBy || alert.resolution),
        handled_by_me: takenBy === accountOf(c),
        handled_by_name: takenBy?.fullName ?? null,
      })),
    );
    return c.json(alerts satisfies Wire<FamilyAlert[]>);
  });
  api.post("/api/family/alerts/:id/handle", (c) => {
    const alert = relativesOf(c)
      .flatMap(({ person }) => alertsOf(c.var, person))
      .find(({ id }) => String(id) === c.req.param("id"));
    if (!alert) refuse(404, "Este aviso no existe.");
    alert.takenBy ??= accountOf(c);
    return c.json({ ok: true });
  });
}

import type { FamilyLocation, Place } from "@/family/location/api";
import { type Api, bodyOf, refuse, type Wire } from "../api";
import { MINUTE } from "../clock";
import { DEMO_HOME, hasDemoKiosk } from "../demo/family";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import { caredFor } from "./care";
import { batteryOf, hasKiosk } from "./kiosks";

type Zone = Place & { radius_m: number; label: string | null };

const zoneOf = kept((_services, person: Person): { zone: Zone | null } => ({
  zone: hasDemoKiosk(person.id) ? { ...DEMO_HOME, radius_m: 200, label: "su barrio" } : null,
}));

const METRES_A_DEGREE = 111_320;

/** Exact enough within a town. */
const metresBetween = (one: Place, other: Place) =>
  METRES_A_DEGREE *
  Math.hypot(one.lat - other.lat, (one.lng - other.lng) * Math.cos((one.lat * Math.PI) / 180));

/** Whoever has a kiosk strolls round the block, once in a quarter of an hour, and by night only about the house. */
export function locationOf(services: Services, person: Person) {
  const { zone } = zoneOf(services, person);
  if (!hasKiosk(services, person))
    return { sharing: false, live: false, outside: false, location: null, zone };
  const angle = (2 * Math.PI * services.clock.now().getTime()) / (15 * MINUTE);
  const time = services.clock.timeOf();
  const away = time >= "09:00" && time < "21:00" ? 1 : 0.1;
  const location = {
    lat: Number((DEMO_HOME.lat + away * 0.0007 * Math.sin(angle)).toFixed(6)),
    lng: Number((DEMO_HOME.lng + away * 0.0009 * Math.cos(angle)).toFixed(6)),
    at: services.clock.ago(5000),
    accuracy_m: 18,
    battery: batteryOf(services).battery,
  };
  const outside = zone !== null && metresBetween(location, zone) > zone.radius_m;
  return { sharing: true, live: true, outside, location, zone } satisfies Wire<FamilyLocation>;
}

export function locationRoutes(api: Api) {
  api.get("/api/family/location/:patient", (c) => c.json(locationOf(c.var, caredFor(c))));
  api.put("/api/family/location/:patient/zone", async (c) => {
    const person = caredFor(c);
    const sent = await bodyOf(c, { lat: "number", lng: "number", radius_m: "number", label: "string" });
    const { lat, lng, radius_m = 0, label = null } = sent;
    if (lat === undefined || lng === undefined || radius_m < 50) refuse(422, "La zona no es válida.");
    zoneOf(c.var, person).zone = { lat, lng, radius_m, label };
    return c.json(locationOf(c.var, person));
  });
  api.delete("/api/family/location/:patient/zone", (c) => {
    const person = caredFor(c);
    zoneOf(c.var, person).zone = null;
    return c.json(locationOf(c.var, person));
  });
}

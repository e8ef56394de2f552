import type { FamilyPanelEntry, FamilyPrefs, FamilySummary } from "@/family/care/api";
import type { CaregiverTimelineEntry } from "@/family/dashboard/api";
import { type Api, accountOf, bodyOf, patientOf, refuse, type Wire } from "../api";
import { DAY, MINUTE } from "../clock";
import { followUpOf } from "../conversations/followUpRecord";
import { hasDemoKiosk } from "../demo/family";
import { kept } from "../kept";
import { medicationsOf } from "../patient/record/medications";
import { readingsOf } from "../patient/record/readings";
import type { Person } from "../people";
import type { Services } from "../services";
import { alertsOf } from "./alerts";
import { caredFor, relativesOf } from "./care";
import { batteryOf, hasKiosk } from "./kiosks";
import { locationOf } from "./location";

const READING_NAMES = { blood_pressure: "Tensión", glucose: "Glucosa", weight: "Peso" };

/** What each caregiver has chosen, by the person looked after. */
const chosenPrefs = kept((_services, _caregiver: Person) => new Map<string, FamilyPrefs>());

const prefsOf = (services: Services, caregiver: Person, person: Person): FamilyPrefs => ({
  weekly_summary: true,
  morning_check: false,
  check_time: "11:00",
  daily_checkin: hasDemoKiosk(person.id),
  ...chosenPrefs(services, caregiver).get(person.id),
});

const alertsWithin = (services: Services, person: Person, span: number) =>
  alertsOf(services, person).filter(({ created_at }) => created_at > services.clock.ago(span)).length;

const dosesOf = (services: Services, person: Person) =>
  medicationsOf(services, person)
    .filter(({ as_needed }) => !as_needed)
    .flatMap((medication) => medication.doses.map((dose) => ({ ...dose, medication })));

/** Today's taken doses and the week's readings, newest first. */
function activityOf(services: Services, person: Person) {
  const doses = dosesOf(services, person)
    .filter(({ taken_time }) => taken_time)
    .map(({ medication, taken_time }) => ({
      type: "medication",
      title: `Tomó ${medication.medication_name}`,
      description: medication.dosage,
      date: services.clock.at(services.clock.today(), taken_time!),
    }));
  const readings = readingsOf(services, person)
    .filter(({ measured_at }) => measured_at > services.clock.ago(7 * DAY))
    .map(({ kind, display, measured_at: date }) => ({
      type: "vital_sign",
      title: READING_NAMES[kind],
      description: display,
      date,
    }));
  return [...doses, ...readings].sort((one, other) => other.date.localeCompare(one.date));
}

function stateOf(services: Services, person: Person) {
  const doses = dosesOf(services, person);
  const { sharing, outside } = locationOf(services, person);
  const has_kiosk = hasKiosk(services, person);
  const settledIn = has_kiosk && hasDemoKiosk(person.id);
  return {
    has_kiosk,
    kiosk_online: has_kiosk,
    kiosk_status: has_kiosk
      ? { ...batteryOf(services), version: "2.4.1", home: true, dialer: true, sms: true }
      : null,
    location_sharing: sharing,
    outside_zone: outside,
    usual_start: settledIn ? "08:15" : null,
    checkin_answer: settledIn && services.clock.timeOf() > "10:00" ? ("good" as const) : null,
    doses_taken: doses.filter(({ taken }) => taken).length,
    doses_expected: doses.length,
    alerts_24h: alertsWithin(services, person, DAY),
    last_activity: has_kiosk
      ? services.clock.ago(4 * MINUTE)
      : (activityOf(services, person)[0]?.date ?? null),
  };
}

export function panelRoutes(api: Api) {
  api.get("/api/family/panel", (c) =>
    c.json(
      relativesOf(c).map(({ person, relationship }) => ({
        patient_id: person.id,
        name: person.fullName,
        relationship,
        ...prefsOf(c.var, accountOf(c), person),
        ...stateOf(c.var, person),
      })) satisfies Wire<FamilyPanelEntry[]>,
    ),
  );
  api.put("/api/family/prefs/:patient", async (c) => {
    const { id } = caredFor(c);
    const change = await bodyOf(c, {
      weekly_summary: "boolean",
      morning_check: "boolean",
      check_time: "string",
      routine_alert: "boolean",
      daily_checkin: "boolean",
      checkin_time: "string",
    });
    if (
      [change.check_time, change.checkin_time].some((time) => time && !/^([01]\d|2[0-3]):[0-5]\d$/.test(time))
    ) {
      refuse(422, "Escribe la hora así: 10:00");
    }
    const chosen = chosenPrefs(c.var, accountOf(c));
    chosen.set(id, { ...chosen.get(id), ...change });
    return c.json({ ok: true });
  });

  api.get("/api/family/summary/:patient", (c) => {
    const person = caredFor(c);
    const { adherence, latest } = followUpOf(c.var, person, 7);
    const lines = [
      adherence.pct === null
        ? "No tiene medicación apuntada."
        : `Ha tomado el ${adherence.pct} % de su medicación.`,
      ...Object.values(latest).map(
        ({ kind, display }) => `${READING_NAMES[kind]}, último control: ${display}.`,
      ),
      `Avisos de ayuda: ${alertsWithin(c.var, person, 7 * DAY) || "ninguno"}.`,
    ];
    return c.json({ lines } satisfies Wire<FamilySummary>);
  });
  api.get("/api/caregiver/timeline", (c) =>
    c.json({
      timeline: activityOf(c.var, patientOf(c)).slice(0, 12) satisfies Wire<CaregiverTimelineEntry[]>,
    }),
  );
}

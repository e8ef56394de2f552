/*
 * Serves the follow-up of patients: a doctor's list, one patient in detail, and the same detail
 * through a shared link. All three take their figures from followUpOf; the routes differ in how
 * the patient is found, by the doctor's followed patients or by the token.
 */
import type { FollowUpSummary } from "@/conversations/followUpRecord";
import { type Api, type Ask, accountOf, countOf, refuse, type Wire } from "../api";
import { DAY } from "../clock";
import { followedBy, linkedPatient } from "../patient/record/followUp";
import { followUpOf } from "./followUpRecord";

const followed = (c: Ask) => followedBy(c.var, accountOf(c, "doctor"));
const period = (c: Ask) => countOf(c, "days", { usual: 30, most: 366 });

export function followUpRoutes(api: Api) {
  api.get("/api/doctor/followup", (c) => {
    // Compared as text with measured_at, so both must be written in the same ISO form.
    const weekAgo = c.var.clock.ago(7 * DAY);
    const rows = followed(c).map((patient) => {
      // The list looks at 30 days whatever the request says, which covers the 7 days counted
      // below.
      const { readings, medications: _medications, ...summary } = followUpOf(c.var, patient, 30);
      return {
        ...summary,
        patient_id: patient.id,
        readings_7d: readings.filter(({ measured_at }) => measured_at >= weekAgo).length,
        last_reading_at: readings[0]?.measured_at ?? null,
      } satisfies Wire<FollowUpSummary>;
    });
    // Those who need attention come first.
    return c.json(rows.sort((one, other) => (one.adherence.pct ?? 101) - (other.adherence.pct ?? 101)));
  });
  api.get("/api/doctor/followup/:id", (c) => {
    const patient =
      followed(c).find(({ id }) => id === c.req.param("id")) ??
      refuse(404, "Este paciente no comparte su seguimiento contigo.");
    return c.json(followUpOf(c.var, patient, period(c)));
  });
  api.get("/api/public/followup/:token", (c) => {
    const { patient, expires_at } = linkedPatient(c);
    return c.json({ ...followUpOf(c.var, patient, period(c)), expires_at });
  });
}

import type { MissedDoseAlert } from "@/session/familyProfile";
import { type Api, accountOf, type Wire } from "../api";
import { minutesOf } from "../clock";
import { medicationsOf } from "../patient/record/medications";

export function missedDoseRoutes(api: Api) {
  api.get("/api/caregiver/medication-alerts", (c) => {
    const now = minutesOf(c.var.clock.timeOf());
    const alerts = accountOf(c).relatives.flatMap(({ id, relationship }) => {
      const person = c.var.people.byId(id);
      if (!person) return [];
      return medicationsOf(c.var, person).flatMap((medication) =>
        medication.doses.flatMap(({ time, taken }) => {
          if (!time) return [];
          const minutes = now - minutesOf(time);
          if (taken || minutes < 60 || medication.as_needed) return [];
          return {
            patient_id: person.id,
            patient_name: person.fullName,
            relationship,
            medication_id: String(medication.id),
            medication_name: medication.medication_name,
            dosage: medication.dosage,
            scheduled_time: time,
            minutes_late: minutes,
          };
        }),
      );
    });
    return c.json({ alerts: alerts satisfies Wire<MissedDoseAlert[]> });
  });
}

import type { MissedDoseAlert } from "@/session/familyProfile";
import { type Api, accountOf, bodyOf, refuse, type Wire } from "../api";
import { demoInvites } from "../demo/codes";
import { kept } from "../kept";
import { medicationsOf } from "../patient/record/medications";

/** Open invitations: whoever enters the code looks after this person too. */
const invites = kept(() => new Map(demoInvites));

export function familyRoutes(api: Api) {
  api.get("/api/caregiver/medication-alerts", (c) => {
    const now = c.var.clock.now();
    const alerts = accountOf(c).relatives.flatMap(({ id, relationship }) => {
      const person = c.var.people.byId(id);
      if (!person) return [];
      return medicationsOf(c.var, person).flatMap((medication) =>
        medication.doses.flatMap(({ time, taken }) => {
          if (!time) return [];
          const minutes = minutesSince(time, now);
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

  api.post("/api/family/invites", async (c) => {
    const account = accountOf(c);
    const { patient_id = account.id } = await bodyOf(c, { patient_id: "string" });
    const looksAfter = patient_id === account.id || account.relatives.some(({ id }) => id === patient_id);
    const patient = looksAfter && c.var.people.byId(patient_id);
    if (!patient) refuse(403, "No cuidas a esta persona.");
    const code = c.var.ids.key().slice(0, 8).toUpperCase();
    invites(c.var).set(code, { patient: patient.id, relationship: "Familiar" });
    const link = `${c.var.address}/?invitacion=${code}`;
    return c.json({ patient_name: patient.fullName, link, code }, 201);
  });
  api.post("/api/family/invites/accept", async (c) => {
    const account = accountOf(c);
    const { code = "" } = await bodyOf(c, { code: "string" });
    const invite = invites(c.var).get(code.trim().toUpperCase());
    const patient = invite && c.var.people.byId(invite.patient);
    if (!patient) refuse(404, "Esta invitación no existe o ya se ha usado.");
    if (patient === account) refuse(409, "No puedes aceptar tu propia invitación.");
    if (!account.relatives.some(({ id }) => id === patient.id)) {
      account.relatives.push({ id: patient.id, relationship: invite.relationship });
    }
    invites(c.var).delete(code.trim().toUpperCase());
    return c.json({ patient_name: patient.fullName });
  });
}

function minutesSince(time: string, now: Date): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return now.getHours() * 60 + now.getMinutes() - (hours * 60 + minutes);
}

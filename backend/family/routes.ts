import { randomBytes } from "node:crypto";
import { type Api, accountOf, bodyOf, refuse } from "../api";
import { DEMO_IDS } from "../demoPeople";
import { kept } from "../kept";
import { medicationsOf } from "../patient/record/medications";
import type { People } from "../people";

/** Open invitations: whoever enters the code looks after this person too. */
const invites = kept(
  (_people: People) => new Map([["FAMILIA", { patient: DEMO_IDS.mother, relationship: "Familiar" }]]),
);

export function familyRoutes(api: Api) {
  api.get("/api/caregiver/medication-alerts", (c) => {
    const now = new Date();
    const alerts = accountOf(c).relatives.flatMap(({ id, relationship }) => {
      const person = c.var.people.byId(id);
      if (!person) return [];
      return medicationsOf(person).flatMap((medication) =>
        medication.doses.flatMap(({ time, taken }) => {
          const minutes = time ? minutesSince(time, now) : 0;
          if (taken || minutes < 60 || medication.as_needed) return [];
          return {
            patient_id: person.id,
            patient_name: person.fullName,
            relationship,
            medication_id: medication.id,
            medication_name: medication.medication_name,
            dosage: medication.dosage,
            scheduled_time: time,
            minutes_late: minutes,
          };
        }),
      );
    });
    return c.json({ alerts });
  });

  api.post("/api/family/invites", async (c) => {
    const account = accountOf(c);
    const { patient_id = account.id } = await bodyOf<{ patient_id: string }>(c);
    const looksAfter = patient_id === account.id || account.relatives.some(({ id }) => id === patient_id);
    const patient = looksAfter && c.var.people.byId(patient_id);
    if (!patient) refuse(403, "No cuidas a esta persona.");
    const code = randomBytes(4).toString("hex").toUpperCase();
    invites(c.var.people).set(code, { patient: patient.id, relationship: "Familiar" });
    const link = new URL(`/?invitacion=${code}`, c.req.header("Origin") ?? c.req.url).href;
    return c.json({ patient_name: patient.fullName, link, code }, 201);
  });
  api.post("/api/family/invites/accept", async (c) => {
    const account = accountOf(c);
    const { code = "" } = await bodyOf<{ code: string }>(c);
    const invite = invites(c.var.people).get(code.trim().toUpperCase());
    const patient = invite && c.var.people.byId(invite.patient);
    if (!patient) refuse(404, "Esta invitación no existe o ya se ha usado.");
    if (patient === account) refuse(409, "No puedes aceptar tu propia invitación.");
    if (!account.relatives.some(({ id }) => id === patient.id)) {
      account.relatives.push({ id: patient.id, relationship: invite.relationship });
    }
    invites(c.var.people).delete(code.trim().toUpperCase());
    return c.json({ patient_name: patient.fullName });
  });
}

function minutesSince(time: string, now: Date): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return now.getHours() * 60 + now.getMinutes() - (hours * 60 + minutes);
}

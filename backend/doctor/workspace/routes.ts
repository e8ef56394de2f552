import type { DoctorAccount } from "@/doctor/workspace/api";
import type { DoctorAlerts } from "@/doctor/workspace/frame/alerts";
import type { ClinicalDocument, PatientRecord } from "@/doctor/workspace/record/patientRecord";
import { type Api, accountOf, bodyOf, countOf, formOf, refuse, type Wire } from "../../api";
import { kept } from "../../kept";
import { documentsOf } from "../../patient/record/documents";
import { followedBy } from "../../patient/record/followUp";
import { type Reading, readingsOf } from "../../patient/record/readings";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { streamText } from "../../streamed";
import { profileOf } from "../profile/profiles";
import { copilotAnswer } from "./copilot";
import { ownPatient, patientsOf, verifiedDoctor } from "./patients";
import { clinicalDocument, entryOf, recordOf } from "./records";

interface Alert {
  id: number;
  patient: Person;
  reading: Reading;
  read: boolean;
}

/** The latest readings of the patients who share their follow-up with this doctor, newest first. */
const followedReadings = (services: Services, doctor: Person) =>
  followedBy(services, doctor)
    .flatMap((patient) =>
      readingsOf(services, patient)
        .slice(0, 4)
        .map((reading) => ({ id: reading.id, patient, reading })),
    )
    .sort((a, b) => b.reading.measured_at.localeCompare(a.reading.measured_at));

/** At the start only the three newest are news. */
const seenBy = kept(
  (services, doctor: Person) =>
    new Set<unknown>(
      followedReadings(services, doctor)
        .slice(3)
        .map(({ id }) => id),
    ),
);

const alertsOf = (services: Services, doctor: Person): Alert[] =>
  followedReadings(services, doctor).map((alert) => ({
    ...alert,
    read: seenBy(services, doctor).has(alert.id),
  }));

export function workspaceRoutes(api: Api) {
  api.get("/api/doctor/me", (c) => {
    const doctor = accountOf(c, "doctor");
    const profile = profileOf(c.var, doctor);
    return c.json({
      user_id: doctor.id,
      full_name: doctor.fullName,
      email: doctor.email,
      specialty: profile.specialty,
      photo_url: profile.profile_picture_url ?? null,
      license_number: profile.professional_registration_number ?? "",
    } satisfies Wire<DoctorAccount>);
  });

  api.get("/api/doctor/patients", (c) =>
    c.json(patientsOf(c.var.people, verifiedDoctor(c)).map((person) => entryOf(c.var, person))),
  );
  api.get("/api/doctor/patients/:id", (c) =>
    c.json(recordOf(c.var, ownPatient(c, c.req.param("id"))) satisfies Wire<PatientRecord>),
  );
  api.get("/api/patients/:id/documents", (c) =>
    c.json(
      documentsOf(c.var, ownPatient(c, c.req.param("id"))).map(clinicalDocument) satisfies Wire<
        ClinicalDocument[]
      >,
    ),
  );

  api.post("/api/documents/:id/assign", async (c) => {
    const doctor = verifiedDoctor(c);
    const patient = ownPatient(c, (await formOf(c)).text("patient_id"));
    const place = documentsOf(c.var, doctor).findIndex(({ id }) => String(id) === c.req.param("id"));
    if (place < 0) refuse(404, "Este documento ya no existe.");
    documentsOf(c.var, patient).unshift(...documentsOf(c.var, doctor).splice(place, 1));
    return c.json({ ok: true });
  });

  api.post("/api/doctor/ask", async (c) => {
    const { query = "", patient_id } = await bodyOf(c, { query: "string", patient_id: "id" });
    return streamText(c, copilotAnswer(c.var, ownPatient(c, patient_id), query));
  });

  api.get("/api/doctor/alerts", (c) => {
    const alerts = alertsOf(c.var, accountOf(c, "doctor"));
    return c.json({
      unread: alerts.filter(({ read }) => !read).length,
      items: alerts
        .slice(0, countOf(c, "limit", { usual: 20, most: 200 }))
        .map(({ id, patient, reading, read }) => ({
          id,
          patient_id: patient.id,
          patient_name: patient.fullName,
          kind: reading.kind,
          display: reading.display,
          created_at: reading.measured_at,
          read,
        })),
    } satisfies Wire<DoctorAlerts>);
  });
  api.post("/api/doctor/alerts/read", async (c) => {
    const { ids } = await bodyOf(c, { ids: ["id"] });
    const doctor = accountOf(c, "doctor");
    for (const { id } of alertsOf(c.var, doctor)) if (!ids || ids.includes(id)) seenBy(c.var, doctor).add(id);
    return c.json({ ok: true });
  });
}

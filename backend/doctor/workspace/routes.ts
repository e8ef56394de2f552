import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import { kept } from "../../kept";
import { documentsOf } from "../../patient/record/documents";
import { type Reading, readingsOf } from "../../patient/record/readings";
import { pdfOf } from "../../pdf";
import type { People, Person } from "../../people";
import { streamText } from "../../streamed";
import { copilotAnswer } from "./copilot";
import { clinicalDocument, entryOf, recordOf } from "./records";

interface Alert {
  id: number;
  patient: Person;
  reading: Reading;
  read: boolean;
}

const treats = (doctor: Person) => (person: Person) => Boolean(person.doctors?.includes(doctor.id));

const patientsOf = (people: People, doctor: Person) =>
  people.all.filter(treats(doctor)).sort((a, b) => a.fullName.localeCompare(b.fullName, "es"));

/** New readings of a doctor's patients, newest first. */
const alertsOf = kept((people: People) =>
  kept((doctor: Person): Alert[] =>
    patientsOf(people, doctor)
      .flatMap((patient) =>
        readingsOf(patient)
          .slice(0, 4)
          .map((reading) => ({ patient, reading })),
      )
      .sort((a, b) => b.reading.measured_at.localeCompare(a.reading.measured_at))
      .map(({ patient, reading }, place) => ({ id: reading.id, patient, reading, read: place >= 3 })),
  ),
);

/** One of the asking doctor's patients; nobody else's record opens. */
function ownPatient(c: Ask, id: unknown): Person {
  const doctor = verifiedDoctor(c);
  const person = c.var.people.byId(String(id));
  return person && treats(doctor)(person) ? person : refuse(404, "Este paciente no está en tu lista.");
}

function verifiedDoctor(c: Ask): Person {
  const doctor = accountOf(c, "doctor");
  return doctor.verified ? doctor : refuse(403, "Tu cuenta está pendiente de verificación.");
}

export function workspaceRoutes(api: Api) {
  api.get("/api/doctor/me", (c) => {
    const doctor = accountOf(c, "doctor");
    return c.json({
      user_id: doctor.id,
      full_name: doctor.fullName,
      email: doctor.email,
      specialty: "Medicina Familiar y Comunitaria",
      photo_url: null,
      license_number: doctor.verified ? "282811507" : "",
    });
  });

  api.get("/api/doctor/patients", (c) => c.json(patientsOf(c.var.people, verifiedDoctor(c)).map(entryOf)));
  api.get("/api/doctor/patients/:id", (c) => c.json(recordOf(ownPatient(c, c.req.param("id")))));
  api.get("/api/patients/:id/documents", (c) =>
    c.json(documentsOf(ownPatient(c, c.req.param("id"))).map(clinicalDocument)),
  );

  api.get("/api/documents/:id/file", (c) => {
    // A plain link opens it, so no token comes along.
    const documents = c.var.people.all.flatMap(documentsOf);
    const document =
      documents.find(({ id }) => String(id) === c.req.param("id")) ??
      refuse(404, "Este documento ya no existe.");
    return c.body(pdfOf(document.titulo ?? document.filename, document.extracted_text.split("\n")), 200, {
      "Content-Type": "application/pdf",
    });
  });
  api.post("/api/documents/:id/assign", async (c) => {
    const doctor = verifiedDoctor(c);
    const patient = ownPatient(c, (await c.req.parseBody()).patient_id);
    const place = documentsOf(doctor).findIndex(({ id }) => String(id) === c.req.param("id"));
    if (place < 0) refuse(404, "Este documento ya no existe.");
    documentsOf(patient).unshift(...documentsOf(doctor).splice(place, 1));
    return c.json({ ok: true });
  });

  api.post("/api/doctor/ask", async (c) => {
    const { query = "", patient_id } = await bodyOf<{ query: string; patient_id: string }>(c);
    return streamText(c, copilotAnswer(ownPatient(c, patient_id), query));
  });

  api.get("/api/doctor/alerts", (c) => {
    const alerts = alertsOf(c.var.people)(accountOf(c, "doctor"));
    return c.json({
      unread: alerts.filter(({ read }) => !read).length,
      items: alerts.slice(0, Number(c.req.query("limit") ?? 20)).map(({ id, patient, reading, read }) => ({
        id,
        patient_id: patient.id,
        patient_name: patient.fullName,
        kind: reading.kind,
        display: reading.display,
        created_at: reading.measured_at,
        read,
      })),
    });
  });
  api.post("/api/doctor/alerts/read", async (c) => {
    const { ids } = await bodyOf<{ ids: number[] }>(c);
    for (const alert of alertsOf(c.var.people)(accountOf(c, "doctor"))) {
      if (!ids || ids.includes(alert.id)) alert.read = true;
    }
    return c.json({ ok: true });
  });
}

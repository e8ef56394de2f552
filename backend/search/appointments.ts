import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse } from "../api";
import { DEMO_IDS } from "../demoPeople";
import { type Listing, listingsOf } from "../doctor/profile/listings";
import { kept } from "../kept";
import type { People, Person } from "../people";
import { instantAt, minutesOf } from "./slots";

type Status = "pending" | "confirmed" | "completed" | "cancelled" | "no_show";

export interface Appointment {
  id: number;
  listing: Listing;
  patient: Person;
  status: Status;
  modality: "video" | "in_person";
  scheduled_at: string;
  reason: string | null;
  cancellation_reason: string | null;
}

let lastId = 7000;

export const appointmentsOf = kept((people: People): Appointment[] =>
  demoAppointments.map(([patient, doctor, days, time, modality, status, reason]) => ({
    id: ++lastId,
    listing: listingsOf(people)[doctor]!,
    patient: people.byId(patient)!,
    status,
    modality,
    scheduled_at: onWorkday(days, time),
    reason,
    cancellation_reason: status === "cancelled" ? "No puedo ir ese día." : null,
  })),
);

type DemoAppointment = [
  patient: string,
  doctor: number,
  days: number,
  time: string,
  modality: "video" | "in_person",
  status: Status,
  reason: string,
];

const demoAppointments: DemoAppointment[] = [
  [DEMO_IDS.patient, 0, 2, "10:00", "video", "confirmed", "Revisar la analítica de la tiroides"],
  [DEMO_IDS.patient, 3, 9, "17:00", "in_person", "pending", "Revisión de lunares"],
  [DEMO_IDS.patient, 0, -12, "09:30", "in_person", "completed", "Revisión anual"],
  [DEMO_IDS.patient, 6, -30, "12:00", "video", "cancelled", "Revisión"],
  [DEMO_IDS.father, 1, 4, "11:30", "in_person", "confirmed", "Control de la fibrilación auricular"],
  [DEMO_IDS.father, 0, 0, "18:30", "video", "confirmed", "Ajuste de la medicación para la tensión"],
  [DEMO_IDS.mother, 0, 1, "09:00", "in_person", "pending", "Resultado de la densitometría"],
  [DEMO_IDS.mother, 0, -20, "10:30", "in_person", "completed", "Dolor de espalda"],
];

function onWorkday(days: number, time: string): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  if (days !== 0) while (date.getDay() % 6 === 0) date.setDate(date.getDate() + Math.sign(days));
  return instantAt(date.toISOString().slice(0, 10), minutesOf(time), "Europe/Madrid").toISOString();
}

/** The times at which a doctor has an appointment already. */
export const bookedTimes = (people: People, listing: Listing) =>
  new Set(
    appointmentsOf(people)
      .filter((appointment) => appointment.listing === listing && appointment.status !== "cancelled")
      .map(({ scheduled_at }) => scheduled_at),
  );

const endOf = ({ scheduled_at, listing }: Appointment) =>
  new Date(Date.parse(scheduled_at) + listing.appointment_duration_minutes * 60_000).toISOString();

function record(appointment: Appointment) {
  const { listing, patient, ...rest } = appointment;
  return {
    ...rest,
    scheduled_end: endOf(appointment),
    duration_minutes: listing.appointment_duration_minutes,
    doctor: { full_name: listing.full_name },
    patient: { full_name: patient.fullName, username: patient.email },
    patient_id: patient.id,
  };
}

/** The appointments of the doctor who asks, or of the patient acted for, the next ones first. */
function ownAppointments(c: Ask): Appointment[] {
  const person = patientOf(c);
  return appointmentsOf(c.var.people)
    .filter(({ patient, listing }) =>
      person.role === "doctor" ? listing.user_id === person.id : patient === person,
    )
    .sort((one, other) => one.scheduled_at.localeCompare(other.scheduled_at));
}

const isPast = (appointment: Appointment) => endOf(appointment) < new Date().toISOString();

export function appointmentRoutes(api: Api) {
  api.get("/api/appointments/me", (c) => {
    const appointments = ownAppointments(c);
    const when = c.req.query("when");
    if (!when) return c.json(appointments.map(record));
    const wanted = appointments.filter(
      (appointment) => appointment.status !== "cancelled" && isPast(appointment) === (when === "past"),
    );
    return c.json((when === "past" ? wanted.reverse() : wanted).map(record));
  });
  api.get("/api/me/appointments/all", (c) =>
    c.json(
      ownAppointments(c)
        .filter((appointment) => appointment.status !== "cancelled" && !isPast(appointment))
        .map(({ id, scheduled_at, listing, modality }) => ({
          id,
          starts_at: scheduled_at,
          scheduled_at,
          doctor: listing.full_name,
          specialty: listing.specialties[0]?.name,
          video: modality === "video",
          place: listing.clinic_name,
          address: listing.address,
        })),
    ),
  );

  api.post("/api/appointments", async (c) => {
    const patient = accountOf(c, "patient");
    const {
      doctor_id,
      scheduled_at = "",
      modality = "video",
      reason = null,
    } = await bodyOf<{
      doctor_id: number | string;
      scheduled_at: string;
      modality: "video" | "in_person";
      reason: string | null;
    }>(c);
    const listing = listingsOf(c.var.people).find(({ id }) => String(id) === String(doctor_id));
    if (!listing) refuse(404, "Médico no encontrado.");
    if (!(Date.parse(scheduled_at) > Date.now())) refuse(422, "Elige una hora que no haya pasado.");
    if (bookedTimes(c.var.people, listing).has(scheduled_at))
      refuse(409, "Ese horario ya no está disponible.");
    const appointment: Appointment = {
      id: ++lastId,
      listing,
      patient,
      status: "pending",
      modality,
      scheduled_at,
      reason,
      cancellation_reason: null,
    };
    appointmentsOf(c.var.people).push(appointment);
    return c.json(record(appointment), 201);
  });

  const find = (c: Ask, id: string) =>
    ownAppointments(c).find((appointment) => String(appointment.id) === id) ??
    refuse(404, "Esta cita ya no existe.");

  api.patch("/api/appointments/:id/cancel", async (c) => {
    const appointment = find(c, c.req.param("id"));
    if (appointment.status === "cancelled" || isPast(appointment))
      refuse(409, "Esta cita ya no se puede cancelar.");
    const { cancellation_reason = null } = await bodyOf<Appointment>(c);
    return c.json(record(Object.assign(appointment, { status: "cancelled", cancellation_reason })));
  });
  api.patch("/api/appointments/:id/status", async (c) => {
    accountOf(c, "doctor");
    const appointment = find(c, c.req.param("id"));
    const { status } = await bodyOf<{ status: Status }>(c);
    if (!status || !["confirmed", "completed", "no_show"].includes(status))
      refuse(422, "Este estado no existe.");
    return c.json(record(Object.assign(appointment, { status })));
  });
}

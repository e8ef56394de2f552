/*
 * Keeps the appointments between patients and listings, and lets them be booked, listed, cancelled
 * and closed. They lie in one list, appointmentsOf, whose objects are changed in place, so a
 * cancellation shows at once in the free slots. freeSlots takes the booked times away from a
 * listing's hours, and booking asks it again before it adds an appointment. Times are compared as
 * ISO strings in UTC, which sort in the order of time. Answers go through `record` or upcomingOf,
 * which replace the linked objects with plain fields.
 */
import type { Appointment as AppointmentRecord } from "@/listing/appointment/api";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse, type Wire } from "../api";
import { DAY, timeAfter, weekdayOf } from "../clock";
import { demoAppointments } from "../demo/appointments";
import { demoHoursOf } from "../demo/doctors";
import { workdayAt } from "../demo/when";
import { timesWrittenDown } from "../doctor/practice/agenda";
import { exceptionsOf, type Listing, listingsOf } from "../doctor/profile/listings";
import { kept } from "../kept";
import type { Person } from "../people";
import type { Services } from "../services";
import { oneOf } from "../shapes";
import { listingNamed } from "./published";
import { slotsOf } from "./slots";

type Status = "pending" | "confirmed" | "completed" | "cancelled" | "no_show";

/**
 * `listing` and `patient` are the shared objects themselves, and the filters below compare them by
 * identity; a copy would not match.
 */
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

export const appointmentsOf = kept((services): Appointment[] =>
  demoAppointments.flatMap(([patientId, doctor, days, turn, modality, status, reason]) => {
    // A demonstration appointment whose patient is not among the people is dropped.
    const patient = services.people.byId(patientId);
    if (!patient) return [];
    // Turns are half hours counted from the start of the doctor's day: turn 3 lies 90 minutes
    // after it.
    const timeOn = (day: string) => timeAfter(demoHoursOf(doctor, weekdayOf(day))[0], turn * 30);
    return {
      id: services.ids.next(),
      listing: listingsOf(services)[doctor]!,
      patient,
      status,
      modality,
      scheduled_at: workdayAt(services.clock, days, timeOn),
      reason,
      cancellation_reason: status === "cancelled" ? "No puedo ir ese día." : null,
    };
  }),
);

/**
 * The end is not stored but follows from the listing's duration: 10:00 with 30 minutes gives
 * 10:30. A change of the duration therefore moves the end of existing appointments too.
 */
const endOf = ({ scheduled_at, listing }: Appointment) =>
  new Date(Date.parse(scheduled_at) + listing.appointment_duration_minutes * 60_000).toISOString();

/** What can still be booked with a doctor on so many days. */
export function freeSlots(services: Services, listing: Listing, from: string, days: number) {
  // Cancelled appointments give their time back; those completed or missed still occupy it. Times
  // from the doctor's own agenda are added to them.
  const booked = appointmentsOf(services)
    .filter((appointment) => appointment.listing === listing && appointment.status !== "cancelled")
    .map((appointment) => ({ start_at: appointment.scheduled_at, end_at: endOf(appointment) }))
    .concat(timesWrittenDown(services, listing));
  const exceptions = exceptionsOf(services, listing);
  return slotsOf({ listing, exceptions, booked }, from, days, services.clock.now());
}

/**
 * The listing and the person are taken out before the rest is spread, since a Person can carry a
 * password and the record needs just a few of their fields.
 */
function record(appointment: Appointment) {
  const { listing, patient, ...rest } = appointment;
  return {
    ...rest,
    scheduled_end: endOf(appointment),
    duration_minutes: listing.appointment_duration_minutes,
    doctor: { full_name: listing.full_name },
    patient: { full_name: patient.fullName, username: patient.email },
    patient_id: patient.id,
  } satisfies Wire<AppointmentRecord>;
}

/** The appointments of the doctor who asks, or of the patient acted for, the next ones first. */
function ownAppointments(c: Ask): Appointment[] {
  const person = patientOf(c);
  // `filter` makes a new array, so sorting it leaves the kept list in its order.
  return appointmentsOf(c.var)
    .filter(({ patient, listing }) =>
      person.role === "doctor" ? listing.user_id === person.id : patient === person,
    )
    .sort((one, other) => one.scheduled_at.localeCompare(other.scheduled_at));
}

/**
 * Measured by the end, so an appointment in progress is not past yet.
 */
const isPast = (c: Ask, appointment: Appointment) => endOf(appointment) < c.var.clock.stamp();

const isOpen = ({ status }: Appointment) => status === "pending" || status === "confirmed";

/** What is still to come for somebody whose account ends, patient or doctor. */
export function cancelAppointmentsOf(services: Services, person: Person) {
  for (const appointment of appointmentsOf(services)) {
    const { patient, listing, scheduled_at } = appointment;
    if (patient !== person && listing.user_id !== person.id) continue;
    // Measured by the start, unlike isPast: an appointment that has already begun keeps its
    // status, as do closed ones.
    if (isOpen(appointment) && scheduled_at > services.clock.stamp()) appointment.status = "cancelled";
  }
}

/** A patient's next appointments, as the health record lists them. */
export const upcomingOf = (services: Services, patient: Person) =>
  appointmentsOf(services)
    .filter(
      (one) => one.patient === patient && one.status !== "cancelled" && endOf(one) >= services.clock.stamp(),
    )
    .sort((one, other) => one.scheduled_at.localeCompare(other.scheduled_at))
    .map(({ id, scheduled_at, listing, modality }) => ({
      id,
      starts_at: scheduled_at,
      scheduled_at,
      doctor: listing.full_name,
      specialty: listing.specialties[0]?.name,
      video: modality === "video",
      place: listing.clinic_name,
      address: listing.address,
    }));

export function appointmentRoutes(api: Api) {
  api.get("/api/appointments/me", (c) => {
    const appointments = ownAppointments(c);
    const when = c.req.query("when");
    // Without `when` the cancelled appointments are listed too; with it they are left out.
    if (!when) return c.json(appointments.map(record));
    // A value other than "past" asks for those that have not ended.
    const wanted = appointments.filter(
      (appointment) => appointment.status !== "cancelled" && isPast(c, appointment) === (when === "past"),
    );
    // Past appointments are turned round so that the most recent comes first.
    return c.json((when === "past" ? wanted.reverse() : wanted).map(record));
  });
  api.get("/api/me/appointments/all", (c) => c.json(upcomingOf(c.var, patientOf(c))));

  api.post("/api/appointments", async (c) => {
    const patient = accountOf(c, "patient");
    const {
      doctor_id,
      scheduled_at = "",
      modality = "video",
      reason = null,
    } = await bodyOf(c, {
      doctor_id: "id",
      scheduled_at: "date",
      modality: oneOf("video", "in_person"),
      reason: "string",
    });
    const listing = listingNamed(c.var, doctor_id);
    // A missing or unreadable time parses to NaN, which is falsy and leads to the refusal.
    const start = Date.parse(scheduled_at) || refuse(422, "Elige una hora.");
    // On the doctor's calendar it may be the day before or after.
    const slot = freeSlots(c.var, listing, new Date(start - DAY).toISOString().slice(0, 10), 3).find(
      (free) => Date.parse(free.start) === start && [modality, "both"].includes(free.modality),
    );
    // The slots were worked out from the present bookings, so an hour taken since the patient saw
    // it ends here. A slot for "both" suits either modality, while the appointment stores the one
    // requested.
    if (!slot) refuse(409, "Ese horario ya no está disponible.");
    const appointment: Appointment = {
      id: c.var.ids.next(),
      listing,
      patient,
      status: "pending",
      modality,
      scheduled_at: slot.start,
      reason,
      cancellation_reason: null,
    };
    // There is no `await` between the search for the slot and this line, so two requests cannot
    // take the same hour. One put in between would allow it.
    appointmentsOf(c.var).push(appointment);
    return c.json(record(appointment), 201);
  });

  // Searches only the asker's own appointments, so an id that belongs to others gets the same 404
  // as one that does not exist.
  const find = (c: Ask, id: string) =>
    ownAppointments(c).find((appointment) => String(appointment.id) === id) ??
    refuse(404, "Esta cita ya no existe.");

  api.patch("/api/appointments/:id/cancel", async (c) => {
    const appointment = find(c, c.req.param("id"));
    // A doctor also clears away requests whose hour has passed.
    if (!isOpen(appointment) || (isPast(c, appointment) && accountOf(c).role !== "doctor"))
      refuse(409, "Esta cita ya no se puede cancelar.");
    const { cancellation_reason = null } = await bodyOf(c, { cancellation_reason: "string" });
    // The kept appointment itself changes, which frees its hour for the next call of freeSlots.
    return c.json(record(Object.assign(appointment, { status: "cancelled", cancellation_reason })));
  });
  api.patch("/api/appointments/:id/status", async (c) => {
    accountOf(c, "doctor");
    const appointment = find(c, c.req.param("id"));
    // "cancelled" is not accepted here, as cancelling has its own route with a reason.
    const { status } = await bodyOf(c, { status: oneOf("confirmed", "completed", "no_show") });
    if (!status) refuse(422, "Este estado no existe.");
    // A completed, missed or cancelled appointment can't be changed again; a pending one may go
    // straight to completed.
    if (!isOpen(appointment)) refuse(409, "Esta cita ya está cerrada o cancelada.");
    return c.json(record(Object.assign(appointment, { status })));
  });
}

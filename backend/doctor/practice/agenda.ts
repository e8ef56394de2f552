/*
 * Holds the appointments that a doctor enters by hand, and serves the routes that list them, add
 * one and change a status. They live in one array per doctor, which the routes alter in place and
 * timesWrittenDown reads, so a new appointment takes up its time at once and a cancelled one gives
 * it back. Days and hours are stored as local text and become instants when timesWrittenDown
 * applies the time zone of the listing.
 */
import type { ManualAppointment } from "@/doctor/practice/agenda/agenda";
import { type Api, type Ask, accountOf, bodyOf, refuse } from "../../api";
import { instantAt, MINUTE, minutesOf } from "../../clock";
import { demoManualAppointments } from "../../demo/agenda";
import { DEMO_IDS } from "../../demo/people";
import { workdayAt } from "../../demo/when";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { oneOf } from "../../shapes";
import type { Listing } from "../profile/listings";

/**
 * Narrows the shared type: the sums in timesWrittenDown need both an hour and a length.
 */
interface Written extends ManualAppointment {
  appointment_time: string;
  duration_minutes: number;
}

const STATUS = oneOf("confirmada", "en_espera", "completada", "cancelada");

/**
 * Doctors other than the demo one start with an empty agenda.
 */
const writtenBy = kept(({ clock }, doctor: Person): Written[] =>
  (doctor.id === DEMO_IDS.doctor ? demoManualAppointments : []).map(
    ([patient_name, days, appointment_time, appointment_type, status, reason], place) => ({
      id: place + 1,
      patient_name,
      appointment_date: clock.dayOf(
        workdayAt(clock, days, appointment_time, days < 0 || status === "completada"),
      ),
      appointment_time,
      duration_minutes: 30,
      appointment_type,
      status,
      reason,
    }),
  ),
);

/** The hours that a doctor has given away by hand: nobody can book them. */
export function timesWrittenDown(services: Services, listing: Listing) {
  // A listing without a known doctor behind it blocks no hours.
  const doctor = services.people.byId(listing.user_id ?? "");
  return (doctor ? writtenBy(services, doctor) : [])
    .filter(({ status }) => status !== "cancelada")
    .map(({ appointment_date, appointment_time, duration_minutes }) => {
      // With a zone two hours ahead of UTC, 10:00 for 30 minutes becomes 08:00Z to 08:30Z.
      const start = instantAt(appointment_date, minutesOf(appointment_time), listing.timezone);
      const end = new Date(start.getTime() + duration_minutes * MINUTE);
      return { start_at: start.toISOString(), end_at: end.toISOString() };
    });
}

const ownAgenda = (c: Ask) => writtenBy(c.var, accountOf(c, "doctor"));

export function agendaRoutes(api: Api) {
  api.get("/api/doctor/appointments", (c) => c.json(ownAgenda(c)));

  api.post("/api/doctor/appointments", async (c) => {
    const agenda = ownAgenda(c);
    const {
      patient_name = "",
      appointment_date = "",
      appointment_time = "",
      duration_minutes = 30,
      appointment_type = "presencial",
      status = "confirmada",
      reason,
    } = await bodyOf(c, {
      patient_name: "string",
      appointment_date: "date",
      appointment_time: "string",
      duration_minutes: "number",
      appointment_type: oneOf("presencial", "teleconsulta"),
      status: STATUS,
      reason: "string",
    });
    if (!patient_name.trim()) refuse(422, "Escribe el nombre del paciente.");
    // Day and hour are tested as one string, so the empty default of either fails too. Hours run
    // from 00:00 to 23:59 and need both digits: 9:30 is refused, 09:30 passes.
    if (!/^\d{4}-\d\d-\d\d ([01]\d|2[0-3]):[0-5]\d$/.test(`${appointment_date} ${appointment_time}`))
      refuse(422, "Elige el día y la hora.");
    // From one minute up to a whole day, 1440 minutes; a request that gives no length gets 30.
    if (duration_minutes < 1 || duration_minutes > 24 * 60) refuse(422, "La duración no es válida.");
    const when = { appointment_date, appointment_time, duration_minutes };
    const appointment = { id: c.var.ids.next(), patient_name, ...when, appointment_type, status, reason };
    agenda.push(appointment);
    return c.json(appointment, 201);
  });

  api.patch("/api/doctor/appointments/:id/status", async (c) => {
    const appointment =
      ownAgenda(c).find(({ id }) => String(id) === c.req.param("id")) ??
      refuse(404, "Esta cita ya no existe.");
    const { status } = await bodyOf(c, { status: STATUS });
    // Its hour may have gone to somebody else meanwhile.
    if (["completada", "cancelada"].includes(appointment.status))
      refuse(409, "Esta cita ya está cerrada o cancelada.");
    // A missing status is refused before the assignment takes place, so the appointment stays as
    // it was. Closed appointments have already been turned away with 409 by then.
    appointment.status = status ?? refuse(422, "Este estado no existe.");
    return c.json(appointment);
  });
}

/*
 * Takes a paid urgent consultation from checkout to the end of its video call. A consult starts as
 * "paying"; once the payment is paid, the patient's call to /paid moves it to "waiting", or to
 * "no_doctors" when nobody is on call. A doctor on call accepts it, which adds a room, and either
 * side can then finish it. No timer runs here: consultsOf expires overdue consults at the moment
 * somebody looks, so lookups have to go through it.
 */
import type { UrgentConsult, UrgentPrice, UrgentQueue } from "@/conversations/urgent/api";
import { ageOn, parseDocDate } from "@/core/dates";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse, type Wire } from "../api";
import { MINUTE } from "../clock";
import { kept } from "../kept";
import { medicalProfileOf } from "../patient/record/profile";
import type { Person } from "../people";
import type { Services } from "../services";
import { newVideoRoom } from "../videoRooms";
import { type Payment, PRICE_CENTS, startPayment } from "./checkout";

/**
 * In milliseconds, because waited subtracts two getTime values.
 */
const LONGEST_WAIT = 3 * MINUTE;

interface Consult {
  id: number;
  patient: Person;
  reason?: string;
  /**
   * The last four are final: no route moves a consult on to another status from there.
   */
  status: "paying" | "waiting" | "accepted" | "expired" | "no_doctors" | "cancelled" | "finished";
  payment: Payment;
  /**
   * Set when /paid finds the payment made, so the time spent paying does not count as waiting.
   */
  waitsSince?: number;
  doctor?: Person;
  room_url?: string;
}

const doctorsOnCall = kept(() => new Set<Person>());
const allConsults = kept((): Consult[] => []);

const waited = ({ clock }: Services, { waitsSince }: Consult) =>
  waitsSince === undefined ? 0 : clock.now().getTime() - waitsSince;

/**
 * Only waiting consults expire, and they do so exactly on reaching the limit. An accepted call may
 * last as long as it likes.
 */
function consultsOf(services: Services): Consult[] {
  for (const consult of allConsults(services)) {
    if (consult.status === "waiting" && waited(services, consult) >= LONGEST_WAIT) consult.status = "expired";
  }
  return allConsults(services);
}

/**
 * An unknown id and a consult closed to the caller give the same 404, so the answer does not tell
 * whether the id exists.
 */
function asked(c: Ask, isOpenTo: (consult: Consult) => boolean): Consult {
  const consult = consultsOf(c.var).find(({ id }) => String(id) === c.req.param("id"));
  return consult && isOpenTo(consult) ? consult : refuse(404, "Esta consulta ya no existe.");
}

function ownConsult(c: Ask): Consult {
  const patient = patientOf(c);
  return asked(c, (consult) => consult.patient === patient);
}

function forPatient(services: Services, consult: Consult) {
  const { id, status, doctor, room_url, payment } = consult;
  // The room is shown only while the call is accepted, so it disappears once finished. The
  // countdown stops at 0: of a wait of 180,000 ms, 50,400 gone leave 129.6 seconds, sent as 130.
  // The refund is worked out from payment and status, not stored.
  return {
    id,
    status,
    room_url: status === "accepted" ? room_url : null,
    doctor_name: doctor?.fullName ?? null,
    seconds_left: Math.max(0, Math.round((LONGEST_WAIT - waited(services, consult)) / 1000)),
    refunded: payment.state === "paid" && ["expired", "no_doctors", "cancelled"].includes(status),
  } satisfies Wire<UrgentConsult>;
}

function patientRoutes(api: Api) {
  api.get("/api/urgent-consults/price", (c) =>
    c.json({
      available: doctorsOnCall(c.var).size > 0,
      paid: true,
      currency: "eur",
      amount_cents: PRICE_CENTS,
    } satisfies UrgentPrice),
  );
  api.post("/api/urgent-consults/checkout", async (c) => {
    accountOf(c, "patient");
    const patient = patientOf(c);
    const { reason } = await bodyOf(c, { reason: "string" });
    const id = c.var.ids.next();
    const payment = startPayment(c.var, id);
    const consult: Consult = { id, patient, reason, status: "paying", payment };
    allConsults(c.var).push(consult);
    return c.json({ ...forPatient(c.var, consult), checkout_url: payment.url }, 201);
  });
  api.post("/api/urgent-consults/:id/paid", (c) => {
    const consult = ownConsult(c);
    // Calling this again changes nothing, since the status has left "paying". Before the payment
    // is made it answers the unchanged consult, so the client can ask once more.
    if (consult.status === "paying" && consult.payment.state === "paid") {
      // Decided now and not at checkout: if the last doctor went off call while the patient paid,
      // the consult ends here and counts as refunded.
      consult.status = doctorsOnCall(c.var).size > 0 ? "waiting" : "no_doctors";
      consult.waitsSince = c.var.clock.now().getTime();
    }
    return c.json(forPatient(c.var, consult));
  });
  api.get("/api/urgent-consults/:id", (c) => c.json(forPatient(c.var, ownConsult(c))));
  api.post("/api/urgent-consults/:id/cancel", (c) => {
    const consult = ownConsult(c);
    // Only an open payment is cancelled. One already paid stays "paid", which lets forPatient
    // report the refund.
    if (consult.payment.state === "open") consult.payment.state = "cancelled";
    // Leaving an accepted call ends it as "finished", a status that forPatient does not count as
    // refunded.
    if (consult.status === "accepted") consult.status = "finished";
    if (consult.status === "paying" || consult.status === "waiting") consult.status = "cancelled";
    return c.json(forPatient(c.var, consult));
  });
}

const roomOf = ({ id, room_url, patient }: Consult) => ({ id, room_url, patient_name: patient.fullName });

function doctorRoutes(api: Api) {
  api.get("/api/doctor/on-call", (c) =>
    c.json({ on_call: doctorsOnCall(c.var).has(accountOf(c, "doctor")) }),
  );
  api.put("/api/doctor/on-call", async (c) => {
    const doctor = accountOf(c, "doctor");
    const { on_call = false } = await bodyOf(c, { on_call: "boolean" });
    if (!doctor.verified) refuse(403, "Podrás hacer guardias cuando tu cuenta esté verificada.");
    doctorsOnCall(c.var)[on_call ? "add" : "delete"](doctor);
    return c.json({ on_call });
  });

  api.get("/api/doctor/urgent-consults", (c) => {
    const doctor = accountOf(c, "doctor");
    const consults = consultsOf(c.var);
    const current = consults.find((consult) => consult.status === "accepted" && consult.doctor === doctor);
    // A doctor who is off call gets an empty queue, yet still sees a call accepted earlier as the
    // current one.
    const waiting = consults.filter(({ status }) => status === "waiting" && doctorsOnCall(c.var).has(doctor));
    return c.json({
      current: current ? roomOf(current) : null,
      waiting: waiting.map((consult) => {
        const birth = parseDocDate(medicalProfileOf(c.var, consult.patient).date_of_birth ?? "");
        return {
          id: consult.id,
          patient_name: consult.patient.fullName,
          patient_age: ageOn(c.var.clock.now(), birth) ?? null,
          reason: consult.reason ?? null,
          waiting_seconds: Math.round(waited(c.var, consult) / 1000),
        };
      }),
    } satisfies Wire<UrgentQueue>);
  });
  api.post("/api/doctor/urgent-consults/:id/accept", (c) => {
    const doctor = accountOf(c, "doctor");
    if (!doctorsOnCall(c.var).has(doctor)) refuse(403, "No estás de guardia.");
    // Any doctor on call may take any consult, so the status check alone decides.
    const consult = asked(c, () => true);
    if (consult.status !== "waiting") refuse(409, "Este paciente ya no está esperando.");
    // No await stands between the status check and this change, so of two doctors accepting at
    // once the second gets the 409. The room is created only after the checks have passed.
    Object.assign(consult, { status: "accepted", doctor, room_url: newVideoRoom(c.var).room_url });
    return c.json(roomOf(consult));
  });
  api.post("/api/doctor/urgent-consults/:id/finish", (c) => {
    const doctor = accountOf(c, "doctor");
    // A consult gets its doctor on being accepted, so a match here cannot be one that still waits
    // or was never paid.
    asked(c, (consult) => consult.doctor === doctor).status = "finished";
    return c.json({ ok: true });
  });
}

export function urgentRoutes(api: Api) {
  patientRoutes(api);
  doctorRoutes(api);
}

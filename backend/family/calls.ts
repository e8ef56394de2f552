import type { FamilyCall } from "@/family/calls/api";
import type { KioskCallLogEntry } from "@/family/care/api";
import { type Api, type Ask, accountOf, refuse, type Wire } from "../api";
import { demoCallLog, hasDemoKiosk } from "../demo/family";
import { momentOf } from "../demo/when";
import { kept } from "../kept";
import type { Person } from "../people";
import { newVideoRoom } from "../videoRooms";
import { caredFor, looksAfter } from "./care";
import { hasKiosk } from "./kiosks";

interface Call {
  id: number;
  room_url: string;
  status: "ringing" | "active" | "missed" | "declined" | "ended";
  patient: Person;
  caregiver: Person;
  /** The kiosk rings the caregiver. */
  fromKiosk: boolean;
  startedAt: number;
}

/** The tablet that this backend plays answers after this long. */
const ANSWERS_AFTER_MS = 4000;
const RINGS_FOR_MS = 45_000;

/** The telephone calls of a person's kiosk, newest first. */
const callLogOf = kept(
  ({ clock }, person: Person): Wire<KioskCallLogEntry[]> =>
    (hasDemoKiosk(person.id) ? demoCallLog : []).map(({ when, ...call }, place) => ({
      ...call,
      id: place + 1,
      started_at: momentOf(clock, when),
    })),
);

const allCalls = kept((): Call[] => []);

/** The account's calls as they stand now. */
function callsOf(c: Ask): Call[] {
  const account = accountOf(c);
  const calls = allCalls(c.var).filter(({ patient, caregiver }) => [patient, caregiver].includes(account));
  for (const call of calls.filter(({ status }) => status === "ringing")) {
    const rung = c.var.clock.now().getTime() - call.startedAt;
    if (call.fromKiosk && rung > RINGS_FOR_MS) call.status = "missed";
    if (!call.fromKiosk && rung > ANSWERS_AFTER_MS) call.status = "active";
  }
  return calls;
}

const find = (c: Ask) =>
  callsOf(c).find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "Esta llamada no existe.");

const told = ({ id, room_url, status, patient }: Call) =>
  ({ id, room_url, status, patient_name: patient.fullName }) satisfies Wire<FamilyCall>;

const isCalled = (c: Ask, call: Call) => accountOf(c) === (call.fromKiosk ? call.caregiver : call.patient);

export function callRoutes(api: Api) {
  api.get("/api/family/calls/:patient", (c) => c.json(callLogOf(c.var, caredFor(c))));

  // Either side starts a call here: a kiosk, signed in as its person, names one of their caregivers.
  api.post("/api/family/calls/:patient", (c) => {
    const account = accountOf(c);
    const other = c.var.people.byId(c.req.param("patient"));
    const fromKiosk = other !== undefined && !looksAfter(account, other.id) && looksAfter(other, account.id);
    const [patient, caregiver] = fromKiosk ? [account, other] : [caredFor(c), account];
    if (!hasKiosk(c.var, patient)) refuse(409, "Todavía no tiene una tableta conectada.");
    const call: Call = {
      id: c.var.ids.next(),
      room_url: newVideoRoom(c.var).room_url,
      status: "ringing",
      patient,
      caregiver,
      fromKiosk,
      startedAt: c.var.clock.now().getTime(),
    };
    allCalls(c.var).push(call);
    return c.json(told(call), 201);
  });
  api.get("/api/family/incoming-call", (c) => {
    const call = callsOf(c).find((one) => one.status === "ringing" && one.fromKiosk && isCalled(c, one));
    return c.json(call ? told(call) : null);
  });

  api.get("/api/family/calls/item/:id", (c) => c.json(told(find(c))));
  api.post("/api/family/calls/item/:id/answer", (c) => {
    const call = find(c);
    if (call.status !== "ringing" || !isCalled(c, call)) refuse(409, "La llamada ya ha terminado.");
    call.status = "active";
    return c.json(told(call));
  });
  api.post("/api/family/calls/item/:id/end", (c) => {
    const call = find(c);
    if (call.status === "ringing" && isCalled(c, call)) call.status = "declined";
    else if (call.status === "ringing" || call.status === "active") call.status = "ended";
    return c.json(told(call));
  });
}

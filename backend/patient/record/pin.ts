/*
 * Keeps a patient's four-digit PIN and the times of wrong attempts together in the state that
 * pinOf holds. The routes set the PIN and tell whether there is one. checkPin reads the same state
 * and either returns or ends the request with a refusal.
 */
import { type Api, type Ask, bodyOf, patientOf, refuse } from "../../api";
import { MINUTE } from "../../clock";
import { demoPinOf } from "../../demo/profiles";
import { kept } from "../../kept";
import type { Person } from "../../people";
import type { Services } from "../../services";

const MOST_ATTEMPTS = 5;
const LOCK = 15 * MINUTE;

/** Wrong attempts are counted for the patient, so that a second link gives no further ones. */
const pinOf = kept((_services, patient: Person) => ({ pin: demoPinOf(patient.id), wrongAt: [] as string[] }));

export const hasPin = (services: Services, patient: Person) => pinOf(services, patient).pin !== undefined;

/** Refuses the request unless it carries the patient's history PIN. */
export function checkPin(c: Ask, patient: Person) {
  const state = pinOf(c.var, patient);
  if (state.pin === undefined) refuse(403, { code: "no_pin" });
  // The lock runs from the last wrong attempt: once that is over fifteen minutes old, the count
  // starts again.
  if ((state.wrongAt.at(-1) ?? "") < c.var.clock.ago(LOCK)) state.wrongAt = [];
  // This comes before the comparison, so even the right PIN is refused while the lock holds.
  if (state.wrongAt.length >= MOST_ATTEMPTS) refuse(429, "Demasiados intentos.");
  if (c.req.header("X-History-Pin") !== state.pin) {
    state.wrongAt.push(c.var.clock.stamp());
    refuse(401, "Ese PIN no es correcto.");
  }
  state.wrongAt = [];
}

export function pinRoutes(api: Api) {
  api.get("/api/me/history-pin", (c) => c.json({ set: hasPin(c.var, patientOf(c)) }));
  api.put("/api/me/history-pin", async (c) => {
    const patient = patientOf(c);
    const { pin = "" } = await bodyOf(c, { pin: "string" });
    if (!/^\d{4}$/.test(pin)) refuse(422, "El PIN tiene que ser de 4 cifras.");
    // A new PIN also clears the attempts and so lifts a lock.
    Object.assign(pinOf(c.var, patient), { pin, wrongAt: [] });
    return c.json({ ok: true });
  });
}

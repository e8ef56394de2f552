import { personOf } from "@/core/identity";
import { type RecordId, sameId } from "@/core/ids";
import { type BackendAccess, isFinalRefusal, unlessRefused } from "@/core/request";
import { parseStored, readLocal, writeLocal } from "@/core/storage";
import {
  cancelUrgentConsult,
  confirmUrgentPayment,
  pollUrgentConsult,
  requestUrgentConsult,
  type UrgentConsult,
} from "./api";
import { hasEnded } from "./urgentConsult";

/** The id of the consult that was asked for last, until that consult has ended. */
const PENDING_KEY = "telau_urgent_pending";
/** Whose it is, and what others on this device have under way: each person's consult. */
const OWNERS_KEY = "telau_urgent_owners";

interface KeptConsult {
  id: string;
  /** Nothing is paid for it, so there is no payment to confirm. */
  free?: boolean;
  /** The patient has hung up, but the backend may not know. */
  left?: boolean;
}

const keptByPerson = () => parseStored<Record<string, KeptConsult | undefined>>(readLocal(OWNERS_KEY)) ?? {};

export const isSomebodyElses = ({ authHeaders }: BackendAccess, id: string) =>
  Object.entries(keptByPerson()).some(
    ([person, kept]) => kept?.id === id && person !== personOf(authHeaders),
  );

/** This person's consult that may still stand. */
export function keptConsult(access: BackendAccess): KeptConsult | undefined {
  const own = keptByPerson()[personOf(access.authHeaders)];
  if (own) return own;
  // Older versions noted no owner.
  const id = readLocal(PENDING_KEY);
  return id && !isSomebodyElses(access, id) ? { id } : undefined;
}

function write({ authHeaders }: BackendAccess, consult: KeptConsult | undefined) {
  writeLocal(OWNERS_KEY, JSON.stringify({ ...keptByPerson(), [personOf(authHeaders)]: consult }));
}

export function keepConsult(access: BackendAccess, id: RecordId, more?: Omit<KeptConsult, "id">) {
  const before = keptConsult(access);
  writeLocal(PENDING_KEY, String(id));
  write(access, { ...(sameId(before?.id, id) && before), id: String(id), ...more });
}

function forgetConsult(access: BackendAccess, id: RecordId) {
  if (!sameId(keptConsult(access)?.id, id)) return;
  if (readLocal(PENDING_KEY) === String(id)) writeLocal(PENDING_KEY, undefined);
  write(access, undefined);
}

/** What the checkout page says in the address to which it sends the browser back. */
export function checkoutOutcome(search: string) {
  const query = new URLSearchParams(search);
  const id = query.get("consulta") ?? "";
  const payment = query.get("pago");
  return /^[\w-]+$/.test(id) && payment ? { id, cancelled: payment === "cancelado" } : undefined;
}

/** Nothing when the backend knows no such consult. After any other failure it may well be paid and stand. */
const unlessUnknown = <T>(answer: Promise<T>) =>
  answer.catch((error: unknown) => {
    if (!isFinalRefusal(error)) throw error;
  });

export async function followConsult(access: BackendAccess, id: RecordId): Promise<UrgentConsult> {
  const consult = await pollUrgentConsult(access, id);
  if (hasEnded(consult)) forgetConsult(access, id);
  return consult;
}

/** Settles the payment, where there is one, and tells how the consult stands. */
async function confirmPayment(access: BackendAccess, { id, free }: KeptConsult): Promise<UrgentConsult> {
  try {
    const consult = await (free ? pollUrgentConsult : confirmUrgentPayment)(access, id);
    if (hasEnded(consult)) forgetConsult(access, id);
    return consult;
  } catch (error) {
    if (isFinalRefusal(error)) forgetConsult(access, id);
    throw error;
  }
}

/** How this consult stands, if a doctor may still come or has come. */
async function standing(access: BackendAccess, kept: KeptConsult): Promise<UrgentConsult | undefined> {
  const consult = await unlessUnknown(confirmPayment(access, kept));
  const stands = consult && consult.status !== "paying" && !hasEnded(consult);
  return stands ? { id: kept.id, ...consult, checkout_url: undefined } : undefined;
}

/** Goes on with this consult, unless it comes from an old checkout page and a later one stands. */
export async function takeUpConsult(access: BackendAccess, id: string): Promise<UrgentConsult> {
  const kept = keptConsult(access);
  const later = kept && kept.id !== id && !kept.left && (await standing(access, kept));
  if (later) return later;
  keepConsult(access, id);
  return confirmPayment(access, keptConsult(access) ?? { id });
}

/** Until this has succeeded the consult stays noted. `again`: only if the backend still reports it. */
export async function endConsult(access: BackendAccess, id: RecordId, again = false) {
  const consult = again ? await unlessUnknown(pollUrgentConsult(access, id)) : {};
  if (consult && !hasEnded(consult)) await unlessRefused(cancelUrgentConsult(access, id), 404, 410);
  forgetConsult(access, id);
}

/** Nobody pays twice: a consult that may still stand is asked about first. */
export async function askForDoctor(access: BackendAccess, reason: string): Promise<UrgentConsult> {
  const kept = keptConsult(access);
  const earlier = kept && (await standing(access, kept));
  if (earlier && !kept.left) return earlier;
  if (earlier) await endConsult(access, kept!.id);
  const consult = await requestUrgentConsult(access, reason);
  if (consult.id !== undefined && !hasEnded(consult)) {
    keepConsult(access, consult.id, { free: !consult.checkout_url });
  }
  return consult;
}

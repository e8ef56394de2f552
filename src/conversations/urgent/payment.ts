import type { RecordId } from "@/core/ids";
import { type BackendAccess, isRefusal } from "@/core/request";
import { readLocal, writeLocal } from "@/core/storage";
import { confirmUrgentPayment, requestUrgentConsult, type UrgentConsult } from "./api";
import { hasEnded } from "./urgentConsult";

/** Holds the consult that left for the checkout page, until it is known how the payment went. */
const PENDING_KEY = "telau_urgent_pending";

export const pendingConsult = () => readLocal(PENDING_KEY) || undefined;
export const keepPending = (id: RecordId) => writeLocal(PENDING_KEY, String(id));
export const forgetPending = () => writeLocal(PENDING_KEY, undefined);

/** What the checkout page says in the address to which it sends the browser back. */
export function checkoutOutcome(search: string) {
  const query = new URLSearchParams(search);
  const id = query.get("consulta") ?? "";
  const payment = query.get("pago");
  return /^[\w-]+$/.test(id) && payment ? { id, cancelled: payment === "cancelado" } : undefined;
}

/** The backend knows no such payment. After any other failure it may well have been made. */
const isUnknownPayment = (error: unknown) => isRefusal(error) && error.status >= 400 && error.status < 500;

export async function confirmPayment(access: BackendAccess, id: string) {
  try {
    return await confirmUrgentPayment(access, id);
  } catch (error) {
    if (isUnknownPayment(error)) forgetPending();
    throw error;
  }
}

/** Nobody pays twice: a payment whose outcome is not known yet is asked for first. */
export async function askForDoctor(access: BackendAccess, reason: string): Promise<UrgentConsult> {
  const id = pendingConsult();
  if (id) {
    try {
      const earlier = await confirmPayment(access, id);
      if (hasEnded(earlier)) forgetPending();
      else if (earlier.status !== "paying") return { id, ...earlier, checkout_url: undefined };
    } catch (error) {
      if (!isUnknownPayment(error)) throw error;
    }
  }
  return requestUrgentConsult(access, reason);
}

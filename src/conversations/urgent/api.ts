/*
 * The requests behind urgent consults, for both sides. A patient asks for a price, requests a
 * consult, confirms the payment, polls and may cancel; a doctor goes on call, loads the queue,
 * accepts and finishes. Requests that tell a patient how a consult stands share one check against
 * empty answers. Nothing is stored here: payment.ts keeps the ids.
 */
import type { RecordId } from "@/core/ids";
import {
  type BackendAccess,
  listOf,
  RequestError,
  type RequestOptions,
  request,
  requestJson,
} from "@/core/request";

export interface UrgentConsult {
  id?: RecordId;
  /** "paying", "waiting", "accepted"; then "expired", "no_doctors", "cancelled" or "finished". */
  status?: string;
  /**
   * An "accepted" consult is shown as a call only once this holds an address that secureAddress
   * accepts.
   */
  room_url?: string;
  doctor_name?: string;
  /** Until the search for a doctor gives up. */
  seconds_left?: number;
  refunded?: boolean;
  /** Where to pay first. */
  checkout_url?: string;
}

/**
 * Input of priceText, which writes a price only when paid is true, an amount is there and the
 * currency has three letters.
 */
export interface UrgentPrice {
  available?: boolean;
  paid?: boolean;
  currency?: string;
  /**
   * In hundredths: 2550 with "eur" is written as 25.50.
   */
  amount_cents?: number;
}

export interface UrgentQueueEntry {
  id: RecordId;
  patient_name?: string;
  patient_age?: number;
  reason?: string;
  waiting_seconds?: number;
}

export interface AcceptedConsult {
  id?: RecordId;
  room_url?: string;
  patient_name?: string;
}

export interface UrgentQueue {
  waiting: UrgentQueueEntry[];
  /** What this doctor has accepted and not yet finished. */
  current?: AcceptedConsult;
}

/**
 * The method and the id for the requests that act on one consult and send no body.
 */
const post = (id: RecordId) => ({ method: "POST", params: { id } }) as const;

/**
 * The sign-in headers are emptied for this request, so the price is asked for without telling who
 * asks.
 */
export const getUrgentPrice = (access: BackendAccess) =>
  requestJson<UrgentPrice>({ ...access, authHeaders: {} }, "/api/urgent-consults/price");

/** An empty answer is a failure: the patient would be left before a spinner. */
async function askAboutConsult(access: BackendAccess, path: string, options: RequestOptions) {
  const consult = await requestJson<UrgentConsult | undefined>(access, path, options);
  // The request itself succeeded, hence the 200, but callers get an error to handle instead of an
  // undefined consult.
  if (!consult) throw new RequestError(200);
  return consult;
}

/**
 * A reason of nothing but spaces is sent as null. When the answer has a checkout_url, the consult
 * has to be paid there first; without one askForDoctor notes it as free.
 */
export const requestUrgentConsult = (access: BackendAccess, reason: string) =>
  askAboutConsult(access, "/api/urgent-consults/checkout", {
    method: "POST",
    json: { reason: reason.trim() || null },
  });

/**
 * Answers with the consult as it stands after the payment, so no separate poll is needed.
 */
export const confirmUrgentPayment = (access: BackendAccess, id: RecordId) =>
  askAboutConsult(access, "/api/urgent-consults/:id/paid", post(id));

export const pollUrgentConsult = (access: BackendAccess, id: RecordId) =>
  askAboutConsult(access, "/api/urgent-consults/:id", { params: { id } });

/**
 * The answer's content isn't used. endConsult waits for this before it forgets the id, so that a
 * failed cancelling can be tried again.
 */
export const cancelUrgentConsult = (access: BackendAccess, id: RecordId) =>
  request(access, "/api/urgent-consults/:id/cancel", post(id));

/**
 * An answer without on_call counts as off duty.
 */
export async function getOnCall(access: BackendAccess) {
  return Boolean((await requestJson<{ on_call?: unknown }>(access, "/api/doctor/on-call")).on_call);
}

/**
 * Gives back what the backend now reports, which may differ from what was asked for.
 */
export async function toggleOnCall(access: BackendAccess, on_call: boolean) {
  const options = { method: "PUT", json: { on_call } } as const;
  return Boolean((await requestJson<{ on_call?: unknown }>(access, "/api/doctor/on-call", options)).on_call);
}

/**
 * The waiting list goes through listOf because the answer may lack it; current stays undefined
 * when no accepted consult is open.
 */
export async function loadUrgentQueue(access: BackendAccess): Promise<UrgentQueue> {
  const { waiting, current } = await requestJson<Partial<UrgentQueue>>(access, "/api/doctor/urgent-consults");
  return { waiting: listOf(waiting), current };
}

/**
 * The id is put in last, so the result carries the one that was accepted even when the answer
 * names none or writes it differently.
 */
export async function acceptUrgentConsult(access: BackendAccess, id: RecordId): Promise<AcceptedConsult> {
  const room = await requestJson<AcceptedConsult>(access, "/api/doctor/urgent-consults/:id/accept", post(id));
  return { ...room, id };
}

export const finishUrgentConsult = (access: BackendAccess, id: RecordId) =>
  request(access, "/api/doctor/urgent-consults/:id/finish", post(id));

import { secureAddress } from "@/core/addresses";
import type { RecordId } from "@/core/ids";
import type { UrgentConsult, UrgentPrice } from "./api";

export interface UrgentState {
  phase: "idle" | "sending" | "confirming" | "waiting" | "accepted" | "unavailable" | "error";
  consult?: UrgentConsult;
  /** The consult that is under way: it is polled for as long as it stands here. */
  running?: RecordId;
}

export const IDLE: UrgentState = { phase: "idle" };

const foundNobody = ({ status }: UrgentConsult) => status === "expired" || status === "no_doctors";
export const wasClosed = ({ status }: UrgentConsult) => status === "cancelled" || status === "finished";
export const hasEnded = (consult: UrgentConsult) => foundNobody(consult) || wasClosed(consult);

/** The screen's state after the backend has told how the consult stands. */
export function applyUrgentConsult(state: UrgentState, consult: UrgentConsult): UrgentState {
  if (wasClosed(consult)) return IDLE;
  if (foundNobody(consult)) return { phase: "unavailable", consult };

  const running = state.running ?? consult.id;
  if (consult.status === "waiting") return { phase: "waiting", consult, running };
  if (consult.status === "paying") return { phase: "confirming", consult, running };
  if (consult.status === "accepted" && secureAddress(consult.room_url)) {
    return { phase: "accepted", consult, running };
  }
  // Nothing that can be shown yet. A running call keeps its room, and a new consult can be cancelled.
  return state.running === undefined ? { phase: "waiting", consult, running } : state;
}

export const minutesLeft = (consult: UrgentConsult | undefined) =>
  Math.max(1, Math.ceil((consult?.seconds_left ?? 0) / 60));

/** As the device writes money, like the checkout page that follows. Nothing for a free consult. */
export function priceText({ paid, amount_cents, currency }: UrgentPrice = {}): string | undefined {
  if (!paid || amount_cents === undefined || !/^[a-z]{3}$/i.test(currency ?? "")) return undefined;
  return (amount_cents / 100).toLocaleString(undefined, {
    style: "currency",
    currency: currency!.toUpperCase(),
  });
}

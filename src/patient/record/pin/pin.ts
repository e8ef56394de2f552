import type { RequestError } from "@/core/request";
import { latinDigits } from "@/core/text";

/** A PIN is a text: its leading zeros count. */
export const typedPin = (text: string) => latinDigits(text).replace(/\D/g, "").slice(0, 4);
export const isPin = (text: string) => /^\d{4}$/.test(text);

/** Why the record did not open. Only a refusal of the PIN itself may read as a wrong one. */
export function gateFailureOf({ status, body }: RequestError) {
  if ((body as { detail?: { code?: unknown } } | undefined)?.detail?.code === "no_pin") return "hp_no_pin";
  if (status === 429) return "hp_locked";
  return status >= 300 && status < 500 ? "hp_bad" : "hp_error";
}

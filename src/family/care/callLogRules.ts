import { Ban, type LucideIcon, PhoneIncoming, PhoneMissed, PhoneOutgoing } from "lucide-react";
import type { TextKey, Translate } from "@/i18n/lookup";
import type { Tone } from "@/ui/display/tone";
import type { KioskCallLogEntry } from "./api";

export function callLogKind(call: KioskCallLogEntry): { icon: LucideIcon; tone: Tone; label: TextKey } {
  if (call.blocked) return { icon: Ban, tone: "danger", label: "fcalls_blocked" };
  if (call.direction === "out") return { icon: PhoneOutgoing, tone: "neutral", label: "fcalls_out" };
  if (call.answered) return { icon: PhoneIncoming, tone: "success", label: "fcalls_in" };
  return { icon: PhoneMissed, tone: "warning", label: "fcalls_missed" };
}

const callDurationText = (seconds: number, t: Translate) =>
  seconds >= 60 ? t("fcalls_min", { n: Math.round(seconds / 60) }) : t("fcalls_sec", { n: seconds });

/** What stands under the caller's name. */
export function callDetails(call: KioskCallLogEntry, t: Translate): string[] {
  const { name, number, answered, duration_s = 0 } = call;
  const details = [t(callLogKind(call).label)];
  if (name && number) details.push(number);
  if (answered && duration_s > 0) details.push(callDurationText(duration_s, t));
  return details;
}

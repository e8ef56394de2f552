import {
  BatteryCharging,
  BatteryFull,
  BatteryLow,
  type LucideIcon,
  MapPin,
  MessageCircleHeart,
  Siren,
  Smartphone,
  Wifi,
  WifiOff,
} from "lucide-react";
import type { TextKey, Translate } from "@/i18n/lookup";
import type { Tone } from "@/ui/display/tone";
import type { FamilyPanelEntry } from "./api";

interface Chip {
  tone: Tone;
  icon?: LucideIcon;
  text: string;
  /** Good news, which holds only while it is new. */
  passing?: boolean;
}

/** One thing about a person in a few words; nothing where it doesn't apply. */
export type ChipRule = (person: FamilyPanelEntry, t: Translate) => Chip | undefined;

export const shownName = (person: FamilyPanelEntry, t: Translate) => person.name || t("caregiver_patient");

const statusOf = (person: FamilyPanelEntry) => (person.has_kiosk && person.kiosk_status) || {};

export const zoneChip: ChipRule = ({ outside_zone }, t) =>
  outside_zone ? { tone: "danger", icon: MapPin, text: t("loc_outside_chip") } : undefined;

const CHECKIN_ANSWERS = new Map<unknown, [Tone, TextKey]>([
  ["good", ["success", "fcare_checkin_good"]],
  ["regular", ["warning", "fcare_checkin_regular"]],
  ["help", ["danger", "fcare_checkin_help"]],
]);

export const checkinChip: ChipRule = ({ daily_checkin, has_kiosk, checkin_answer }, t) => {
  if (!daily_checkin || !has_kiosk) return undefined;
  const [tone, answer] = CHECKIN_ANSWERS.get(checkin_answer) ?? ["neutral", "fcare_checkin_none"];
  const text = `${t("fcare_checkin_today")}: ${t(answer)}`;
  return { tone, icon: MessageCircleHeart, text, passing: tone === "success" };
};

export const alertsChip: ChipRule = ({ alerts_24h: n = 0 }, t) =>
  n > 0
    ? { tone: "danger", icon: Siren, text: t(n === 1 ? "fcare_alerts_one" : "fcare_alerts", { n }) }
    : undefined;

export const kioskChip: ChipRule = ({ has_kiosk, kiosk_online }, t) => {
  if (!has_kiosk) return { tone: "neutral", icon: Smartphone, text: t("fcare_no_kiosk") };
  if (kiosk_online) return { tone: "success", icon: Wifi, text: t("fcare_online"), passing: true };
  return { tone: "warning", icon: WifiOff, text: t("fcare_offline") };
};

export const batteryChip: ChipRule = (person, t) => {
  const { battery: n, charging } = statusOf(person);
  if (n === undefined) return undefined;
  if (charging) {
    return {
      tone: "success",
      icon: BatteryCharging,
      text: t("kstat_battery_charging", { n }),
      passing: true,
    };
  }
  const text = t("kstat_battery", { n });
  return n <= 20
    ? { tone: "danger", icon: BatteryLow, text }
    : { tone: "neutral", icon: BatteryFull, text, passing: true };
};

export const versionChip: ChipRule = (person, t) => {
  const { version } = statusOf(person);
  return version ? { tone: "neutral", text: t("kstat_version", { v: version }) } : undefined;
};

const WARNINGS = [
  ["home", "kstat_no_home"],
  ["dialer", "kstat_no_dialer"],
  ["sms", "kstat_no_sms"],
] as const;

/** What the kiosk app has said it can't do. What it has not said warns of nothing. */
export const kioskWarnings = (person: FamilyPanelEntry): TextKey[] =>
  WARNINGS.filter(([field]) => statusOf(person)[field] === false).map(([, warning]) => warning);

export function routineHint(person: FamilyPanelEntry, t: Translate): string | undefined {
  if (!person.has_kiosk || person.routine_alert === false) return undefined;
  if (person.morning_check) return t("fcare_routine_fixed");
  return person.usual_start
    ? t("fcare_routine_usual", { time: person.usual_start })
    : t("fcare_routine_learning");
}

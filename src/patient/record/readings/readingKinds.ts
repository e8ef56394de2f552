import { Droplet, HeartPulse, type LucideIcon, Weight } from "lucide-react";
import { isSameDay } from "@/core/calendar";
import { CLOCK_TIME, formatDocDate, SHORT_DAY } from "@/core/dates";
import { typedNumber } from "@/core/text";
import type { TextKey } from "@/i18n/lookup";
import type { Tone } from "@/ui/display/tone";
import type { Measured } from "./api";

export interface ReadingKind {
  kind: string;
  title: TextKey;
  unit: string;
  icon: LucideIcon;
  tone: Tone;
  keyboard: "numeric" | "decimal";
  /** A field without a label is named by the unit. */
  fields: { label?: TextKey; example: string }[];
}

export const READING_KINDS: readonly ReadingKind[] = [
  {
    kind: "blood_pressure",
    title: "health_bp",
    unit: "mmHg",
    icon: HeartPulse,
    tone: "brand",
    keyboard: "numeric",
    fields: [
      { label: "health_bp_high", example: "130" },
      { label: "health_bp_low", example: "85" },
    ],
  },
  {
    kind: "glucose",
    title: "health_glucose",
    unit: "mg/dL",
    icon: Droplet,
    tone: "danger",
    keyboard: "decimal",
    fields: [{ example: "110" }],
  },
  {
    kind: "weight",
    title: "health_weight",
    unit: "kg",
    icon: Weight,
    tone: "success",
    keyboard: "decimal",
    fields: [{ example: "72,5" }],
  },
];

const UNIT = /\s*\p{L}[\p{L}/]*\.?\s*$/u;

/** What was typed as a reading, with or without its unit; nothing while a number is missing. */
export function measuredOf({ kind, fields }: ReadingKind, texts: readonly string[]): Measured | undefined {
  const values = fields.map((_field, place) => Number(typedNumber((texts[place] ?? "").replace(UNIT, ""))));
  return values.every(Number.isFinite) ? { kind, value1: values[0]!, value2: values[1] ?? null } : undefined;
}

/** The time alone for today, with the day for any other. */
export function formatReadingTime(
  instant: string | null | undefined,
  locale: string,
  now = new Date(),
): string {
  const time = formatDocDate(instant, locale, CLOCK_TIME);
  if (!instant || !time || isSameDay(new Date(instant), now)) return time;
  return `${formatDocDate(instant, locale, SHORT_DAY)} · ${time}`;
}

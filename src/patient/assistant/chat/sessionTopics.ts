import {
  Activity,
  Bone,
  Brain,
  CalendarDays,
  ClipboardList,
  Droplet,
  FileText,
  type LucideIcon,
  MessageCircleHeart,
  Pill,
  ScanLine,
} from "lucide-react";
import type { Hue } from "@/ui/display/hue";

/** What a conversation or a suggestion is about, in a picture. */
interface Topic {
  icon: LucideIcon;
  hue: Hue;
}

export const RESULT_ICON = ClipboardList;
export const SYMPTOM_ICON = Activity;
export const DOCUMENT_ICON = FileText;
export const TREATMENT_ICON = Pill;

/** The first that fits decides: "dolor de espalda" is about the back, not about pain. */
const SESSION_TOPIC_ICONS: readonly [words: RegExp, icon: LucideIcon, hue: Hue][] = [
  [/cabeza|migra|headache|t[êe]te|brain|cerebr|neuro/i, Brain, "violet"],
  [/sangre|blood|sang|anal[ií]tic|hemogram|colesterol|glucos/i, Droplet, "emerald"],
  [/espalda|back pain|\bdos\b|lumbar|hueso|bone|rodilla|knee|articula/i, Bone, "amber"],
  [/\btac\b|resonancia|radiograf|rayos|\bscan|ecograf|\birm\b|\bmri\b|x-ray/i, ScanLine, "rose"],
  [/informe|report|rapport|documento|document/i, DOCUMENT_ICON, "blue"],
  [
    /medicament|medicaci|medication|pastilla|\bpill|tratamiento|treatment|traitement|dosis|dose/i,
    TREATMENT_ICON,
    "sky",
  ],
  [/\bcita|appointment|rendez-vous/i, CalendarDays, "violet"],
  [/resultado|result|r[ée]sultat|an[aá]lisis|analys|prueba/i, RESULT_ICON, "emerald"],
  [/s[ií]ntoma|symptom|sympt[ôo]me|dolor|pain|douleur|fiebre|fever|\btos\b|cough/i, SYMPTOM_ICON, "purple"],
];

export function topicOf(words: string): Topic {
  const found = SESSION_TOPIC_ICONS.find(([pattern]) => pattern.test(words));
  return found ? { icon: found[1], hue: found[2] } : { icon: MessageCircleHeart, hue: "blue" };
}

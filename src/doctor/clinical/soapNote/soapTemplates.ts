import { Apple, Baby, HandHeart, HeartPulse, type LucideIcon, Stethoscope } from "lucide-react";
import type { TextKey, Translate } from "@/i18n/lookup";

export type SoapTemplateId = "general" | "cardiology" | "pediatrics" | "geriatrics" | "digestive";

interface SoapTemplate {
  id: SoapTemplateId;
  name: TextKey;
  description: TextKey;
  icon: LucideIcon;
}

export const SoapTemplates: readonly SoapTemplate[] = [
  { id: "general", name: "scribe_tpl_general", description: "scribe_tpl_general_desc", icon: Stethoscope },
  {
    id: "cardiology",
    name: "scribe_tpl_cardiology",
    description: "scribe_tpl_cardiology_desc",
    icon: HeartPulse,
  },
  { id: "pediatrics", name: "scribe_tpl_pediatrics", description: "scribe_tpl_pediatrics_desc", icon: Baby },
  {
    id: "geriatrics",
    name: "scribe_tpl_geriatrics",
    description: "scribe_tpl_geriatrics_desc",
    icon: HandHeart,
  },
  { id: "digestive", name: "scribe_tpl_digestive", description: "scribe_tpl_digestive_desc", icon: Apple },
];

export function templateDisplayName(t: Translate, id: string, fallback = ""): string {
  const template = SoapTemplates.find((template) => template.id === id);
  return template ? t(template.name) : fallback;
}

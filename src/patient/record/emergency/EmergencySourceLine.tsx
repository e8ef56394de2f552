import { useI18n } from "@/i18n/useI18n";
import type { PublicEmergencyRecord } from "../passport/api";
import { sourcesText } from "./emergencyRecord";

interface EmergencySourceLineProps extends Pick<PublicEmergencyRecord, "citations"> {
  items: string[];
}

/** Tells a rescuer what of a list stands in a document, and what is only the patient's word. */
export function EmergencySourceLine({ items, citations }: EmergencySourceLineProps) {
  const { t, locale } = useI18n();
  const text = sourcesText(items, citations, t, locale);
  return text && <p className="text-xs text-muted">{text}</p>;
}

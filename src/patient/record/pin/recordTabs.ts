import { splitItems } from "@/health/freeText";
import type { PatientProfile } from "@/health/patientProfile";
import { unplannedOf } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import type { FullHealthRecord } from "../overview/api";
import { isLabDocument } from "../overview/reports";
import { listsOfRecord, type SectionId } from "../overview/sections";

type Profile = Partial<PatientProfile>;

/** What the record says holds; where it says nothing, what the page knew stays. */
export const mergedProfile = (known: Profile, { profile }: FullHealthRecord): Profile => ({
  ...known,
  ...Object.fromEntries(Object.entries(profile ?? {}).filter(([, value]) => value)),
});

const healthListItems = (text?: string) => splitItems(text, { without: ["ninguna", "no registradas"] });

export function recordTabsOf(
  record: FullHealthRecord,
  profile: Profile,
): { id: SectionId; label: TextKey; count: number }[] {
  const { documents, medications, readings, appointments } = listsOfRecord(record);
  const analyses = documents.filter(isLabDocument).length;
  return [
    {
      id: "sh-conditions",
      label: "ht_conditions",
      count: healthListItems(profile.chronic_conditions).length,
    },
    { id: "sh-docs", label: "ht_reports", count: documents.length - analyses },
    { id: "sh-analyses", label: "ht_analyses", count: analyses },
    {
      id: "sh-meds",
      label: "ht_meds",
      count: medications.length + unplannedOf(profile, medications).length,
    },
    { id: "sh-allergies", label: "ht_allergies", count: healthListItems(profile.allergies).length },
    { id: "sh-controls", label: "ht_controls", count: readings.length },
    { id: "sh-appts", label: "ht_appts", count: appointments.length },
  ];
}

import { itemsOf } from "@/health/documents";
import { type FullHealthRecord, type HealthSummary, medicationsIn } from "./api";

/** They are the ids of the page's elements too: other screens scroll to them. */
export type SectionId =
  | "sh-summary"
  | "sh-conditions"
  | "sh-docs"
  | "sh-allergies"
  | "sh-meds"
  | "sh-analyses"
  | "sh-controls"
  | "sh-appts";

export const listsOfRecord = (record: FullHealthRecord) => ({
  documents: itemsOf(record.documents),
  medications: itemsOf(medicationsIn(record.medications)),
  readings: itemsOf(record.readings),
  appointments: itemsOf(record.appointments),
});

/** A summary that says nothing is none. */
export const summaryThatCounts = (summary: HealthSummary | undefined) =>
  itemsOf(summary?.apartados).length + itemsOf(summary?.enfermedades).length > 0 ? summary : undefined;

import type { RecordId } from "@/core/ids";
import type { HealthReading } from "@/health/readings";

export type DoseState = "taken" | "partial" | "missed" | "pending" | "none";

/** Of the doses of the last 7 days. Without medication there is no `pct`. */
interface Adherence {
  pct?: number;
  taken?: number;
  expected?: number;
}

export interface FollowedMedication {
  id: RecordId;
  name: string;
  dosage?: string;
  time?: string;
  /** So many a day. */
  doses?: number;
  /** By date, such as "2026-03-09". */
  days?: Record<string, DoseState | undefined>;
  counts?: Record<string, number | undefined>;
}

export interface FollowedPatient {
  name?: string;
  chronic_conditions?: string;
  adherence?: Adherence;
  /** By the kind of reading. */
  latest?: Record<string, Pick<HealthReading, "display"> | undefined>;
}

/** A row of the doctor's list. */
export interface FollowUpSummary extends FollowedPatient {
  patient_id: RecordId;
  readings_7d?: number;
  last_reading_at?: string;
}

/** What a patient shares with a doctor, or through a link. */
export interface FollowUpRecord extends FollowedPatient {
  /** Newest first. */
  readings?: HealthReading[];
  /** `dates` are the days of the period, oldest first. */
  medications?: { dates?: string[]; items?: FollowedMedication[] };
  /** Only behind a link. */
  expires_at?: string;
}

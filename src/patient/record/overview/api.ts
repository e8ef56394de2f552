/*
 * Fetches the parts of a health record and describes their shapes. Medicines and readings may
 * arrive as a bare list or inside an object under one of two names; the functions here unpack
 * them, so that callers deal with one list. `FullHealthRecord` holds the same parts in one piece,
 * with the medicines still packed as they came.
 */
import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, requestJson, requestList } from "@/core/request";
import type { PatientDocument } from "@/health/documents";
import type { Medication } from "@/health/medications";
import type { PatientProfile } from "@/health/patientProfile";
import type { HealthReading } from "@/health/readings";

/** A document that the summary cites as "[n]". */
interface SummarySource {
  n: number;
  id?: PatientDocument["id"];
  title?: string;
  file?: string;
  date?: string;
}

/** What all the reports of a patient say. Its texts hold the marks of their sources. */
export interface HealthSummary {
  apartados?: { titulo?: string; texto?: string }[];
  /** A note on each condition, named as in the profile. */
  enfermedades?: { nombre?: string; texto?: string }[];
  sources?: SummarySource[];
}

export interface RecordAppointment {
  id: RecordId;
  starts_at?: string;
  scheduled_at?: string;
  /**
   * Either the name itself or an object around it, so a reader has to check which one it got.
   */
  doctor?: string | { full_name?: string };
  specialty?: string;
  video?: boolean;
  place?: string;
  address?: string;
}

type Medications = Medication[] | { reminders?: Medication[]; medications?: Medication[] };
type Readings = HealthReading[] | { items?: HealthReading[]; readings?: HealthReading[] };

/** All that the history PIN opens. */
export interface FullHealthRecord {
  profile?: Partial<PatientProfile>;
  documents?: PatientDocument[];
  medications?: Medications;
  /**
   * A bare list here, unlike the answer to the request for readings, which may wrap it.
   */
  readings?: HealthReading[];
  appointments?: RecordAppointment[];
  summary?: HealthSummary;
}

/**
 * Unpacks without asking the backend, so it also fits the medicines of a `FullHealthRecord`. An
 * empty `reminders` still wins, because `??` moves on only from null or undefined: with no
 * reminders and one entry in `medications` the result is empty. With neither it is undefined.
 */
export const medicationsIn = (answer: Medications | undefined) =>
  Array.isArray(answer) ? answer : (answer?.reminders ?? answer?.medications);

export const listMedications = async (access: BackendAccess) =>
  listOf(medicationsIn(await requestJson<Medications>(access, "/api/medications")));

/**
 * Of the two names `items` goes first, and `readings` counts only when it is missing.
 */
export async function listReadingsOfYear(access: BackendAccess) {
  const answer = await requestJson<Readings>(access, "/api/health/readings", { query: { days: 365 } });
  return Array.isArray(answer) ? answer : listOf(answer.items ?? answer.readings);
}

export const listAppointments = (access: BackendAccess) =>
  requestList<RecordAppointment>(access, "/api/me/appointments/all");

/**
 * The answer may be undefined, so a caller has to manage without a summary.
 */
export const getHealthSummary = (access: BackendAccess, lang: string) =>
  requestJson<HealthSummary | undefined>(access, "/api/me/health-summary", {
    query: { lang },
    unhurried: true,
  });

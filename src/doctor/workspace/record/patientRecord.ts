import type { RecordId } from "@/core/ids";
import { itemTexts, type WrittenItem } from "@/health/documents";
import type { Medication } from "@/health/medications";
import type { HealthReadings } from "@/health/readings";
import type { DoctorPatient } from "../api";

export interface RecordProfile {
  full_name?: string;
  date_of_birth?: string;
  gender?: string;
  blood_type?: string;
  /** In centimetres, as text or as a number. */
  height?: string | number;
  weight?: string | number;
  allergies?: string;
  chronic_conditions?: string;
  current_medications?: string;
  emergency_contact?: string;
}

export interface RecordedMedication extends Partial<Medication> {
  id: RecordId;
  is_active?: boolean;
}

/** A document as the patient's doctors read it. */
export interface ClinicalDocument {
  id: RecordId;
  original_filename: string;
  document_type?: string;
  uploaded_at?: string;
  download_url?: string;
  parsed_insights?: {
    anomalias?: WrittenItem[];
    hallazgos?: WrittenItem[];
    diagnosticos?: WrittenItem[];
    resumen?: string;
  };
}

export interface ReferralSpecialist {
  id: RecordId;
  full_name?: string;
  photo_url?: string;
  specialty?: string;
  city?: string;
}

export interface SmartReferral {
  matched?: boolean;
  recommended_specialty?: string;
  reason?: string;
  matched_keywords?: string[];
  available_specialists?: ReferralSpecialist[];
}

export interface PatientRecord {
  profile: RecordProfile;
  medications: RecordedMedication[];
  documents: ClinicalDocument[];
  /** The backend refused the list of documents, so nobody knows whether there are any. */
  documentsUnknown?: boolean;
  smart_referral?: SmartReferral;
  health_readings?: HealthReadings;
}

/** All that is known of a patient whose record could not be loaded: what the list says. */
export function fallbackPatientRecord(patient: DoctorPatient): PatientRecord {
  return {
    profile: {
      full_name: patient.full_name || String(patient.user_id),
      date_of_birth: patient.date_of_birth ?? "",
      gender: patient.gender ?? "",
      blood_type: "N/A",
    },
    medications: [],
    documents: [],
  };
}

/** What lies outside of the document's own reference range. */
export function findingsOf({ parsed_insights }: ClinicalDocument): string[] {
  const { anomalias, hallazgos } = parsed_insights ?? {};
  return itemTexts(anomalias?.length ? anomalias : hallazgos);
}

/** "172 cm / --": an empty or zero value counts as missing. */
export function measuresOf({ height, weight }: RecordProfile): string {
  const measure = (value: string | number | undefined, unit: string) =>
    value && Number(value) !== 0 ? `${value} ${unit}` : "--";
  return `${measure(height, "cm")} / ${measure(weight, "kg")}`;
}

/** The first part of a long id, which is enough to tell patients apart by telephone. */
export function shortId(id: RecordId): string | undefined {
  return /^([\da-f]{8})-[\da-f]{4}-/i.exec(String(id))?.[1]?.toUpperCase();
}

import { type BackendAccess, listOf, requestFile, requestJson } from "@/core/request";

/** Who the notes are about and what was measured; what is not known is left out. */
export interface PatientContext {
  patient_name?: string;
  patient_age?: number;
  patient_gender?: string;
  vital_signs: { bp?: string; hr?: string; temp?: string; spo2?: string };
}

interface SoapRequest extends Partial<PatientContext> {
  /** The notes as they were typed or dictated. */
  consultation_text: string;
  template_id: string;
  language: string;
}

interface IcdCode {
  code?: string;
  description?: string;
}

export interface SoapNoteResult {
  soap_note: { subjective?: string; objective?: string; assessment?: string; plan?: string };
  suggested_icd10?: IcdCode[];
  /** The template that the backend has applied. */
  template_name?: string;
  patient_clear_sheet?: PatientClearSheet;
}

/** The same visit in the patient's words. */
export interface PatientClearSheet {
  simple_diagnosis?: string;
  medication_schedule?: { medication?: string; dose?: string; timing?: string; purpose?: string }[];
  red_flags?: string[];
  lifestyle_recommendations?: string[];
  next_followup?: string;
}

/** As it travels: a suggested code may be one text. */
export interface SoapAnswer extends Omit<SoapNoteResult, "suggested_icd10"> {
  suggested_icd10?: (IcdCode | string)[];
}

export async function generateSoap(
  access: BackendAccess,
  consultation: SoapRequest,
): Promise<SoapNoteResult> {
  const answer = await requestJson<SoapAnswer | undefined>(access, "/api/scribe/generate_soap", {
    method: "POST",
    json: consultation,
  });
  if (!answer?.soap_note) throw new Error("The answer holds no note");
  const codes = listOf(answer.suggested_icd10).filter(Boolean);
  return { ...answer, suggested_icd10: codes.map((code) => (typeof code === "string" ? { code } : code)) };
}

/** Answers the prescription as a PDF file. */
export const generatePrescription = (
  access: BackendAccess,
  prescription: { patient_name: string; plan_text: string; date: string },
) => requestFile(access, "/api/scribe/generate_prescription", { method: "POST", json: prescription });

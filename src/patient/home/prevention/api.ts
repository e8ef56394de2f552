import type { RecordId } from "@/core/ids";
import { type BackendAccess, listOf, requestJson } from "@/core/request";

export interface PreventiveItem {
  id: number | string;
  title: string;
  description: string;
  /** "al_dia", "pendiente", or anything else for a recommendation. */
  status: string;
  /** The colour, which does not follow from the status. */
  status_badge: string;
  recommended_frequency: string;
  target_age_group?: string;
}

export interface PreventiveCalendarData {
  patient_gender: string;
  patient_age: number;
  screenings?: PreventiveItem[];
  vaccines?: PreventiveItem[];
  general_recommendations?: string[];
}

/** Of a doctor's patient; without one, of the person whom the headers name. */
export async function loadPreventiveCalendar(
  access: BackendAccess,
  locale: string,
  patientId?: RecordId,
): Promise<PreventiveCalendarData> {
  const query = { lang: locale, patient_id: patientId };
  const calendar = await requestJson<PreventiveCalendarData>(access, "/api/surveillance/calendar", { query });
  return {
    ...calendar,
    screenings: listOf(calendar.screenings),
    vaccines: listOf(calendar.vaccines),
    general_recommendations: listOf(calendar.general_recommendations),
  };
}

/** What a colonoscopy and its pathology report have found. */
export interface DigestiveSurveillanceRequest {
  num_adenomas: number;
  max_size_mm: number;
  exam_date: string;
  has_high_grade_dysplasia: boolean;
  has_serrated_ge_10mm: boolean;
  piecemeal_resection_ge_20mm: boolean;
}

export interface DigestiveSurveillanceResult {
  guideline_source: string;
  risk_tier: string;
  /** "green", "orange", or anything else for the highest risk. */
  risk_badge: string;
  interval_text: string;
  next_recommended_date?: string;
  clinical_justification: string;
  action_plan?: string[];
  warning_signs?: string[];
}

export const evaluateDigestiveSurveillance = (
  access: BackendAccess,
  locale: string,
  findings: DigestiveSurveillanceRequest,
) =>
  requestJson<DigestiveSurveillanceResult>(access, "/api/surveillance/digestive/evaluate", {
    method: "POST",
    query: { lang: locale },
    json: { ...findings, histology_type: "tubular" },
  });

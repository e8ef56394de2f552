import type { RecordId } from "@/core/ids";
import { type BackendAccess, RequestError, requestJson } from "@/core/request";

export type Gender = "male" | "female";
type Figure = number | string;

/** What the patient's record knows. */
export interface AutoFill {
  age?: Figure;
  gender?: string;
  systolic_bp?: Figure;
  is_smoker?: boolean;
  total_cholesterol?: Figure;
  hdl_cholesterol?: Figure;
  current_ldl?: Figure;
  creatinine?: Figure;
  /** Where the values come from. */
  data_sources?: string[];
}

/** Pressure in mmHg, cholesterol in mg/dL. */
export interface RiskFactors {
  age: number;
  gender: Gender;
  systolic_bp: number;
  is_smoker: boolean;
  total_cholesterol: number;
  hdl_cholesterol: number;
  region: "moderate";
}

export interface CardioRisk {
  risk_percentage?: number;
  risk_category?: string;
  risk_category_label?: string;
  risk_badge?: string;
  /** The variant for people of 70 and older was used. */
  is_score2_op?: boolean;
  interpretation?: string;
  clinical_guidance?: string[];
}

interface LdlQuestion {
  current_ldl: number;
  risk_category?: string;
  has_prior_ascvd: boolean;
}

export interface LdlGap {
  at_target?: boolean;
  current_ldl?: number;
  target_ldl?: number;
  ldl_gap?: number;
  reduction_pct_needed?: number;
  suggested_intensity?: string;
  clinical_strategy?: string;
  educational_note?: string;
}

export interface KidneyValues {
  creatinine: number;
  age: number;
  gender: Gender;
}

export interface Filtration {
  egfr?: number;
  stage?: string;
  stage_label?: string;
  badge_color?: string;
  clinical_interpretation?: string;
  follow_up_recommendation?: string;
}

export interface Mobility {
  tug_seconds: number | null;
  barthel_score: number;
  history_of_falls: boolean;
}

export interface FallRisk {
  overall_fall_risk?: string;
  risk_badge?: string;
  barthel_dependency?: string;
  tug_interpretation?: string;
  suggested_actions?: string[];
}

export const loadAutoFill = (access: BackendAccess, lang: string, patient_id?: RecordId) =>
  requestJson<AutoFill | undefined>(access, "/api/calculators/auto_fill", { query: { lang, patient_id } });

const calculation =
  <Values, Result>(path: string) =>
  async (access: BackendAccess, lang: string, json: Values) => {
    const result = await requestJson<Result | undefined>(access, path, {
      method: "POST",
      query: { lang },
      json,
    });
    if (!result) throw new RequestError(200);
    return result;
  };

export const calculateCardioRisk = calculation<RiskFactors, CardioRisk>("/api/calculators/score2");
export const calculateLdlGap = calculation<LdlQuestion, LdlGap>("/api/calculators/ldl_gap");
export const calculateEgfr = calculation<KidneyValues, Filtration>("/api/calculators/ckd_epi");
export const assessFallRisk = calculation<Mobility, FallRisk>("/api/calculators/fragility_tug");

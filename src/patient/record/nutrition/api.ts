/*
 * Asks the backend to write a menu for the patient and describes the answer. Every part of it is
 * optional, so a reader has to cope with gaps at each level.
 */
import { type BackendAccess, requestJson } from "@/core/request";

export type Meal = "breakfast" | "lunch" | "snack" | "dinner";

export interface NutritionPlan {
  /** What this menu does for this patient. */
  patient_context?: string;
  high_risk_notice?: string;
  disclaimer?: string;
  weekly_plan?: { day?: string; meals?: Partial<Record<Meal, string>> }[];
  shopping_list?: { category?: string; items?: string[] }[];
}

export const generateNutritionPlan = (access: BackendAccess) =>
  requestJson<NutritionPlan | undefined>(access, "/api/patient/nutrition/generate", {
    method: "POST",
    json: {},
  });

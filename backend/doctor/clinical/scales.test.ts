import { expect, test } from "vitest";
import { cardioRiskOf, fallRiskOf, filtrationOf, ldlGapOf } from "./scales";
import { tenYearRisk } from "./score2";

// The examples of the SCORE2 and SCORE2-OP papers (Eur Heart J 2021): smokers with 140 mmHg, 5.5 and 1.3 mmol/L.
test.each([
  ["male", 50, "low", 5.9],
  ["male", 50, "very_high", 14.0],
  ["female", 50, "low", 4.2],
  ["female", 50, "very_high", 13.7],
  ["male", 75, "low", 18.6],
  ["female", 75, "low", 15.2],
] as const)(
  "the risk of a %s smoker of %s in a region of %s risk is %s",
  (gender, age, region, published) => {
    const lipids = { total_cholesterol: 5.5 * 38.67, hdl_cholesterol: 1.3 * 38.67 };
    const risk = tenYearRisk({ age, gender, systolic_bp: 140, is_smoker: true, ...lipids, region });
    expect(risk).toBeCloseTo(published, 1);
  },
);

test.each([
  [49, 2.5, "high"],
  [50, 4.9, "moderate"],
  [69, 10, "very_high"],
  [70, 10, "high"],
])("at %s a risk of %s is %s", (age, risk, category) => {
  expect(cardioRiskOf(risk, age, false).risk_category).toBe(category);
});

test.each([
  [99, "moderate", false, { target_ldl: 100, at_target: true, ldl_gap: 0 }],
  [140, "high", false, { target_ldl: 70, at_target: false, ldl_gap: 70, reduction_pct_needed: 50 }],
  [110, "low", true, { target_ldl: 55, at_target: false, ldl_gap: 55 }],
] as const)("an LDL of %s at %s risk, with earlier disease: %s", (ldl, category, prior, gap) => {
  expect(ldlGapOf(ldl, category, prior)).toMatchObject(gap);
});

test.each([
  ["male", 18, 0.9, 127, "G1"],
  ["female", 18, 0.71, 126, "G1"],
  ["male", 90, 0.5, 97, "G1"],
  ["female", 90, 0.5, 89, "G2"],
  ["male", 90, 1.5, 44, "G3b"],
  ["female", 90, 1.5, 33, "G3b"],
] as const)("CKD-EPI 2021 of a %s of %s with %s mg/dL is %s", (gender, age, creatinine, egfr, stage) => {
  expect(filtrationOf({ gender, age, creatinine })).toMatchObject({ egfr, stage });
});

test.each([
  [9.9, 100, false, "Bajo", "Independiente"],
  [10, 95, false, "Moderado", "Dependencia leve"],
  [20, 90, false, "Moderado", "Dependencia moderada"],
  [20.1, 100, false, "Alto", "Independiente"],
  [null, 60, false, "Alto", "Dependencia grave"],
  [null, 100, true, "Moderado", "Independiente"],
])("%s s, Barthel %s, a fall %s: %s", (tug_seconds, barthel_score, history_of_falls, risk, dependency) => {
  expect(fallRiskOf({ tug_seconds, barthel_score, history_of_falls })).toMatchObject({
    overall_fall_risk: risk,
    barthel_dependency: dependency,
  });
});

import type {
  CardioRisk,
  FallRisk,
  Filtration,
  KidneyValues,
  LdlGap,
  Mobility,
} from "@/doctor/clinical/calculators/api";
import { isOlderPerson } from "./score2";

const tenths = (value: number) => Math.round(value * 10) / 10;
const written = (value: number) => value.toLocaleString("es");

const HABITS = "Dieta mediterránea y al menos 150 minutos de actividad moderada a la semana.";
const TREAT = "Se recomienda tratar la presión arterial y el c-LDL.";
const TREAT_OLDER = "Tratar la presión arterial y valorar una estatina según fragilidad y preferencias.";

/** The categories of the ESC prevention guideline of 2021, whose limits rise with age. */
export function cardioRiskOf(risk: number, age: number, smokes: boolean): CardioRisk {
  const percentage = tenths(risk);
  const [high, veryHigh] = age < 50 ? [2.5, 7.5] : isOlderPerson(age) ? [7.5, 15] : [5, 10];
  const [risk_category, risk_category_label, risk_badge, treatment] =
    percentage >= veryHigh
      ? ["very_high", "Muy alto", "red", isOlderPerson(age) ? TREAT_OLDER : TREAT]
      : percentage >= high
        ? ["high", "Alto", "yellow", "Valorar tratamiento según modificadores de riesgo y preferencias."]
        : ["moderate", "Bajo a moderado", "green", "Revaluar el riesgo en cinco años."];
  return {
    risk_percentage: percentage,
    risk_category,
    risk_category_label,
    risk_badge,
    is_score2_op: isOlderPerson(age),
    interpretation: `A esta edad, el riesgo es alto desde el ${written(high)} % y muy alto desde el ${written(veryHigh)} %. La escala no se aplica con diabetes, enfermedad renal o enfermedad cardiovascular establecida.`,
    clinical_guidance: [...(smokes ? ["Dejar de fumar es la medida más eficaz."] : []), HABITS, treatment],
  };
}

/** In mg/dL, by the ESC/EAS guideline of 2019. */
export const LDL_TARGETS = { low: 116, moderate: 100, high: 70, very_high: 55 };

/** By the share of LDL cholesterol that each takes away on average. */
const THERAPIES: [upTo: number, intensity: string, strategy: string][] = [
  [30, "Estatina de intensidad moderada", "Junto con dieta y ejercicio; control en 8 semanas."],
  [50, "Estatina de alta intensidad", "Control del perfil lipídico y de la tolerancia en 8 semanas."],
  [65, "Estatina de alta intensidad con ezetimiba", "Una estatina sola no suele bastar para esta reducción."],
  [100, "Tratamiento combinado", "Estatina de alta intensidad con ezetimiba; valorar un inhibidor de PCSK9."],
];

export function ldlGapOf(ldl: number, category: keyof typeof LDL_TARGETS, priorDisease: boolean): LdlGap {
  const target = LDL_TARGETS[priorDisease ? "very_high" : category];
  const gap = Math.max(0, ldl - target);
  const reduction = tenths((100 * gap) / ldl);
  const [, suggested_intensity, clinical_strategy] = THERAPIES.find(([upTo]) => reduction <= upTo)!;
  return {
    at_target: ldl < target,
    current_ldl: ldl,
    target_ldl: target,
    ldl_gap: tenths(gap),
    reduction_pct_needed: reduction,
    suggested_intensity,
    clinical_strategy,
    educational_note: priorDisease
      ? "Con enfermedad cardiovascular previa rige la meta del riesgo muy alto, sea cual sea el riesgo calculado."
      : "Cada 39 mg/dL menos de c-LDL reducen los eventos cardiovasculares en torno a una quinta parte.",
  };
}

/** The stages of KDIGO. */
const STAGES: [from: number, stage: string, label: string, colour: string, followUp: string][] = [
  [90, "G1", "normal o alto", "green", "Control anual si hay diabetes, hipertensión o albuminuria."],
  [60, "G2", "descenso leve", "green", "Control anual, con cociente albúmina/creatinina."],
  [45, "G3a", "descenso leve a moderado", "yellow", "Confirmar a los tres meses y evitar nefrotóxicos."],
  [30, "G3b", "descenso moderado a grave", "orange", "Control cada 4 a 6 meses; ajustar las dosis."],
  [15, "G4", "descenso grave", "red", "Derivar a Nefrología; control cada tres meses."],
  [0, "G5", "fallo renal", "red", "Valoración preferente por Nefrología."],
];

/** CKD-EPI 2021, from creatinine. */
export function filtrationOf({ creatinine, age, gender }: KidneyValues): Filtration {
  const [kappa, alpha, factor] = gender === "female" ? [0.7, -0.241, 1.012] : [0.9, -0.302, 1];
  const ratio = creatinine / kappa;
  const egfr = Math.round(142 * ratio ** (ratio < 1 ? alpha : -1.2) * 0.9938 ** age * factor);
  const place = STAGES.findIndex(([from]) => egfr >= from);
  const [from, stage, stage_label, badge_color, follow_up_recommendation] = STAGES[place]!;
  const range = place === 0 ? `${from} o más` : `${from} a ${STAGES[place - 1]![0] - 1}`;
  return {
    egfr,
    stage,
    stage_label,
    badge_color,
    clinical_interpretation: `El estadio ${stage} corresponde a un filtrado de ${range}. La enfermedad renal crónica exige una alteración de más de tres meses.`,
    follow_up_recommendation,
  };
}

const FALL_RISKS: [risk: string, colour: string, walk: string, actions: string[]][] = [
  [
    "Bajo",
    "green",
    "movilidad normal",
    ["Mantener el ejercicio de fuerza y equilibrio.", "Repetir la valoración en un año."],
  ],
  [
    "Moderado",
    "yellow",
    "fragilidad leve",
    [
      "Ejercicio de fuerza y equilibrio tres días por semana.",
      "Revisar la vista, el calzado y los fármacos sedantes.",
      "Retirar alfombras y dejar una luz de noche.",
    ],
  ],
  [
    "Alto",
    "red",
    "alto riesgo de caídas",
    [
      "Solicitar una valoración geriátrica integral y fisioterapia.",
      "Instalar asideros en el baño y valorar un andador.",
      "Acompañar en los traslados y valorar la teleasistencia.",
    ],
  ],
];

const DEPENDENCIES: [from: number, name: string][] = [
  [100, "Independiente"],
  [91, "Dependencia leve"],
  [61, "Dependencia moderada"],
  [21, "Dependencia grave"],
  [0, "Dependencia total"],
];

/** The limits of the walk and of Barthel are the published ones; how they add up with a fall is this backend's own. */
export function fallRiskOf({ tug_seconds: seconds, barthel_score, history_of_falls }: Mobility): FallRisk {
  const walk = !seconds || seconds < 10 ? 0 : seconds <= 20 ? 1 : 2;
  const autonomy = barthel_score > 90 ? 0 : barthel_score > 60 ? 1 : 2;
  const level = Math.min(2, Math.max(walk, autonomy) + Number(history_of_falls));
  const [overall_fall_risk, risk_badge, , suggested_actions] = FALL_RISKS[level]!;
  return {
    overall_fall_risk,
    risk_badge,
    barthel_dependency: DEPENDENCIES.find(([from]) => barthel_score >= from)![1],
    tug_interpretation: seconds ? `${written(seconds)} segundos: ${FALL_RISKS[walk]![2]}.` : "",
    suggested_actions,
  };
}

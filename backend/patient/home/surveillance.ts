/*
 * Works out which preventive check-ups suit a person and when a colonoscopy should be repeated.
 * The calendar filters two fixed lists by the age and gender in the medical profile, for the
 * person themselves or for a patient of the doctor who asks. The digestive route is for doctors:
 * it sorts the findings into one of three risk levels and counts the months of that level on from
 * the date of the examination. Neither route stores anything.
 */
import { ageOn, parseDocDate } from "@/core/dates";
import type {
  DigestiveSurveillanceRequest,
  DigestiveSurveillanceResult,
  PreventiveCalendarData,
} from "@/patient/home/prevention/api";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse, type Wire } from "../../api";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { medicalProfileOf } from "../record/profile";

interface CheckUp {
  title: string;
  description: string;
  frequency: string;
  /**
   * Both ends are included. An upper end of 120 means no limit and is left out of the label.
   */
  ages: [from: number, to: number];
  /**
   * Without it, the check-up is for everyone.
   */
  gender?: "Femenino" | "Masculino";
  /** Where nothing is said, it is recommended. */
  status?: "al_dia" | "pendiente";
}

/**
 * The status is part of the list and not read from the person's record, so two people of the same
 * age and gender see the same one.
 */
const screenings: CheckUp[] = [
  {
    title: "Tensión arterial",
    description: "Detecta a tiempo la hipertensión, que casi nunca avisa.",
    frequency: "Cada año",
    ages: [40, 120],
    status: "al_dia",
  },
  {
    title: "Citología o prueba del VPH",
    description: "Previene el cáncer de cuello de útero.",
    frequency: "Cada 5 años",
    ages: [25, 65],
    gender: "Femenino",
    status: "al_dia",
  },
  {
    title: "Mamografía",
    description: "Detecta el cáncer de mama antes de que dé síntomas.",
    frequency: "Cada 2 años",
    ages: [50, 69],
    gender: "Femenino",
    status: "pendiente",
  },
  {
    title: "Sangre oculta en heces",
    description: "Detecta pólipos y cáncer de colon cuando todavía son fáciles de tratar.",
    frequency: "Cada 2 años",
    ages: [50, 69],
    status: "pendiente",
  },
  {
    title: "Colesterol y glucosa",
    description: "Un análisis de sangre estima tu riesgo de corazón y de diabetes.",
    frequency: "Cada 4 años",
    ages: [35, 120],
  },
  {
    title: "Salud de los huesos",
    description: "Valora el riesgo de fracturas y de osteoporosis.",
    frequency: "Según el resultado",
    ages: [65, 120],
    gender: "Femenino",
  },
  {
    title: "Vista y oído",
    description: "Ver y oír bien evita caídas y aislamiento.",
    frequency: "Cada año",
    ages: [65, 120],
    status: "pendiente",
  },
  {
    title: "Revisión dental",
    description: "Limpieza y revisión de dientes y encías.",
    frequency: "Cada año",
    ages: [0, 120],
  },
];

/**
 * Goes through the same filter as the check-ups.
 */
const vaccines: CheckUp[] = [
  {
    title: "Gripe",
    description: "Protege de las complicaciones del invierno.",
    frequency: "Cada otoño",
    ages: [60, 120],
  },
  {
    title: "Neumococo",
    description: "Previene la neumonía más frecuente.",
    frequency: "Una vez desde los 65 años",
    ages: [65, 120],
    status: "al_dia",
  },
  {
    title: "Tétanos y difteria",
    description: "Refuerzo de la pauta de la infancia.",
    frequency: "Un refuerzo hacia los 65 años",
    ages: [18, 120],
    status: "al_dia",
  },
];

function calendarOf(services: Services, person: Person): PreventiveCalendarData {
  const profile = medicalProfileOf(services, person);
  // The fallback equals neither gender in the lists, so only check-ups for everyone remain.
  const gender = profile.gender || "No especificado";
  // Without a birth date, the age is counted from the start of 1980. If no age can be worked out
  // it is 0, which leaves just the dental check-up and no vaccines.
  const age = ageOn(services.clock.now(), parseDocDate(profile.date_of_birth || "1980-01-01")) ?? 0;
  // An item without a gender is compared with the person's own and so passes. A woman of 67 gets
  // all the check-ups except the smear test, which ends at 65. The label depends on the limits: 50
  // to 69 reads "50-69 años", 65 to 120 "desde 65 años" and 0 to 120 "todas".
  const due = (list: CheckUp[]) =>
    list
      .filter((item) => age >= item.ages[0] && age <= item.ages[1] && (item.gender ?? gender) === gender)
      .map(({ title, description, frequency, ages: [from, to], status }) => ({
        id: title,
        title,
        description,
        status: status ?? "recomendado",
        status_badge: status === "al_dia" ? "green" : status === "pendiente" ? "amber" : "blue",
        recommended_frequency: frequency,
        target_age_group: to < 120 ? `${from}-${to} años` : from ? `desde ${from} años` : "todas",
      }));
  return {
    patient_gender: gender,
    patient_age: age,
    screenings: due(screenings),
    vaccines: due(vaccines),
    general_recommendations: [
      "Camina al menos 30 minutos al día.",
      "Come fruta y verdura en cada comida.",
      "Lleva esta lista a tu próxima consulta: tu médico la adapta a ti.",
    ],
  };
}

/** The person asked for by a doctor who treats them, else whoever the headers name. */
function subjectOf(c: Ask): Person {
  const id = c.req.query("patient_id");
  if (!id) return patientOf(c);
  const account = accountOf(c);
  const person = c.var.people.byId(id);
  // A person may name their own id; otherwise the signed-in account must be among that person's
  // doctors. An unknown id gets the same 403 as one that is not allowed.
  const allowed = person && (person === account || person.doctors?.includes(account.id));
  return allowed ? person : refuse(403, "Este paciente no está en tu lista.");
}

/** The European guideline of 2020 for the time after polyps were taken out. */
function surveillanceAfter(found: Partial<DigestiveSurveillanceRequest>) {
  // One sign is enough, and what was not sent counts as absent. Four adenomas of 9 mm stay below
  // the limits, while a fifth one, or a single one of 10 mm, reaches them.
  const highRisk =
    (found.num_adenomas ?? 0) >= 5 ||
    (found.max_size_mm ?? 0) >= 10 ||
    found.has_high_grade_dysplasia ||
    found.has_serrated_ge_10mm;
  // Has to come before the test for high risk. A polyp of 25 mm removed in pieces meets both, and
  // the other order would give it 36 months instead of 6.
  if (found.piecemeal_resection_ge_20mm) {
    // The date is counted with the far end of the interval in the text, 6 months out of 3 to 6.
    return {
      months: 6,
      risk_tier: "Muy alto",
      risk_badge: "red",
      interval_text: "De 3 a 6 meses",
      clinical_justification:
        "Tras la resección en fragmentos de un pólipo de 20 mm o más hay que revisar pronto la cicatriz.",
      action_plan: ["Revisar la cicatriz entre los 3 y los 6 meses.", "Repetir a los 12 meses."],
    };
  }
  if (highRisk) {
    return {
      months: 36,
      risk_tier: "Alto",
      risk_badge: "orange",
      interval_text: "3 años",
      clinical_justification:
        "Hay al menos un adenoma de 10 mm o más, displasia de alto grado, cinco o más adenomas o un pólipo serrado de riesgo.",
      action_plan: ["Colonoscopia de vigilancia a los 3 años.", "Si es normal, la siguiente a los 5 años."],
    };
  }
  // Whatever meets neither test above ends here, findings left empty included.
  return {
    months: 120,
    risk_tier: "Bajo",
    risk_badge: "green",
    interval_text: "10 años",
    clinical_justification:
      "De uno a cuatro adenomas de menos de 10 mm con displasia de bajo grado no necesitan vigilancia.",
    action_plan: ["Volver al programa de cribado.", "Sin programa, repetir la colonoscopia a los 10 años."],
  };
}

export function surveillanceRoutes(api: Api) {
  api.get("/api/surveillance/calendar", (c) => c.json(calendarOf(c.var, subjectOf(c))));
  api.post("/api/surveillance/digestive/evaluate", async (c) => {
    // Called for its check of the role; the account itself is not needed.
    accountOf(c, "doctor");
    const findings = await bodyOf(c, {
      num_adenomas: "number",
      max_size_mm: "number",
      exam_date: "date",
      has_high_grade_dysplasia: "boolean",
      has_serrated_ge_10mm: "boolean",
      piecemeal_resection_ge_20mm: "boolean",
    });
    // `months` serves only to work out the date and is kept out of the answer.
    const { months, ...advice } = surveillanceAfter(findings);
    // Without an examination date, the interval counts from today.
    const next = new Date(findings.exam_date ?? c.var.clock.today());
    // `Date` carries months past 11 over into years: May is 4, and 4 + 36 = 40 gives May three
    // years later. Reading and setting in UTC matches `toISOString` below, so the server's time
    // zone cannot shift the day.
    next.setUTCMonth(next.getUTCMonth() + months);
    return c.json({
      guideline_source: "ESGE 2020 · Vigilancia tras polipectomía",
      ...advice,
      next_recommended_date: next.toISOString().slice(0, 10),
      warning_signs: ["Sangre en las heces", "Cambio del ritmo intestinal", "Pérdida de peso sin causa"],
    } satisfies Wire<DigestiveSurveillanceResult>);
  });
}

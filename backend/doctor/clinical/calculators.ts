import type { AutoFill } from "@/doctor/clinical/calculators/api";
import { ageOf } from "@/health/profileValues";
import { type Api, accountOf, bodyOf, refuse } from "../../api";
import { documentsOf } from "../../patient/record/documents";
import { medicalProfileOf } from "../../patient/record/profile";
import { readingsOf } from "../../patient/record/readings";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { oneOf } from "../../shapes";
import { ownPatient } from "../workspace/patients";
import { cardioRiskOf, fallRiskOf, filtrationOf, ldlGapOf } from "./scales";
import { REGIONS, tenYearRisk } from "./score2";

const gender = oneOf("male", "female");

/** A formula says nothing outside the values that it was made from. */
const within = (name: string, value: number | undefined, least: number, most: number) =>
  value !== undefined && value >= least && value <= most
    ? value
    : refuse(422, `${name}: indica un valor entre ${least.toLocaleString("es")} y ${most}.`);

function autoFillOf(services: Services, person: Person): AutoFill {
  const profile = medicalProfileOf(services, person);
  const pressure = readingsOf(services, person).find(({ kind }) => kind === "blood_pressure");
  const sources = new Set<string>();
  if (profile.date_of_birth) sources.add("Perfil del paciente");
  if (pressure) sources.add("Última toma de tensión");

  function newest(name: string) {
    const value = new RegExp(`(?<![a-z]|no[ -])${name}:? (\\d+(?:[.,]\\d+)?) mg/dL`, "i");
    for (const { extracted_text, titulo, filename } of documentsOf(services, person)) {
      const found = value.exec(extracted_text)?.[1];
      if (!found) continue;
      sources.add(titulo ?? filename);
      return Number(found.replace(",", "."));
    }
  }

  const conditions = profile.chronic_conditions ?? "";
  return {
    age: ageOf(profile, new Date(services.clock.now())),
    gender: profile.gender,
    systolic_bp: pressure?.value1,
    is_smoker: /fumador/i.test(conditions) ? !/(ex|no)[ -]?fumador/i.test(conditions) : undefined,
    total_cholesterol: newest("colesterol total"),
    hdl_cholesterol: newest("HDL"),
    current_ldl: newest("LDL"),
    creatinine: newest("creatinina"),
    data_sources: [...sources],
  };
}

export function calculatorRoutes(api: Api) {
  api.get("/api/calculators/auto_fill", (c) => {
    const doctor = accountOf(c, "doctor");
    const id = c.req.query("patient_id") ?? doctor.id;
    return c.json(autoFillOf(c.var, id === doctor.id ? doctor : ownPatient(c, id)));
  });

  api.post("/api/calculators/score2", async (c) => {
    accountOf(c, "doctor");
    const given = await bodyOf(c, {
      age: "number",
      gender,
      systolic_bp: "number",
      is_smoker: "boolean",
      total_cholesterol: "number",
      hdl_cholesterol: "number",
      region: oneOf(...REGIONS),
    });
    const factors = {
      age: within("Edad", given.age, 40, 89),
      gender: given.gender ?? refuse(422, "Indica el sexo."),
      systolic_bp: within("Presión sistólica", given.systolic_bp, 90, 220),
      is_smoker: given.is_smoker ?? false,
      total_cholesterol: within("Colesterol total", given.total_cholesterol, 100, 450),
      hdl_cholesterol: within("Colesterol HDL", given.hdl_cholesterol, 15, 140),
      region: given.region ?? "moderate",
    };
    return c.json(cardioRiskOf(tenYearRisk(factors), factors.age, factors.is_smoker));
  });

  api.post("/api/calculators/ldl_gap", async (c) => {
    accountOf(c, "doctor");
    const {
      current_ldl,
      risk_category,
      has_prior_ascvd = false,
    } = await bodyOf(c, {
      current_ldl: "number",
      risk_category: oneOf("low", "moderate", "high", "very_high"),
      has_prior_ascvd: "boolean",
    });
    const category = risk_category ?? refuse(422, "Falta la categoría de riesgo.");
    return c.json(ldlGapOf(within("c-LDL", current_ldl, 20, 450), category, has_prior_ascvd));
  });

  api.post("/api/calculators/ckd_epi", async (c) => {
    accountOf(c, "doctor");
    const given = await bodyOf(c, { creatinine: "number", age: "number", gender });
    return c.json(
      filtrationOf({
        creatinine: within("Creatinina", given.creatinine, 0.2, 15),
        age: within("Edad", given.age, 18, 115),
        gender: given.gender ?? refuse(422, "Indica el sexo."),
      }),
    );
  });

  api.post("/api/calculators/fragility_tug", async (c) => {
    accountOf(c, "doctor");
    const given = await bodyOf(c, {
      tug_seconds: "number",
      barthel_score: "number",
      history_of_falls: "boolean",
    });
    return c.json(
      fallRiskOf({
        tug_seconds: given.tug_seconds ?? null,
        barthel_score: within("Barthel", given.barthel_score, 0, 100),
        history_of_falls: given.history_of_falls ?? false,
      }),
    );
  });
}

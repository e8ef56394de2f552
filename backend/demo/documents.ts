import type { Biomarker } from "@/health/documents";
import { type DemoDocument, demoPatientOf } from "./patients";
import { DEMO_IDS } from "./people";

/** A measured value with its range, "-130" for "less than 130". */
export function value(parametro: string, valor: number, unidad: string, range: string): Biomarker {
  const [low, high] = range.split("-").map(Number) as [number, number];
  const estado = valor > high ? "elevado" : valor < low ? "bajo" : "normal";
  const rango_referencia = low ? `${low} - ${high}` : `< ${high}`;
  return { parametro, valor, unidad, rango_referencia, estado };
}

const documents: Record<string, DemoDocument[]> = {
  [DEMO_IDS.patient]: [
    {
      filename: "analitica_general.pdf",
      titulo: "Analítica general",
      medico: "Elena Martín Soler",
      category: "analitica",
      daysAgo: 12,
      analysis_result: {
        resumen: `La mayoría de tus valores están **dentro del rango** del laboratorio. Tres quedan fuera por poco:

- **TSH**, algo alta. Es la hormona que regula la tiroides.
- **Colesterol LDL**, algo alto.
- **Vitamina D**, baja. Es frecuente cuando se toma poco el sol.

Nada de lo que pone el informe pide acudir a urgencias. Coméntalo con tu médico en la próxima consulta.`,
        hallazgos: ["TSH ligeramente elevada", "Colesterol LDL por encima del rango", "Vitamina D baja"],
        diagnosticos: ["Hipotiroidismo"],
        biomarcadores: [
          value("TSH", 5.2, "mUI/L", "0.4-4"),
          value("Colesterol LDL", 142, "mg/dL", "-130"),
          value("Vitamina D", 18, "ng/mL", "30-100"),
          value("Glucosa", 92, "mg/dL", "70-110"),
          value("Hemoglobina", 13.9, "g/dL", "12-16"),
          { parametro: "Ferritina", valor: 41, unidad: "ng/mL", rango_referencia: "", estado: "sin_rango" },
        ],
        medicamentos: [{ medication_name: "Levotiroxina", dosage: "50 mcg", frequency: "1 vez al día" }],
        comparativa_historica: [
          { parametro: "TSH", valor_anterior: 3.6, valor_actual: 5.2 },
          { parametro: "Colesterol LDL", valor_anterior: 127, valor_actual: 142 },
          { parametro: "Vitamina D", valor_anterior: 22, valor_actual: 18 },
        ],
        smart_referral: { specialty: "Endocrinología y Nutrición" },
        preguntas_medico: [
          "¿Hay que ajustar la dosis de levotiroxina?",
          "¿Me conviene tomar vitamina D, y durante cuánto tiempo?",
          "¿Cuándo conviene repetir la analítica?",
        ],
        recomendacion: "Comenta estos resultados con tu médico antes de cambiar tu medicación.",
      },
    },
    {
      filename: "receta_levotiroxina.pdf",
      titulo: "Receta de levotiroxina",
      medico: "Elena Martín Soler",
      category: "receta",
      daysAgo: 40,
      kilobytes: 86,
      analysis_result: {
        resumen: "Levotiroxina 50 mcg, un comprimido al día en ayunas.",
        medicamentos: [{ medication_name: "Levotiroxina", dosage: "50 mcg", frequency: "1 vez al día" }],
      },
    },
    {
      filename: "radiografia_torax.jpg",
      titulo: "Radiografía de tórax",
      medico: "Hospital del Norte",
      category: "radiografia",
      daysAgo: 210,
      kilobytes: 1840,
      analysis_result: {
        resumen: "Radiografía de tórax sin alteraciones.",
        hallazgos: ["Pulmones sin condensaciones", "Silueta cardíaca de tamaño normal"],
      },
    },
    {
      filename: "analitica_revision_anual.pdf",
      titulo: "Analítica de la revisión anual",
      medico: "Elena Martín Soler",
      category: "analitica",
      daysAgo: 375,
      analysis_result: {
        resumen: "Todos los valores están en su rango, salvo la vitamina D.",
        biomarcadores: [
          value("TSH", 3.6, "mUI/L", "0.4-4"),
          value("Colesterol LDL", 127, "mg/dL", "-130"),
          value("Vitamina D", 22, "ng/mL", "30-100"),
        ],
      },
    },
  ],
  [DEMO_IDS.father]: [
    {
      filename: "electrocardiograma.pdf",
      titulo: "Electrocardiograma",
      medico: "Clara Bosch Vives",
      category: "informe",
      daysAgo: 19,
      analysis_result: {
        resumen: "Fibrilación auricular a 76 latidos por minuto, sin signos de isquemia.",
        diagnosticos: ["Fibrilación auricular"],
      },
    },
    {
      filename: "analitica_diabetes.pdf",
      titulo: "Analítica de control de la diabetes",
      medico: "Elena Martín Soler",
      category: "analitica",
      daysAgo: 19,
      analysis_result: {
        resumen: "Azúcar algo alto y función del riñón estable respecto al año pasado.",
        diagnosticos: ["Diabetes tipo 2", "Enfermedad renal crónica 3a"],
        biomarcadores: [
          value("Glucosa", 148, "mg/dL", "70-110"),
          value("HbA1c", 7.4, "%", "4-5.7"),
          value("Filtrado glomerular", 54, "mL/min", "60-120"),
          value("Potasio", 4.6, "mmol/L", "3.5-5.1"),
        ],
      },
    },
  ],
  [DEMO_IDS.mother]: [
    {
      filename: "densitometria.pdf",
      titulo: "Densitometría ósea",
      medico: "Hospital del Norte",
      category: "informe",
      daysAgo: 6,
      analysis_result: {
        resumen: "Osteoporosis en la columna lumbar y osteopenia en la cadera.",
        diagnosticos: ["Osteoporosis"],
      },
    },
  ],
};

export const demoDocumentsOf = (id: string) => documents[id] ?? demoPatientOf(id)?.documents ?? [];

import type { Paper, StoredAnalysis } from "../patient/record/papers";
import { value } from "./documents";

type Report = Omit<Paper, "filename"> & {
  /** Words in a file's name that make this backend read this report in it. */
  named: RegExp;
  analysis_result: StoredAnalysis;
};

const bloodTest: Report = {
  named: /./,
  titulo: "Analítica de sangre",
  medico: "Laboratorio Central",
  category: "analitica",
  analysis_result: {
    resumen: `Casi todo está **dentro del rango** que marca el laboratorio. Dos valores quedan fuera:

- **Colesterol LDL**, algo alto. Es el que conviene vigilar con los años.
- **Hierro**, algo bajo, con la hemoglobina normal.

El informe no señala nada urgente. Llévalo a tu próxima consulta.`,
    hallazgos: ["Colesterol LDL por encima del rango", "Hierro por debajo del rango"],
    diagnosticos: ["Hipercolesterolemia (leve)", "Ferropenia"],
    biomarcadores: [
      value("Colesterol LDL", 148, "mg/dL", "-130"),
      value("Hierro", 44, "µg/dL", "50-170"),
      value("Glucosa", 91, "mg/dL", "70-110"),
      value("Hemoglobina", 13.2, "g/dL", "12-16"),
      value("Creatinina", 0.8, "mg/dL", "0.5-1.1"),
      { parametro: "Ferritina", valor: 18, unidad: "ng/mL", rango_referencia: "", estado: "sin_rango" },
    ],
    comparativa_historica: [
      { parametro: "Colesterol LDL", valor_anterior: 142, valor_actual: 148 },
      { parametro: "Glucosa", valor_anterior: 92, valor_actual: 91 },
    ],
    smart_referral: { specialty: "Medicina Interna" },
    preguntas_medico: [
      "¿Qué puedo cambiar en mi alimentación para bajar el colesterol?",
      "¿A qué puede deberse que el hierro esté bajo?",
      "¿Cuándo conviene repetir la analítica?",
    ],
    pregunta_seguimiento: "¿Te notas más cansada de lo habitual últimamente?",
    recomendacion: "Comenta estos resultados con tu médico antes de tomar hierro por tu cuenta.",
  },
};

const lumbarSpine: Report = {
  named: /lumb|espalda|columna|spine|radio|t[oó]rax|x-?ray|resonancia|ecograf/i,
  titulo: "Estudio de columna lumbar",
  medico: "Hospital del Norte",
  category: "radiografia",
  analysis_result: {
    resumen: `El radiólogo **no ve fracturas**. Describe un desgaste leve de los dos últimos discos de la espalda, frecuente a partir de cierta edad, también en personas sin dolor. No menciona que toque ningún nervio.`,
    hallazgos: ["Sin líneas de fractura", "Pérdida leve de altura de los discos L4-L5 y L5-S1"],
    diagnosticos: ["Discopatía lumbar (leve)"],
    smart_referral: { specialty: "Traumatología" },
    preguntas_medico: ["¿Qué ejercicios me convienen?", "¿Puedo seguir con mi trabajo y mi deporte?"],
    pregunta_seguimiento: "¿Te baja el dolor por una pierna?",
    recomendacion:
      "Si pierdes fuerza en una pierna, se te duerme la zona de la ingle o te cuesta orinar, ve a urgencias.",
  },
};

const knee: Report = {
  named: /rodilla|knee/i,
  titulo: "Radiografía de rodilla derecha",
  medico: "Hospital del Norte",
  category: "radiografia",
  analysis_result: {
    resumen: `El radiólogo **no ve ninguna fractura**. Describe un desgaste leve del cartílago en la parte interna de la rodilla, frecuente a partir de cierta edad.`,
    hallazgos: ["Sin líneas de fractura", "Pinzamiento leve del compartimento interno"],
    diagnosticos: ["Gonartrosis (grado I)"],
    smart_referral: { specialty: "Traumatología" },
    preguntas_medico: ["¿Qué ejercicios me convienen?", "¿Necesito más pruebas?"],
    pregunta_seguimiento: "¿Te duele más al subir escaleras o al levantarte?",
    recomendacion: "Si la rodilla se hincha o se bloquea, pide cita antes.",
  },
};

const prescription: Report = {
  named: /receta|prescri/i,
  titulo: "Receta médica",
  medico: "Elena Martín Soler",
  category: "receta",
  analysis_result: {
    resumen: "La receta indica **dos medicamentos** durante una semana, los dos por la boca.",
    medicamentos: [
      { medication_name: "Ibuprofeno", dosage: "400 mg", frequency: "cada 8 horas, con comida, 7 días" },
      { medication_name: "Omeprazol", dosage: "20 mg", frequency: "1 al día, antes del desayuno, 7 días" },
    ],
    preguntas_medico: ["¿Puedo tomarlos con mi medicación habitual?"],
    recomendacion: "No prolongues el tratamiento sin consultarlo.",
  },
};

const reports = [knee, lumbarSpine, prescription, bloodTest];

/** The report whose text stands in a question. */
export const reportWithin = (question: string) =>
  reports.find(({ titulo }) => titulo && question.includes(titulo));

/** What this backend reads in a file; it goes by the name alone. */
export function reportIn(filename: string) {
  const { named, ...report } = reports.find(({ named }) => named.test(filename)) ?? bloodTest;
  return { ...report, filename };
}

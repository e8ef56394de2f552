/*
 * Explains lab values and diagnoses in plain words. A fixed table is turned once, on loading, into
 * a map under normalised keys. One look-up wants the exact term, the other searches a whole
 * question for any term of the map, and both pass through the same `key`, so case and outer spaces
 * make no difference.
 */
import type { GlossaryEntry } from "@/patient/assistant/analysis/glossary";

/**
 * The left side is both the title shown and the source of the key, so two names that differ only
 * in case would leave one entry.
 */
const definitions: Record<string, string> = {
  TSH: "Hormona que regula el trabajo de la tiroides. Sube cuando la tiroides trabaja poco y baja cuando trabaja demasiado.",
  "Colesterol LDL":
    "Parte del colesterol que, si sobra durante años, se deposita en las paredes de las arterias.",
  "Vitamina D":
    "Vitamina que ayuda a fijar el calcio en los huesos. El cuerpo la fabrica con la luz del sol.",
  Glucosa: "Azúcar que circula por la sangre y da energía al cuerpo.",
  Hemoglobina: "Proteína de los glóbulos rojos que lleva el oxígeno a todo el cuerpo.",
  Hierro: "Mineral con el que el cuerpo fabrica la hemoglobina.",
  Ferritina: "Proteína que guarda el hierro. Indica cuánta reserva hay.",
  Creatinina: "Sustancia de desecho de los músculos que los riñones eliminan. Indica cómo filtran.",
  "Filtrado glomerular": "Cantidad de sangre que los riñones limpian cada minuto.",
  HbA1c: "Promedio del azúcar en la sangre durante los últimos dos o tres meses.",
  Potasio: "Mineral que necesitan los músculos y el corazón para contraerse bien.",
  Hipotiroidismo: "La tiroides produce menos hormona de la que el cuerpo necesita, y todo va más despacio.",
  Hipercolesterolemia: "Hay más colesterol en la sangre de lo recomendado.",
  Ferropenia: "Las reservas de hierro del cuerpo están bajas.",
  Gonartrosis: "Desgaste del cartílago de la rodilla.",
  "Discopatía lumbar": "Desgaste de los discos que amortiguan las vértebras de la parte baja de la espalda.",
  "Diabetes tipo 2": "El cuerpo aprovecha mal la insulina y el azúcar se queda en la sangre.",
  "Fibrilación auricular": "Ritmo irregular del corazón que empieza en sus cavidades superiores.",
  Osteoporosis: "Los huesos pierden densidad y se rompen con más facilidad.",
};

/**
 * Accents stay, so "fibrilacion auricular" without its accent finds nothing.
 */
const key = (term: string) => term.trim().toLowerCase();
/**
 * The map keeps the order of the table, and `topicOf` returns the first term found: a question on
 * iron and glucose gets "Glucosa", which stands higher up. The last part of an address comes from
 * the key, as in "Vitamina D" to "vitamina-d", and is encoded because terms may carry accents.
 */
const entries = new Map<string, GlossaryEntry>(
  Object.entries(definitions).map(([term, text]) => [
    key(term),
    {
      term,
      text,
      title: term,
      url: `https://glosario.example/es/${encodeURIComponent(key(term).replaceAll(" ", "-"))}`,
      source: "Glosario de Salud",
    },
  ]),
);

/** The definition of a lab value or a term, when this backend knows it. */
export const definitionOf = (term: string) => entries.get(key(term));

/** The first term of the glossary that a question names. */
export const topicOf = (question: string) => [...entries].find(([term]) => key(question).includes(term))?.[1];

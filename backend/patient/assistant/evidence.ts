/*
 * Turns a question into a set of evidence: a summary, its implication and a list of studies. The
 * question is first cut down to its subject, and without a subject there is no evidence. A handful
 * of topics have written entries, found by a pattern on the whole question; anything else gets a
 * general overview with the subject worked into its text. In both cases the studies are lines of
 * text that are parsed into articles only when asked for, and their order matters because the
 * summaries cite them by number.
 */
import type { Answer, ConsensusArticle, EvidenceLevel } from "@/patient/assistant/evidence/consensus";

/** What this backend "finds" on a question. The studies are made up for the demonstration. */
export interface Evidence {
  /**
   * The search words shown for the question. In an overview they are simply the subject.
   */
  terms: string;
  /** Without it, the question has no yes or no. */
  meter?: Record<Answer, number>;
  /**
   * Set by hand for the whole entry and not worked out from the articles. The entry on the
   * Mediterranean diet says "moderate" although three of its four studies rate "high".
   */
  strength: EvidenceLevel;
  /**
   * Marks such as [1] count the lines of `studies` from one, so moving or removing a line changes
   * what the marks point to.
   */
  summary: string;
  implication: string;
  /**
   * In the order in which the lines were written, which the marks in the summary rely on.
   */
  articles: ConsensusArticle[];
}

/** One study a line: answer, type, year, participants, citations, title and finding. */
type Written = Omit<Evidence, "articles"> & { studies: string };

/**
 * Types that are missing here, such as `narrative_review`, come out as "low" in `articleOf`.
 */
const levels: Record<string, EvidenceLevel> = {
  meta_analysis: "high",
  systematic_review: "high",
  rct: "high",
  guideline: "moderate",
  cohort: "moderate",
  case_control: "moderate",
};

/**
 * Handed out in turn by place and year, so the same study gets the same authors on every request.
 */
const authors = [
  "Ferrer A, Lindqvist M",
  "Okafor C et al.",
  "Moreau J, Salas P",
  "Tanaka H et al.",
  "Rivas L",
];
/**
 * Handed out like the authors, but by place and citations.
 */
const journals = [
  "Anales de Medicina Clínica",
  "Archivos de Prevención",
  "Revista de Salud Basada en Pruebas",
];

/**
 * The fields are told apart by position alone, so a line must keep their order. `index` is the
 * place in the list from zero; with the year it makes up an id that is unique within one set.
 */
function articleOf(line: string, index: number): ConsensusArticle {
  // The separator includes its spaces. An empty field therefore needs two spaces between the bars:
  // "2023 |  | 9" gives "2023", "" and "9", while a single space would join two fields and shift
  // the rest.
  const [answer, type = "", year, participants, citations, title = "", finding] = line.trim().split(" | ");
  // The first walking study has index 0, year 2022 and 612 citations. Its id is "2022-1", its
  // authors are at place 2022 % 5 = 2, its journal is at place 612 % 3 = 0, and 612 passes the
  // limit of 500 for `highly_cited`. An empty or zero count of participants becomes `undefined`,
  // so no sample size of 0 is reported. Narrative reviews are listed but not counted.
  return {
    source_id: `${year}-${index + 1}`,
    title,
    authors: authors[(index + Number(year)) % authors.length]!,
    journal: journals[(index + Number(citations)) % journals.length]!,
    year: Number(year),
    url: `https://estudios.example/${year}/${index + 1}`,
    answer: answer as Answer,
    counted: type !== "narrative_review",
    study_type: type,
    evidence_level: levels[type] ?? "low",
    sample_size: Number(participants) || undefined,
    citations: Number(citations),
    highly_cited: Number(citations) >= 500,
    summary_finding: finding,
  };
}

/**
 * The first pattern that fits wins, so a question on both walking and fasting gets the walking
 * entry. `\b` keeps "hipertensión" alone from matching "tensión". The patterns must stay without
 * the `g` flag, which would make `test` remember its last position between requests. The meters
 * are written by hand and add up to more than the studies listed: 20 for walking, beside six
 * lines.
 */
const known: [RegExp, Written][] = [
  [
    /caminar|\btensi[oó]n|walk|blood pressure/i,
    {
      terms: "walking AND blood pressure",
      meter: { yes: 13, possibly: 4, mixed: 2, no: 1 },
      strength: "high",
      summary:
        "Caminar casi todos los días baja la tensión. En personas con hipertensión, la máxima desciende unos 4 a 6 mmHg tras dos o tres meses [1][2]. El efecto aparece también con paseos cortos repartidos en el día [3] y desaparece al dejar de caminar [4].",
      implication:
        "Media hora de paseo a buen ritmo, cinco días por semana, ayuda a tu tensión. Se suma a la medicación y no la sustituye.",
      studies: `
        yes | meta_analysis | 2022 | 8452 | 612 | Caminar y presión arterial en adultos: metaanálisis de 73 ensayos | La presión sistólica bajó 4,1 mmHg de media frente a no caminar.
        yes | rct | 2020 | 384 | 148 | Programa de marcha de 12 semanas en personas con hipertensión | La máxima bajó 5,8 mmHg y la mínima 3,2 mmHg.
        yes | rct | 2019 | 126 | 57 | Tres paseos de diez minutos frente a uno de treinta | Los dos repartos bajaron la tensión por igual.
        possibly | cohort | 2021 | 15230 | 203 | Pasos diarios e hipertensión a diez años | Quien más caminaba tuvo menos hipertensión; otros hábitos pueden explicar una parte.
        mixed | rct | 2018 | 92 | 21 | Marcha suave en mayores de 80 años | Mejoró la forma física, pero la tensión apenas cambió.
        yes | narrative_review | 2023 |  | 9 | Por qué recetar paseos | Los autores recomiendan caminar como primer paso.`,
    },
  ],
  [
    /ayuno|fasting/i,
    {
      terms: "intermittent fasting AND insulin resistance",
      meter: { yes: 8, possibly: 7, mixed: 6, no: 4 },
      strength: "moderate",
      summary:
        "El ayuno intermitente mejora la sensibilidad a la insulina a corto plazo [1], pero la mejora es parecida a la de una dieta con las mismas calorías [2]. Los ensayos duran pocos meses y usan pautas distintas [3][4].",
      implication:
        "Puede ser una opción para quien la tolera bien. Con insulina o sulfonilureas hay riesgo de hipoglucemia: la pauta requiere supervisión.",
      studies: `
        possibly | meta_analysis | 2023 | 2483 | 341 | Ayuno intermitente y resistencia a la insulina: metaanálisis de 27 ensayos | HOMA-IR descendió 0,4 puntos de media, con gran variación entre ensayos.
        mixed | rct | 2021 | 139 | 528 | Alimentación en ventana de 8 horas frente a restricción calórica | Sin diferencia entre los dos grupos a los 12 meses.
        yes | rct | 2019 | 57 | 264 | Ayuno en días alternos en personas con prediabetes | La sensibilidad a la insulina aumentó un 21 % en ocho semanas.
        no | rct | 2022 | 88 | 43 | Ayuno 5:2 en diabetes tipo 2 de larga duración | Sin cambios en la resistencia a la insulina.
        possibly | cohort | 2020 | 1104 | 36 | Cena temprana y glucosa en ayunas | Cenar antes de las ocho se asoció a una glucosa algo menor.`,
    },
  ],
  [
    /ezetimib/i,
    {
      terms: "ezetimibe AND statin AND cardiovascular events",
      meter: { yes: 16, possibly: 3, mixed: 1, no: 0 },
      strength: "high",
      summary:
        "Añadir ezetimiba a una estatina reduce los eventos cardiovasculares de forma modesta y constante, sobre todo tras un síndrome coronario agudo [1][2]. El beneficio sigue a la reducción del LDL [3] y es mayor en personas con diabetes [4].",
      implication:
        "Es una opción razonable cuando el LDL sigue por encima del objetivo con la dosis máxima tolerada de estatina.",
      studies: `
        yes | rct | 2018 | 17206 | 3120 | Ezetimiba añadida a estatina tras un síndrome coronario agudo | El riesgo relativo de eventos mayores bajó un 6 % en seis años.
        yes | meta_analysis | 2021 | 42680 | 418 | Tratamiento combinado frente a estatina sola: 18 ensayos | Menos infartos e ictus; sin diferencia en mortalidad total.
        yes | meta_analysis | 2020 | 31045 | 655 | Reducción del LDL y eventos, con independencia del fármaco | Cada mmol/L menos se asoció a un 21 % menos de eventos.
        possibly | cohort | 2022 | 9804 | 61 | Ezetimiba en personas con diabetes y enfermedad coronaria | Menos ingresos por infarto durante cuatro años.`,
    },
  ],
  [
    /aspirina|aspirin/i,
    {
      terms: "aspirin AND primary prevention AND aged",
      meter: { yes: 1, possibly: 2, mixed: 4, no: 14 },
      strength: "high",
      summary:
        "En mayores de 70 años sin enfermedad cardiovascular, la aspirina diaria no reduce los eventos de forma clara [1] y aumenta las hemorragias graves [1][2]. Las guías recientes desaconsejan empezarla a esa edad [3].",
      implication:
        "No iniciar aspirina en prevención primaria por rutina a partir de los 70 años. Retirarla se decide según el riesgo de cada persona.",
      studies: `
        no | rct | 2019 | 18740 | 2410 | Aspirina a dosis baja en personas mayores sanas | Mismos eventos cardiovasculares y un 38 % más de hemorragias graves.
        no | meta_analysis | 2021 | 160312 | 890 | Aspirina en prevención primaria: beneficios y hemorragias | Por cada infarto evitado hubo una hemorragia grave.
        no | guideline | 2022 |  | 376 | Prevención cardiovascular en el adulto: recomendaciones | Desaconseja iniciar aspirina a partir de los 60 años.
        mixed | cohort | 2020 | 11280 | 54 | Aspirina en mayores con calcio coronario elevado | El balance dependió del riesgo de hemorragia.`,
    },
  ],
  [
    /mediterr[aá]ne/i,
    {
      terms: "mediterranean diet AND cognitive decline",
      meter: { yes: 9, possibly: 8, mixed: 3, no: 2 },
      strength: "moderate",
      summary:
        "Quienes siguen una dieta mediterránea pierden memoria más despacio en la mayoría de los estudios [1][2]. Los pocos ensayos apuntan en la misma dirección [3], aunque uno de tres años no encontró diferencias [4].",
      implication:
        "Es una recomendación segura, con beneficio cardiovascular demostrado y un efecto probable sobre la memoria.",
      studies: `
        yes | systematic_review | 2022 | 64210 | 287 | Dieta mediterránea y deterioro cognitivo: revisión de 34 estudios | Un 18 % menos de deterioro con la mayor adherencia.
        possibly | cohort | 2021 | 5906 | 174 | Patrón de alimentación a los 60 y memoria a los 75 | Diferencia pequeña pero constante a favor de la dieta.
        yes | rct | 2017 | 412 | 730 | Dieta mediterránea con aceite de oliva o frutos secos | Mejores pruebas de memoria a los cuatro años.
        no | rct | 2023 | 604 | 118 | Tres años de dieta en personas con antecedentes familiares | Sin diferencia frente al grupo de control.`,
    },
  ],
];

/** An open question: an overview of whatever it is about. */
function overviewOf(subject: string): Written {
  // There is no `meter`, since an open subject has no yes or no. The subject lands inside the
  // study lines, which are split at line breaks and at " | "; this works because `subjectOf` has
  // already turned both characters into spaces.
  return {
    terms: subject,
    strength: "moderate",
    summary: `Los estudios recientes sobre «${subject}» coinciden en tres puntos: el seguimiento regular mejora los resultados [1], adaptar el tratamiento a cada persona da más beneficio que una pauta única [2] y los hábitos diarios suman [3].`,
    implication: "Lleva esta información a tu próxima revisión y pregunta qué parte te sirve a ti.",
    studies: `
      yes | systematic_review | 2024 | 21840 | 96 | Seguimiento y resultados a largo plazo. Tema: ${subject} | Las revisiones periódicas redujeron las complicaciones.
      possibly | rct | 2023 | 1268 | 58 | Tratamiento adaptado a cada persona. Tema: ${subject} | Más personas alcanzaron su objetivo al cabo de un año.
      possibly | cohort | 2022 | 7315 | 122 | Sueño, ejercicio y alimentación. Tema: ${subject} | Los buenos hábitos se asociaron a menos síntomas.`,
  };
}

/** `undefined` when the question names nothing that could be looked up. */
export function evidenceOn(question: string): Evidence | undefined {
  // This comes before the search through the written entries, so a question without a subject
  // never reaches them.
  const subject = subjectOf(question);
  if (!subject) return undefined;
  // The patterns see the whole question, so words that `subjectOf` cuts away can still pick an
  // entry. `studies` is held back because the caller gets the parsed articles in its place.
  const { studies, ...evidence } = known.find(([words]) => words.test(question))?.[1] ?? overviewOf(subject);
  // Without the trim, the line break that opens each template would count as a first, empty study
  // and push every number up by one.
  return { ...evidence, articles: studies.trim().split("\n").map(articleOf) };
}

/** What a question is about, without the words around it. */
export function subjectOf(question: string): string {
  // Order matters here. Line breaks become spaces first because `.` does not cross them in the
  // next two patterns. Then the lead-in goes, and then the qualifier at the end with all that
  // follows it. "¿Qué tratamiento de la artrosis a largo plazo hay?" becomes "la artrosis".
  const words = question
    .replace(/[¿?¡!|\s]+/g, " ")
    .replace(/^.*?(tratamiento de|estudios sobre|estudios de)\s+/i, "")
    .replace(/\s+(a largo plazo|en un análisis|alto en|bajo en).*$/i, "")
    .trim();
  // Three letters in a row make a subject, accented ones included: "TSH" passes and "B6" does not.
  // Longer subjects are cut at 80 characters. The empty string is what `evidenceOn` turns into
  // `undefined`.
  return /\p{L}{3}/u.test(words) ? words.slice(0, 80) : "";
}

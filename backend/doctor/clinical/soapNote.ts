import { conditions, medicines } from "./conditions";

interface Consultation {
  consultation_text: string;
  template_id?: string;
  vital_signs?: { bp?: string; hr?: string; temp?: string; spo2?: string };
}

type Section = "subjective" | "objective" | "assessment" | "plan";

/** Words with which a doctor passes to another part of the note. What follows stays there until the next ones. */
const turns: [Section, RegExp][] = [
  ["plan", /^(plan|tratamiento|se (pauta|sube|baja|inicia|suspende|recomienda|deriva)|pauto|recomiendo)\b/i],
  ["assessment", /^(impresi[oó]n|diagn[oó]stico|juicio|compatible con|assessment)/i],
  [
    "objective",
    /^((a la |en la |on )?(exploraci[oó]n|examination)|anal[ií]tica|auscultaci[oó]n|earlier lab)/i,
  ],
  ["subjective", /^(refiere|niega|acude|cuenta|reports|denies)\b/i],
];

const cues =
  /(?<=\s)(?=(?:a la exploraci[oó]n|exploraci[oó]n f[ií]sica|plan\b|se pauta|impresi[oó]n diagn|juicio cl[ií]nico|diagn[oó]stico\b|refiere|niega)(?:\s|:))/i;

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const sentence = (text: string) => capital(text) + (/[.!?]\p{Cf}*$/u.test(text) ? "" : ".");

/** Sorts what was said into the parts of the note. Dictated words come without full stops. */
function sorted(text: string): Record<Section, string[]> {
  const note: Record<Section, string[]> = { subjective: [], objective: [], assessment: [], plan: [] };
  let section: Section = "subjective";
  for (const part of text.split(/(?<=[.!?])\s+|\n+/).flatMap((part) => part.split(cues))) {
    // The recorder says of each line where it comes from.
    const said = part.replace(/^(Médico|Paciente|Notas rápidas):/, "").trim();
    if (!said) continue;
    section = turns.find(([, words]) => words.test(said))?.[0] ?? section;
    const withoutHeading = said.replace(
      /^(plan|tratamiento|diagn[oó]stico|a la exploraci[oó]n)\s*:?(\s+|$)/i,
      "",
    );
    if (withoutHeading) note[section].push(sentence(withoutHeading));
  }
  return note;
}

/** "Niega dolor torácico" names what the patient does not have. */
const affirmed = (sentences: string[]) =>
  sentences.join(" ").replace(/\b(niega|no refiere|sin|denies)\b[^.;]*/gi, "");

/** "Furosemida 40 mg", but not "LDL 130 mg/dL" and not "hasta 40 mg". */
const dosedWord =
  /(?<!\p{L})(?!hasta|dosis|tomar|m[aá]ximo|comprimido|c[aá]psula)(\p{L}{5,}) \d+(?:[.,]\d+)?\s?(?:mg|mcg|UI)(?![\p{L}/])/giu;

/** The medicines of a plan: those that are known here, and any other word with a dose. */
function scheduleOf(plan: string) {
  const taken = plan.replace(/\b(suspend|retir|evit|no tom|dejar de)[^.;,]*/gi, "");
  const known = medicines.map((medicine) => ({ ...medicine, place: taken.search(medicine.words) }));
  const others = [...taken.matchAll(dosedWord)]
    .filter(([found]) => !medicines.some(({ words }) => words.test(found)))
    .map(({ 1: word = "", index }) => ({ name: capital(word), purpose: "", place: index }));

  return [...known, ...others].flatMap(({ name, purpose, place }) => {
    if (place < 0) return [];
    const after = taken.slice(place).split(/[,;]\s|\.\s|\s(?:y|and)\s/)[0]!;
    const dose = /\d+(?:[.,]\d+)?\s?(?:mg|mcg|g|ml|UI)\b/i.exec(after)?.[0];
    const timing =
      /(?:cada \d+ horas|por la (?:noche|ma[ñn]ana|tarde)|al acostarse|en ayunas|con las comidas|si (?:hay )?dolor|(?:una vez|\w+ veces) al d[ií]a|at night)/i.exec(
        after,
      )?.[0];
    return [
      {
        medication: name,
        dose: dose ?? "La de su receta",
        timing: timing ? capital(timing) : "Según la receta",
        purpose,
      },
    ];
  });
}

/** What a pharmacy needs of a plan: tests, check-ups and advice stay in the note. */
export function prescriptionOf(plan: string): string[] {
  const lines = plan.split("\n");
  const medicines = lines.filter((line) => scheduleOf(line).length > 0);
  return medicines.length > 0 ? medicines : lines;
}

const templates: Record<string, { name: string; reminder?: string }> = {
  general: { name: "Medicina General" },
  cardiology: { name: "Cardiología", reminder: "Calcular el riesgo cardiovascular a 10 años." },
  pediatrics: { name: "Pediatría", reminder: "Revisar peso, talla y calendario de vacunas." },
  geriatrics: { name: "Geriatría", reminder: "Valorar caídas, autonomía y carga del cuidador." },
  digestive: { name: "Digestivo", reminder: "Preguntar por pérdida de peso y cambios del ritmo intestinal." },
};

/** Turns consultation notes into a SOAP note and a sheet for the patient, out of what they say and nothing else. */
export function soapNoteOf(consultation: Consultation) {
  const { consultation_text: text, template_id = "general", vital_signs = {} } = consultation;
  const note = sorted(text);
  const stated = affirmed(Object.values(note).flat());
  const found = conditions.filter(({ words }) => words.test(stated));
  const template = templates[template_id] ?? templates.general!;
  const plan = note.plan.join(" ");
  const followUp = /(?:control|revisi[oó]n|check-up) (en|in) ([^.,;]+)/i.exec(plan);

  const measured = [
    ["PA", vital_signs.bp],
    ["FC", vital_signs.hr],
    ["Temperatura", vital_signs.temp],
    ["SatO2", vital_signs.spo2],
  ].flatMap(([name, value]) => (value ? [`${name}: ${value}`] : []));

  return {
    soap_note: {
      subjective: note.subjective.join(" ") || "Sin datos de anamnesis en las notas.",
      objective:
        [measured.join(" · "), note.objective.join(" ")].filter(Boolean).join("\n") ||
        "Sin exploración ni constantes en las notas.",
      assessment:
        [...note.assessment, ...found.map(({ name }, place) => `${place + 1}. ${name}`)].join("\n") ||
        "Las notas no recogen un diagnóstico: complételo antes de firmar.",
      plan: [
        ...note.plan.flatMap((said) => said.split(", ").map(sentence)),
        ...(template.reminder ? [template.reminder] : []),
      ]
        .map((step) => `- ${step}`)
        .join("\n"),
    },
    suggested_icd10: found.map(({ code, name }) => ({ code, description: name })),
    template_name: template.name,
    patient_clear_sheet: {
      simple_diagnosis:
        found.map(({ plain }) => plain).join(" ") ||
        "Su médico le ha explicado en la consulta lo que le ocurre.",
      medication_schedule: scheduleOf(plan),
      red_flags: [...found.flatMap(({ redFlags }) => redFlags), "Un empeoramiento rápido o que le preocupe"],
      lifestyle_recommendations: found.flatMap(({ habits }) => habits),
      next_followup: followUp ? `En ${followUp[2]}` : "Pida cita si no mejora en unos días.",
    },
  };
}

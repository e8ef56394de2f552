/*
 * Fills in a template from the text of a consultation and its vital signs. The template is parsed
 * into nodes; a field gets its value from a pattern tied to its label, and a choice gets the
 * option that the text mentions. What is found goes into one record keyed by node id, and what
 * isn't found is left out of it.
 */
import {
  type FieldNode,
  parseTemplate,
  selectedOption,
  type TemplateOption,
} from "@/doctor/clinical/templates/templateLanguage";

interface VitalSigns {
  bp?: string;
  hr?: string;
  temp?: string;
  spo2?: string;
}

/**
 * Takes the number out of a measured value: "36,5 °C" gives 36,5 and "120/80 mmHg" gives 120/80.
 */
const FIGURE = /\d+(?:[.,/]\d+)?/;

/** The label of a field, how the notes say its value, and the vital sign that holds it. */
const BLANKS: [label: RegExp, said: RegExp, measured?: keyof VitalSigns][] = [
  [/^(TA|PA)$/, /\b(?:TA|PA|tensi[oó]n|presi[oó]n)\b\D{0,15}(\d{2,3}\/\d{2,3})/i, "bp"],
  [/^FC$/, /\b(?:FC|pulso|frecuencia card[ií]aca)\D{0,6}(\d{2,3})/i, "hr"],
  [/^temperatura$/i, /temperatura\D{0,6}(\d{2}(?:[.,]\d)?)/i, "temp"],
  [/^SatO2$/i, /(?:SatO2|saturaci[oó]n)\D{0,6}(\d{2,3})/i, "spo2"],
  [/^peso$/i, /\bpes[oa]\D{0,6}(\d+(?:[.,]\d+)?)/i],
  [/^HbA1c$/i, /HbA1c\D{0,6}(\d+(?:[.,]\d)?)/i],
  [/^días$/i, /hace (\d+) d[ií]as|(\d+) d[ií]as de evoluci/i],
  [/^tiempo de evolución$/i, /hace (\S+ (?:horas?|d[ií]as?|semanas?|mes(?:es)?|años?))/i],
  [/^plazo de control$/i, /(?:control|revisi[oó]n) en ([^.,;\n]+)/i],
  [/^motivo$/i, /(?:acude|consulta) por ([^.;\n]+)/i],
  [/^tratamiento actual$/i, /(?:en tratamiento con|\btoma) ([^.;\n]+)/i],
  [/^tratamiento$/i, /(?:plan:|se pauta) ([^.\n]+)/i],
  [/^diagnóstico$/i, /diagn[oó]stico(?::| de) ([^.\n]+)/i],
];

function blankIn(notes: string, vitalSigns: VitalSigns, { label }: FieldNode) {
  const [, said, measured] = BLANKS.find(([name]) => name.test(label)) ?? [];
  // A pattern may have two alternative groups, as the one for días does, so the first group that
  // matched is taken.
  const dictated = said?.exec(notes)?.slice(1).find(Boolean);
  // What was dictated wins over the measured vital sign.
  return dictated ?? (measured && vitalSigns[measured]?.match(FIGURE)?.[0]);
}

/** The longest option that the notes say word for word, and don't deny. */
function optionIn(notes: string, options: TemplateOption[]) {
  const text = notes.toLowerCase();
  const isSaid = ({ label }: TemplateOption) => {
    // Labels of five letters or fewer are skipped, since indexOf would also find them inside
    // longer words.
    const at = label.length > 5 ? text.indexOf(label.toLowerCase()) : -1;
    // A denial reaches as far as the next full stop or semicolon: "niega dolor torácico" rules the
    // option out, "No fuma. Dolor torácico" doesn't.
    return at >= 0 && !/\b(no|ni|sin|niega)\b[^.;]*$/.test(text.slice(0, at));
  };
  return options.filter(isSaid).sort((one, other) => other.label.length - one.label.length)[0];
}

/** The values of a template that the notes state; it guesses nothing. */
export function templateValuesOf(body: string, notes: string, vitalSigns: VitalSigns = {}) {
  const values: Record<string, string> = {};
  function fill(field: FieldNode) {
    const value = blankIn(notes, vitalSigns, field);
    if (value) values[field.id] = value;
  }
  for (const node of parseTemplate(body)) {
    if (node.type === "field") fill(node);
    if (node.type !== "choice") continue;
    const option = optionIn(notes, node.options);
    if (option) values[node.id] = String(node.options.indexOf(option));
    // The choice must be recorded first, because selectedOption reads it from values to tell whose
    // fields to fill.
    for (const part of selectedOption(node, values).parts) if (part.type === "field") fill(part);
  }
  return values;
}

import { withoutAccents } from "@/core/text";
import { backendKey, type Translate } from "./lookup";

/** The English name of a specialty is the one the system goes by; beside it the Spanish one. */
const SpecialtyNameTable: [english: string, spanish: string][] = [
  ["Allergology", "Alergología"],
  ["Anesthesiology and Resuscitation", "Anestesiología y Reanimación"],
  ["Gastroenterology", "Aparato Digestivo"],
  ["Cardiology", "Cardiología"],
  ["Endocrinology and Nutrition", "Endocrinología y Nutrición"],
  ["Clinical Pharmacology", "Farmacología Clínica"],
  ["Geriatrics", "Geriatría"],
  ["Hematology and Hemotherapy", "Hematología y Hemoterapia"],
  ["Immunology", "Inmunología"],
  ["Family and Community Medicine", "Medicina Familiar y Comunitaria"],
  ["Physical Medicine and Rehabilitation", "Medicina Física y Rehabilitación"],
  ["Intensive Care Medicine", "Medicina Intensiva"],
  ["Internal Medicine", "Medicina Interna"],
  ["Legal and Forensic Medicine", "Medicina Legal y Forense"],
  ["Nuclear Medicine", "Medicina Nuclear"],
  ["Preventive Medicine and Public Health", "Medicina Preventiva y Salud Pública"],
  ["Occupational Medicine", "Medicina del Trabajo"],
  ["Microbiology and Parasitology", "Microbiología y Parasitología"],
  ["Nephrology", "Nefrología"],
  ["Pulmonology", "Neumología"],
  ["Neurology", "Neurología"],
  ["Clinical Neurophysiology", "Neurofisiología Clínica"],
  ["Medical Oncology", "Oncología Médica"],
  ["Radiation Oncology", "Oncología Radioterápica"],
  ["Psychiatry", "Psiquiatría"],
  ["Child and Adolescent Psychiatry", "Psiquiatría Infantil y de la Adolescencia"],
  ["Rheumatology", "Reumatología"],
  ["Diagnostic Radiology", "Radiodiagnóstico"],
  ["Clinical Laboratory", "Análisis Clínicos"],
  ["Pathology", "Anatomía Patológica"],
  ["Emergency Medicine", "Medicina de Urgencias y Emergencias"],
  ["Angiology and Vascular Surgery", "Angiología y Cirugía Vascular"],
  ["Cardiovascular Surgery", "Cirugía Cardiovascular"],
  ["General and Digestive Surgery", "Cirugía General y del Aparato Digestivo"],
  ["Oral and Maxillofacial Surgery", "Cirugía Oral y Maxilofacial"],
  ["Orthopedic Surgery and Traumatology", "Cirugía Ortopédica y Traumatología"],
  ["Pediatric Surgery", "Cirugía Pediátrica"],
  ["Plastic, Aesthetic and Reconstructive Surgery", "Cirugía Plástica, Estética y Reparadora"],
  ["Thoracic Surgery", "Cirugía Torácica"],
  ["Dermatology and Venereology", "Dermatología Médico-Quirúrgica y Venereología"],
  ["Obstetrics and Gynecology", "Obstetricia y Ginecología"],
  ["Ophthalmology", "Oftalmología"],
  ["Otorhinolaryngology", "Otorrinolaringología"],
  ["Urology", "Urología"],
  ["Pediatrics", "Pediatría"],
  ["Neurosurgery", "Neurocirugía"],
];

/** What people call a specialty in Spanish, and the specialty's English name. */
const SpecialtyAliasTable: [alias: string, english: string][] = [
  ["Medicina General", "General Medicine"],
  ["Atención Primaria", "Family and Community Medicine"],
  ["Traumatología", "Orthopedic Surgery and Traumatology"],
  ["Dermatología", "Dermatology and Venereology"],
  ["Ginecología", "Obstetrics and Gynecology"],
  ["Endocrinología", "Endocrinology and Nutrition"],
  ["Gastroenterología", "Gastroenterology"],
  ["Digestivo", "Gastroenterology"],
  ["Oncología", "Medical Oncology"],
  ["Urgencias", "Emergency Medicine"],
];

const LanguageNameTable: ReadonlyMap<string, string> = new Map([
  ["es", "Español"],
  ["en", "Inglés"],
  ["fr", "Francés"],
  ["de", "Alemán"],
  ["it", "Italiano"],
  ["pt", "Portugués"],
  ["ca", "Catalán"],
  ["ar", "Árabe"],
  ["zh", "Chino"],
  ["ru", "Ruso"],
  ["ja", "Japonés"],
  ["ko", "Coreano"],
  ["nl", "Neerlandés"],
  ["pl", "Polaco"],
  ["ro", "Rumano"],
  ["bg", "Búlgaro"],
  ["el", "Griego"],
  ["tr", "Turco"],
  ["uk", "Ucraniano"],
  ["hi", "Hindi"],
]);

const spanishNames = new Map([...SpecialtyNameTable, ["General Medicine", "Medicina General"]]);
const englishNames = new Map([
  ...SpecialtyNameTable.map(([english, spanish]) => [spanish, english] as const),
  ...SpecialtyAliasTable,
]);
const englishNamesFolded = new Map([...englishNames].map(([name, english]) => [name.toLowerCase(), english]));

function slug(name: string): string {
  return withoutAccents(name)
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "_")
    .replace(/^_|_$/g, "");
}

/**
 * A doctor's specialty in the interface language. It is stored as free text, in Spanish or in English;
 * a name that we don't know comes back as it is.
 */
export function translateSpecialty<Name extends string | null | undefined>(
  name: Name,
  language: string,
  t?: Translate,
): string | Name {
  if (!name) return name;
  const written = name.trim();
  const english = englishNames.get(written) ?? englishNamesFolded.get(written.toLowerCase()) ?? written;
  if (language === "es") return spanishNames.get(english) ?? written;
  if (language === "en" || !t) return english;
  return t(backendKey(`catalog_specialty_${slug(english)}`), english) || english;
}

/** The name of a language in the interface language; `fallbackName` is the one that came with the code. */
export function languageDisplayName(
  code: string | undefined,
  fallbackName: string,
  language: string,
): string {
  const spanish = language === "es" && code && LanguageNameTable.get(code);
  if (spanish) return spanish;
  if (language === "en" || !code) return fallbackName;
  try {
    return new Intl.DisplayNames([language], { type: "language" }).of(code) || fallbackName;
  } catch {
    return fallbackName;
  }
}

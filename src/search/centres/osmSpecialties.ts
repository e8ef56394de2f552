/*
 * Translates OpenStreetMap's specialty codes into names for the interface. A code is first looked
 * up in a fixed table of English names, and the name then goes through translateSpecialty. Several
 * codes may share one name, as "general" and "community" do, so the result can be shorter than the
 * input. The table is a Map, in which a code such as "constructor" finds nothing inherited.
 */
import { translateSpecialty } from "@/i18n/catalogTranslations";
import type { Translate } from "@/i18n/lookup";

/** OpenStreetMap's codes of healthcare specialities, with the English names that we translate from. */
const OSM_SPECIALTY_NAMES = new Map(
  Object.entries({
    allergology: "Allergology",
    anaesthetics: "Anesthesiology and Resuscitation",
    anaesthesiology: "Anesthesiology and Resuscitation",
    gastroenterology: "Gastroenterology",
    cardiology: "Cardiology",
    endocrinology: "Endocrinology and Nutrition",
    geriatrics: "Geriatrics",
    haematology: "Hematology and Hemotherapy",
    immunology: "Immunology",
    general: "Family and Community Medicine",
    community: "Family and Community Medicine",
    physiatry: "Physical Medicine and Rehabilitation",
    intensive: "Intensive Care Medicine",
    internal: "Internal Medicine",
    nuclear: "Nuclear Medicine",
    nephrology: "Nephrology",
    pulmonology: "Pulmonology",
    pneumology: "Pulmonology",
    neurology: "Neurology",
    oncology: "Medical Oncology",
    radiotherapy: "Radiation Oncology",
    psychiatry: "Psychiatry",
    child_psychiatry: "Child and Adolescent Psychiatry",
    rheumatology: "Rheumatology",
    radiology: "Diagnostic Radiology",
    diagnostic_radiology: "Diagnostic Radiology",
    pathology: "Pathology",
    emergency: "Emergency Medicine",
    vascular_surgery: "Angiology and Vascular Surgery",
    cardiothoracic_surgery: "Cardiovascular Surgery",
    surgery: "General and Digestive Surgery",
    general_surgery: "General and Digestive Surgery",
    dental_oral_maxillo_facial_surgery: "Oral and Maxillofacial Surgery",
    orthopaedics: "Orthopedic Surgery and Traumatology",
    trauma: "Orthopedic Surgery and Traumatology",
    paediatric_surgery: "Pediatric Surgery",
    plastic_surgery: "Plastic, Aesthetic and Reconstructive Surgery",
    thoracic_surgery: "Thoracic Surgery",
    dermatology: "Dermatology and Venereology",
    gynaecology: "Obstetrics and Gynecology",
    obstetrics: "Obstetrics and Gynecology",
    ophthalmology: "Ophthalmology",
    otolaryngology: "Otorhinolaryngology",
    urology: "Urology",
    paediatrics: "Pediatrics",
    neurosurgery: "Neurosurgery",
  }),
);

/** Each name once, in the interface language; codes that we don't know are left out. */
export function specialtyNamesFromCodes(
  codes: readonly string[] | undefined,
  language: string,
  t?: Translate,
): string[] {
  // An unknown code yields an empty array, which flatMap flattens away, so no gaps are left to
  // filter out. Missing codes are treated as an empty list and give an empty result.
  const names = (codes ?? []).flatMap((code) => OSM_SPECIALTY_NAMES.get(code) ?? []);
  // Duplicates are removed after translating, so two English names that read alike in the chosen
  // language also merge. A Set keeps the order of first appearance: gynaecology, obstetrics,
  // urology gives two names, the shared one first.
  return [...new Set(names.map((name) => translateSpecialty(name, language, t)))];
}

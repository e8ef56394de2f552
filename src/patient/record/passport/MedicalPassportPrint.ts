import { contactsIn, readableContact } from "@/health/emergencyContact";
import { NONE_WORDS, splitItems } from "@/health/freeText";
import type { PatientProfile } from "@/health/patientProfile";
import { ageOf, bodyMassIndexOf, NO_BLOOD_TYPE, orUnspecified, unplannedOf } from "@/health/profileValues";
import type { TextKey } from "@/i18n/lookup";
import { escapeHtml, writtenHtml } from "@/ui/text/printPdf";
import { passportPrintStyles } from "./passportPrintStyles";
import { type PassportRecords, passportRecordSections, printedSection, type Words } from "./passportRecords";

const splitProfileItems = (text: string | undefined) => splitItems(text, { without: NONE_WORDS, once: true });

/** Some of the catalog's labels carry the marks that once joined them to their neighbours. */
const cleanPrintLabel = (text: string) => text.replace(/^[\s·:–-]+|[\s:]+$/g, "");

interface PassportContent {
  profile: Partial<PatientProfile>;
  name: string;
  records: PassportRecords;
  /** The address of the emblem, once it is known to load. */
  emblem?: string;
}

function patientBlock({ profile, name }: PassportContent, { t }: Words): string {
  const label = (key: TextKey) => escapeHtml(cleanPrintLabel(t(key)));
  const tile = (look: string, key: TextKey, value: string, below = "") =>
    `<div class="tl-tile ${look}"><div class="k">${label(key)}</div><div class="v">${writtenHtml(value)}</div>${below}</div>`;

  const { date_of_birth, gender, medical_notes } = profile;
  const index = bodyMassIndexOf(profile);
  const age = escapeHtml(t("medicalhistory_print_age", { age: ageOf(profile) ?? "--" }));
  const basics = [
    date_of_birth &&
      `${label("medicalhistory_fecha_nacimiento")} ${writtenHtml(date_of_birth)} <bdi>${age}</bdi>`,
    gender && writtenHtml(orUnspecified(gender, t)),
  ].filter(Boolean);

  return `<div class="tl-patient">
    <h2>${writtenHtml(name)}</h2>
    ${basics.length > 0 ? `<p class="tl-sub">${basics.join(" · ")}</p>` : ""}
    <div class="tl-tiles">
      ${tile("blood", "medicalhistory_grupo_sanguineo_2", profile.blood_type || NO_BLOOD_TYPE)}
      ${tile("", "medicalhistory_imc", index.value ?? "--", `<div class="tl-muted">${escapeHtml(t(index.label))}</div>`)}
      ${tile("", "medicalhistory_donante_de_organos_4", orUnspecified(profile.organ_donor, t))}
      ${tile("small", "medicalhistory_seguro_medico", orUnspecified(profile.insurance_provider, t))}
    </div>
    ${medical_notes ? `<div class="tl-alert"><b>${label("medicalhistory_alerta_medica_2")}</b>${writtenHtml(medical_notes)}</div>` : ""}
  </div>`;
}

/** The medical passport: the profile and the latest of the record, on paper that a hospital can read. */
export function passportPrintout(content: PassportContent, words: Words): [title: string, body: string] {
  const { profile, name, records, emblem } = content;
  const { t, locale } = words;

  function chipSection(colour: string, heading: TextKey, items: string[], fallback: TextKey, note = "") {
    const chips = items.map((item) => `<span class="tl-chip ${colour}">${writtenHtml(item)}</span>`).join("");
    const html = chips
      ? `<div class="tl-chips">${chips}</div>${note && `<p class="tl-muted">${escapeHtml(note)}</p>`}`
      : `<p class="tl-muted">${escapeHtml(t(fallback))}</p>`;
    return printedSection(colour, cleanPrintLabel(t(heading)), html);
  }

  const recordPart = passportRecordSections(records, words);
  const named = unplannedOf(profile, records.meds);
  // "None" is printed only when the plan is known to be empty.
  const printsNamed = named.length > 0 || (records.meds && !recordPart);
  const beside = records.meds?.length ? t("shf_profile_only") : "";

  const body = `${passportPrintStyles}
    <header class="tl-head">
      <div class="tl-brand">
        ${emblem ? `<img src="${escapeHtml(emblem)}" alt="">` : ""}
        <div><h1>TELAU</h1><p>${escapeHtml(cleanPrintLabel(t("medicalhistory_ficha_medica_de_emergencia")))}</p></div>
      </div>
      <div class="tl-date">
        ${escapeHtml(t("medicalhistory_generado_automaticamente_por_telau_a"))}<br>
        <b>${escapeHtml(new Date().toLocaleString(locale, { dateStyle: "long", timeStyle: "short" }))}</b>
      </div>
    </header>
    ${patientBlock(content, words)}
    ${chipSection("red", "medicalhistory_alergias_conocidas", splitProfileItems(profile.allergies), "medicalhistory_no_registradas")}
    ${chipSection("", "medicalhistory_enfermedades_cronicas", splitProfileItems(profile.chronic_conditions), "none_female")}
    ${printsNamed ? chipSection("violet", "medicalhistory_medicacion_activa", named, "none_female", beside) : ""}
    ${recordPart}
    ${chipSection("", "medicalhistory_contacto_emergencia", contactsIn(profile.emergency_contact).map(readableContact), "not_specified")}
    <footer class="tl-foot">${escapeHtml(t("medicalhistory_documento_medico_informativo_y_tacti"))}</footer>`;
  return [t("medicalhistory_pasaporte_medico", { safeName: name }), body];
}

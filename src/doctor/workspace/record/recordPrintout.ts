import { hoursText } from "@/health/medications";
import { unplannedOf } from "@/health/profileValues";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import type { TextKey } from "@/i18n/lookup";
import type { I18n } from "@/i18n/useI18n";
import { escapeHtml, printPdf, writtenHtml } from "@/ui/text/printPdf";
import type { ShownRecord } from "../patients/useOpenPatient";
import { measuresOf } from "./patientRecord";

type Texts = Pick<I18n, "t" | "language" | "locale">;

/** The record on paper. What patients wrote stays in their own words. */
export function printPatientRecord(shown: ShownRecord, name: string, texts: Texts) {
  const title = texts.t("doctordashboard_expediente_clinico", { patientName: name });
  void printPdf(title, recordBody(shown, name, texts));
}

function recordBody({ record, failed }: ShownRecord, name: string, { t, language, locale }: Texts): string {
  const { profile, medications, smart_referral: referral } = record;
  const text = (key: TextKey) => escapeHtml(t(key));
  const cell = (label: TextKey, value: unknown, style = "") =>
    `<div><div class="label">${text(label)}</div><div class="value"${style}>${writtenHtml(value)}</div></div>`;
  // Paper outlives the moment in which the record could not be loaded: it must not deny an allergy.
  const none = (key: TextKey) => (failed ? "--" : t(key));

  const cells = [
    cell("name", name),
    cell("date_of_birth", profile.date_of_birth || "--"),
    cell("gender", profile.gender || "--"),
    cell("blood_type_label", profile.blood_type || "N/A", ' style="color:#c8242f"'),
    cell("allergies", profile.allergies || none("doctordashboard_ninguna_alergia_registrada")),
    cell(
      "chronic_conditions_label",
      profile.chronic_conditions || none("doctordashboard_sin_condiciones_cronicas_registradas"),
    ),
    cell("doctordashboard_altura_peso", measuresOf(profile)),
    cell("emergency_contact", profile.emergency_contact || "--"),
  ];

  const related = referral?.matched
    ? `<div class="referral-box">
        <h3>${text("dda_related_title")}</h3>
        <p><strong>${text("dda_specialty_label")}</strong>
          ${writtenHtml(translateSpecialty(referral.recommended_specialty, language, t))}</p>
        <p><strong>${text("doctordashboard_motivo_clinico")}</strong> ${writtenHtml(referral.reason)}</p>
      </div>`
    : "";

  const columns = ["doctordashboard_farmaco", "dosage", "frequency", "schedule"] as const;
  const rows = medications.map(
    (medication) =>
      // The heading speaks of active treatment: a paused one says that it is not.
      `<tr><td><strong>${writtenHtml(medication.medication_name)}</strong>${medication.is_active ? "" : ` (${text("doctordashboard_pausado")})`}</td>${[
        medication.dosage,
        medication.frequency,
        hoursText(medication, t),
      ]
        .map((value) => `<td>${writtenHtml(value || "--")}</td>`)
        .join("")}</tr>`,
  );
  const table =
    rows.length > 0
      ? `<table><thead><tr>${columns.map((key) => `<th>${text(key)}</th>`).join("")}</tr></thead>
          <tbody>${rows.join("")}</tbody></table>`
      : "";
  // A paused one that the profile names may be taken all the same.
  const named = unplannedOf(
    profile,
    medications.filter(({ is_active }) => is_active),
  );
  const beside =
    named.length > 0
      ? `<p>${text("shf_profile_only")}: ${named.map((name) => `<strong>${writtenHtml(name)}</strong>`).join(", ")}</p>`
      : "";
  const treatment = table + beside || `<p>${escapeHtml(none("doctordashboard_no_active_medications"))}</p>`;

  return `
    <div class="header">
      <h1><span class="brand">TELAU</span> ${text("doctordashboard_expediente_clinico_oficial")}</h1>
      <p>${text("doctordashboard_historial_medico_integral_del_pacien")} ${text("app_slogan")}</p>
    </div>
    ${failed ? `<p><span class="badge alert-badge">${text("error_loading_record")}</span></p>` : ""}
    <h2>${text("patient_record")}</h2>
    <div class="grid">${cells.join("")}</div>
    ${related}
    <h2>${text("doctordashboard_tratamiento_farmacologico_activo")}</h2>
    ${treatment}
    <div class="footer">
      ${text("doctordashboard_documento_emitido_por_telau_ai")} ${escapeHtml(new Date().toLocaleString(locale))}
    </div>`;
}

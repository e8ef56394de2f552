import { LONG_DATE } from "@/core/dates";
import { expandDoseText } from "@/health/doseText";
import { type Medication, scheduleText } from "@/health/medications";
import { emergencyNumber } from "@/i18n/country";
import type { TextKey } from "@/i18n/lookup";
import type { I18n } from "@/i18n/useI18n";
import { escapeHtml, writtenHtml } from "@/ui/text/printPdf";

const styles = `<style>
  body { padding: 0; }
  .header p { font-size: 15px; }
  .plan-note { margin-bottom: 20px; padding: 12px 16px; border: 1px solid #bfdbfe; border-radius: 12px; background: #eff6ff; font-size: 14px; }
  .plan { font-size: 16px; }
  .plan td { padding: 12px; overflow-wrap: anywhere; }
  .plan th { font-size: 13px; white-space: nowrap; }
  .plan tr { break-inside: avoid; }
  .plan .tick { width: 1%; text-align: center; }
  .plan .box { width: 30px; height: 30px; margin: auto; border: 2px solid #0b1a30; border-radius: 6px; }
  .plan-foot { display: grid; grid-template-columns: 1fr 1fr; gap: 24px; margin-top: 28px; padding-top: 14px;
    border-top: 2px dashed #94a3b8; font-size: 13px; break-inside: avoid; }
</style>`;

/** The day's plan with a box to tick for each medicine, large enough for the fridge door. */
export function planPrintout(
  medications: readonly Medication[],
  patient: string,
  { t, locale, country }: Pick<I18n, "t" | "locale" | "country">,
): [title: string, body: string] {
  const say = (key: TextKey) => escapeHtml(t(key));
  const today = new Date().toLocaleDateString(locale, { weekday: "long", ...LONG_DATE });

  const rows = medications.map((medication) => {
    const when = expandDoseText(scheduleText(medication, t), t);
    return `<tr>
      <td>💊 <b>${writtenHtml(medication.medication_name)}</b></td>
      <td>${writtenHtml(medication.dosage || t("patienttreatments_segun_indicacion_medica"))}</td>
      <td>${writtenHtml(when || t("patienttreatments_horario_habitual"))}</td>
      <td class="tick"><div class="box"></div></td>
    </tr>`;
  });

  const body = `${styles}
    <div class="header">
      <h1><span class="brand">TELAU</span> — ${say("medplan_title")}</h1>
      <p>${say("medplan_sub")} • <b>${writtenHtml(patient)}</b></p>
      <p>${say("medplan_date")}: ${escapeHtml(today)}</p>
    </div>
    <div class="plan-note">📌 <b>${say("medplan_instructions_title")}</b> ${say("medplan_instructions")}</div>
    <table class="plan">
      <thead><tr>
        <th>${say("medplan_col_med")}</th><th>${say("medplan_col_dose")}</th>
        <th>${say("medplan_col_time")}</th><th class="tick">${say("medplan_col_taken")}</th>
      </tr></thead>
      <tbody>${rows.join("")}</tbody>
    </table>
    <div class="plan-foot">
      <div>
        <b>${say("medplan_emergency")}</b> ${writtenHtml(emergencyNumber(country))}<br>
        <b>${say("medplan_center")}</b> ${say("medplan_center_text")}
      </div>
      <div><b>${say("medplan_safety")}</b> ${say("medplan_safety_text")}</div>
    </div>`;
  return [`Plan_Medicacion_${patient.replace(/\s+/g, "_")}`, body];
}

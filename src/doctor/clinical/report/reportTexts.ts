import type { Translate } from "@/i18n/lookup";
import type { I18n } from "@/i18n/useI18n";
import { escapeHtml, writtenHtml } from "@/ui/text/printPdf";
import { SPEAKER_NAMES, type TranscriptSegment } from "../recorder/transcript";
import type { SoapNoteResult } from "../soapNote/api";

type Texts = Pick<I18n, "t" | "locale">;

/** A report with whom and what it is about. */
export interface Report {
  result: SoapNoteResult;
  patientName?: string;
  reason: string;
}

/** What the AI is given to draft from. */
export function consultationText(
  { reason, segments, notes }: { reason: string; segments: TranscriptSegment[]; notes: string },
  t: Translate,
): string {
  return [
    reason && `${t("tx_reason")}: ${reason}`,
    segments.map(({ speaker, text }) => `${t(SPEAKER_NAMES[speaker])}: ${text}`).join("\n"),
    notes && `${t("tx_notes")}: ${notes}`,
  ]
    .filter(Boolean)
    .join("\n\n");
}

export const soapRows = ({ soap_note }: SoapNoteResult, t: Translate) => [
  { letter: "S", label: t("tx_soap_s"), text: soap_note.subjective },
  { letter: "O", label: t("tx_soap_o"), text: soap_note.objective },
  { letter: "A", label: t("tx_soap_a"), text: soap_note.assessment },
  { letter: "P", label: t("tx_soap_p"), text: soap_note.plan },
];

export const icdCodes = ({ suggested_icd10 = [] }: SoapNoteResult) =>
  suggested_icd10.map(({ code = "", description = "" }) => `${code} ${description}`.trim()).join("; ");

/** Closes every copy that leaves the screen, with the moment at which the copy was made. */
const attestedLine = ({ t, locale }: Texts) =>
  t("ai_attested_line", { date: new Date().toLocaleString(locale) });

/** An attested report, as it is saved and sent. */
export function reportMarkdown({ result, patientName, reason }: Report, texts: Texts): string {
  const { t } = texts;
  const codes = icdCodes(result);
  return [
    `# ${t("tx_report_title")}`,
    ...(patientName ? [`${t("tx_patient")}: ${patientName}`] : []),
    ...(reason ? [`${t("tx_reason")}: ${reason}`] : []),
    ...soapRows(result, t).flatMap(({ label, text = "" }) => ["", `## ${label}`, text]),
    ...(codes ? ["", `${t("tx_icd")}: ${codes}`] : []),
    "",
    "---",
    attestedLine(texts),
  ].join("\n");
}

/** An attested report, on paper. */
export function reportPrintout({ result, patientName, reason }: Report, texts: Texts): string {
  const { t, locale } = texts;
  const codes = icdCodes(result);
  const about = [new Date().toLocaleDateString(locale), patientName, reason].filter(Boolean);
  const parts = soapRows(result, t).map(
    ({ label, text }) =>
      `<h2>${escapeHtml(label)}</h2><p dir="auto" style="white-space:pre-wrap">${escapeHtml(text)}</p>`,
  );
  return `<div class="header">
      <h1>${escapeHtml(t("tx_report_title"))}</h1>
      <p>${about.map(writtenHtml).join(" · ")}</p>
    </div>
    ${parts.join("")}
    ${codes && `<p><strong>${escapeHtml(t("tx_icd"))}:</strong> ${writtenHtml(codes)}</p>`}
    <p class="footer">${escapeHtml(attestedLine(texts))}</p>`;
}

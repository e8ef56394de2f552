/*
 * Turns an analysis into an HTML report and gives it to printPdf when the button is pressed. The
 * report is put together from plain strings, so React escapes nothing here: translations and
 * values have to pass through escapeHtml before they reach the markup.
 */
import { Printer } from "lucide-react";
import { useState } from "react";
import { medicationText } from "@/health/documents";
import { biomarkerVerdict, valueText } from "@/health/labValues";
import type { TextKey, Translate } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { escapeHtml, printPdf } from "@/ui/text/printPdf";
import type { ShownAnalysis } from "../documents/shownAnalysis";

/**
 * The literal types from "as const" let these keys pass as TextKey.
 */
const verdictTexts = { high: "lab_pdf_high", low: "lab_pdf_low", in: "lab_pdf_in" } as const;

/**
 * The summary section is there even without a summary, with a standard sentence in its place,
 * while an empty list drops its whole section, heading included. Both lists are mapped without a
 * check, so the analysis must bring them, if only empty.
 */
function reportHtml(analysis: ShownAnalysis, t: Translate, locale: string): string {
  const { summary, biomarcadores, medicamentos, filename } = analysis;
  const text = (key: TextKey) => escapeHtml(t(key));
  // Left unescaped here because the template escapes the finished sentence; doing it in both
  // places would garble a file name with "&". The date is the day of printing, not that of the
  // document.
  const about = t("docanalyzer_pdf_meta", {
    date: new Date().toLocaleDateString(locale),
    document: filename || t("documentanalyzer_estudio_clinico"),
  });
  // The order of these columns must match the order of the cells in each row below.
  const columns = (["parameter", "value", "reference", "status"] as const).map(
    (column) => `<th>${text(`docanalyzer_pdf_col_${column}`)}</th>`,
  );
  const rows = biomarcadores.map((biomarker) => {
    // Without a verdict the status cell gets a dash, so a value that could not be judged is not
    // passed off as normal.
    const verdict = biomarkerVerdict(biomarker);
    return `<tr>
      <td><strong>${escapeHtml(biomarker.parametro)}</strong></td>
      <td><bdi>${escapeHtml(valueText(biomarker))}</bdi></td>
      <td><bdi dir="ltr">${escapeHtml(biomarker.rango_referencia || "-")}</bdi></td>
      <td>${verdict ? text(verdictTexts[verdict]) : "—"}</td>
    </tr>`;
  });
  const badges = medicamentos.map(
    (item) => `<span class="badge med-badge">${escapeHtml(medicationText(item))}</span>`,
  );
  return `
    <div class="header"><h1>${text("docanalyzer_pdf_title")}</h1><p>${escapeHtml(about)}</p></div>
    <h2>${text("docanalyzer_pdf_section_summary")}</h2>
    <p dir="auto" style="white-space: pre-line">${escapeHtml(summary || t("documentanalyzer_estudio_procesado_correctamente"))}</p>
    ${rows.length > 0 ? `<h2>${text("docanalyzer_pdf_section_biomarkers")}</h2><table><tr>${columns.join("")}</tr>${rows.join("")}</table>` : ""}
    ${badges.length > 0 ? `<h2>${text("docanalyzer_pdf_section_medications")}</h2><div>${badges.join("")}</div>` : ""}`;
}

interface DocumentReportPrintProps {
  analysis: ShownAnalysis;
}

/** Prints the analysis, or saves it as PDF through the print dialog. */
export function DocumentReportPrint({ analysis }: DocumentReportPrintProps) {
  const { t, locale } = useI18n();
  const [printing, setPrinting] = useState(false);

  async function print() {
    setPrinting(true);
    // The report is built at the press, from the analysis and language of that moment.
    await printPdf(t("docanalyzer_pdf_title"), reportHtml(analysis, t, locale));
    setPrinting(false);
  }

  return (
    <Button variant="secondary" size="sm" icon={Printer} loading={printing} onClick={print}>
      {t("documentanalyzer_descargar_informe_pdf")}
    </Button>
  );
}

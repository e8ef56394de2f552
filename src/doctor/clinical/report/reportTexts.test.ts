import { expect, test } from "vitest";
import es from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { reportMarkdown, reportPrintout } from "./reportTexts";

const texts = { t: translateWith([es]), locale: "es-ES" };

test("the Markdown keeps an empty part, leaves out what is not known and ends with the attestation", () => {
  const result = {
    soap_note: { subjective: "Tos.\nSin fiebre.", assessment: "Catarro.", plan: "Reposo." },
    suggested_icd10: [{ code: "J00", description: "Resfriado" }, { code: "R05" }],
  };
  const [report, attestation] = reportMarkdown({ result, patientName: "Ana", reason: "" }, texts).split(
    "\n\n---\n",
  );
  expect(report).toBe(
    "# Informe de la consulta\nPaciente: Ana\n\n## Subjetivo\nTos.\nSin fiebre.\n\n## Objetivo\n\n\n" +
      "## Análisis / Evaluación\nCatarro.\n\n## Plan\nReposo.\n\nCIE-10 sugeridos: J00 Resfriado; R05",
  );
  expect(attestation).toMatch(/^Revisado y validado por el médico el \d+\/\d+\/\d{4}, \d+:\d\d/);
});

test("nothing written becomes markup on paper", () => {
  const written = "<img src=x>";
  const result = { soap_note: { plan: written }, suggested_icd10: [{ code: written }] };
  const page = reportPrintout({ result, patientName: written, reason: written }, texts);
  expect(page).not.toContain("<img");
  expect(page.match(/&lt;img/g)).toHaveLength(4);
});

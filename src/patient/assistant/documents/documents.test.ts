/*
 * Feeds shownAnalysisOf a stored document whose analysis still holds a null list, a null entry and
 * fields of its upload, and checks what remains to be shown.
 */
import { expect, test } from "vitest";
import type { DocumentAnalysis } from "@/health/documents";
import { shownAnalysisOf } from "./shownAnalysis";

test("a stored analysis opens with lists that are missing, and without what belonged to its upload", () => {
  const kept = {
    summary: "Todo en orden",
    biomarcadores: null,
    hallazgos: [null, "Leve anemia"],
    draft_id: "draft-1",
    filename: "subida.pdf",
    pregunta_seguimiento: "¿Te cansas?",
  };
  const document = { id: 7, filename: "informe.pdf", analysis_result: kept as unknown as DocumentAnalysis };
  const shown = shownAnalysisOf(document);
  expect(shown).toMatchObject({
    filename: "informe.pdf",
    summary: "Todo en orden",
    biomarcadores: [],
    preguntas_medico: [],
    hallazgos: ["Leve anemia"],
  });
  // toMatchObject lets extra properties pass, so the fields that must be gone need checks of their
  // own.
  expect(shown).not.toHaveProperty("draft_id");
  expect(shown).not.toHaveProperty("pregunta_seguimiento");
});

import { describe, expect, test } from "vitest";
import type { DocumentAnalysis, PatientDocument } from "@/health/documents";
import { buildDocumentFacts, findFactSource, groupFactsBySources } from "./facts";

const document = (id: number, date: string, analysis_result: DocumentAnalysis | string): PatientDocument => ({
  id,
  filename: `${id}.pdf`,
  fecha_documento: date,
  analysis_result,
});

describe("what the documents say", () => {
  test("one diagnosis in several documents is one fact in the newest words, with each document once", () => {
    const { diagnoses } = buildDocumentFacts([
      document(1, "2024-01-10", { diagnosticos: ["hipertension  arterial"] }),
      document(2, "2026-02-01", { diagnosticos: ["Hipertensión arterial", "Hipertensión Arterial", "Y"] }),
    ]);
    expect(diagnoses).toMatchObject([{ text: "Hipertensión arterial", sources: [{ id: 2 }, { id: 1 }] }]);
  });

  test("lab results of two documents stay apart, and a zero is a value", () => {
    const glucose = { parametro: "Glucosa", valor: 92, unidad: "mg/dL" };
    const { results } = buildDocumentFacts([
      document(1, "2026-01-01", { biomarcadores: [glucose, glucose] }),
      document(2, "2026-02-01", {
        biomarcadores: [glucose, { parametro: "Bilirrubina", valor: 0, unidad: "mg/dL", estado: "Elevado" }],
      }),
    ]);
    expect(results.map(({ text, sources, state }) => [text, sources[0]?.id, state])).toEqual([
      ["Glucosa: 92 mg/dL", 2, ""],
      ["Bilirrubina: 0 mg/dL", 2, "elevado"],
      ["Glucosa: 92 mg/dL", 1, ""],
    ]);
  });

  test("an analysis is read from its text, items as records; what cannot be read is passed over", () => {
    const stored = JSON.stringify({
      medicamentos: [{ medication_name: "Enalapril", dosage: "", frequency: "1 al día" }],
      hallazgos: [{ descripcion: "Pulmones limpios" }, {}],
    });
    const facts = buildDocumentFacts([
      document(1, "2026-01-01", "{broken"),
      document(2, "2026-01-01", stored),
    ]);
    expect(facts.meds[0]?.text).toBe("Enalapril · 1 al día");
    expect(facts.findings.map(({ text }) => text)).toEqual(["Pulmones limpios"]);
  });

  test.each([
    ["asma", 2],
    ["ASMÁ", 2],
    ["plasma", 3],
    ["fibrosis (leve)", 1],
    ["fibrosis", 1],
    ["", undefined],
    ["lupus", undefined],
  ])("the source of “%s” is the document that names it as a whole word", (term, id) => {
    const facts = buildDocumentFacts([
      document(3, "2026-03-01", { hallazgos: ["Plasma normal", "Sin asma ahora"] }),
      document(2, "2025-01-01", { diagnosticos: ["Asma bronquial"] }),
      document(1, "2024-01-01", { diagnosticos: ["Fibrosis (leve)"] }),
    ]);
    expect(findFactSource(term, facts)?.id).toBe(id);
  });

  test("facts with the same documents stand together", () => {
    const { findings } = buildDocumentFacts([
      document(2, "2026-01-02", { hallazgos: ["Uno", "Dos", "Tres"] }),
      document(1, "2026-01-01", { hallazgos: ["Dos"] }),
    ]);
    const texts = groupFactsBySources(findings).map((group) => group.map(({ text }) => text));
    expect(texts).toEqual([["Uno", "Tres"], ["Dos"]]);
  });
});

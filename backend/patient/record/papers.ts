import { type DocumentAnalysis, medicationText } from "@/health/documents";

/** An analysis as this backend writes it. */
export interface StoredAnalysis extends DocumentAnalysis {
  resumen: string;
  hallazgos?: string[];
  diagnosticos?: string[];
}

/** What was read in a document, before it lies in anybody's record. */
export interface Paper {
  filename: string;
  category: "radiografia" | "foto_clinica" | "receta" | "analitica" | "informe";
  titulo?: string;
  medico?: string;
  analysis_result?: StoredAnalysis;
}

/** What stands on the paper that an analysis was made of. */
export function textOf({ titulo, medico, analysis_result: analysis }: Omit<Paper, "filename">): string {
  return [
    titulo,
    medico,
    ...(analysis?.biomarcadores ?? []).map(
      ({ parametro, valor, unidad, rango_referencia }) =>
        `${parametro}: ${valor} ${unidad} (${rango_referencia || "sin rango"})`,
    ),
    ...(analysis?.diagnosticos ?? []),
    ...(analysis?.hallazgos ?? []),
    ...(analysis?.medicamentos ?? []).map(medicationText),
  ]
    .filter(Boolean)
    .join("\n");
}

import type { Biomarker } from "./documents";

export type Verdict = "high" | "low" | "in";

const verdicts = new Map<string, Verdict>([
  ["elevado", "high"],
  ["alto", "high"],
  ["bajo", "low"],
  ["normal", "in"],
]);

export const stateOf = (biomarker: Biomarker) => String(biomarker.estado ?? "").toLowerCase();

/** The laboratory's own range as the report writes it; "" when the value has none. */
export const rangeOf = (biomarker: Biomarker) =>
  stateOf(biomarker) === "sin_rango" ? "" : String(biomarker.rango_referencia ?? "").trim();

/** How a value stands to the laboratory's range, as the backend read it. It is never compared here. */
export function biomarkerVerdict(biomarker: Biomarker): Verdict | undefined {
  return rangeOf(biomarker) ? verdicts.get(stateOf(biomarker)) : undefined;
}

/** The value with its unit. */
export const valueText = ({ valor, unidad }: Biomarker) =>
  [valor, unidad].filter((part) => part !== undefined && part !== null && part !== "").join(" ");

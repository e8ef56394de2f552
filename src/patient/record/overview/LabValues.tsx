import type { Biomarker } from "@/health/documents";
import { stateOf, valueText } from "@/health/labValues";
import { useWording } from "./wording";

/** Values as the laboratory wrote them. How one stands to its range is the report's word, never worked out here. */
export function LabValues({ values }: { values: Biomarker[] }) {
  const { say } = useWording();
  return (
    <ul className="divide-y">
      {values.map((value, place) => {
        const state = stateOf(value);
        return (
          <li key={place} className="py-2.5">
            <p className="flex flex-wrap justify-between gap-x-4">
              <bdi className="font-semibold">{value.parametro}</bdi>
              <bdi className="font-bold">{valueText(value)}</bdi>
            </p>
            {value.rango_referencia && (
              <>
                <p className="text-sm text-muted">
                  {/* Isolated: among Arabic words "< 130" would turn into its opposite. */}
                  {say("sh_ref_report", { range: `\u2066${value.rango_referencia}\u2069` })}
                </p>
                {(state === "elevado" || state === "bajo") && (
                  <p className="text-sm font-semibold text-warning">
                    {say(state === "bajo" ? "sh_below" : "sh_above")}
                  </p>
                )}
              </>
            )}
          </li>
        );
      })}
    </ul>
  );
}

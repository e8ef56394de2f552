import type { ReactNode } from "react";
import { safeWebAddress } from "@/core/addresses";
import { sameId } from "@/core/ids";
import { itemsOf, type PatientDocument } from "@/health/documents";
import { dotted } from "@/health/freeText";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { HealthSummary } from "./api";

export type CiteTools = ReturnType<typeof summaryCiteTools>;

/** Leads from the marks "[n]" of a summary to the documents that they stand for. */
export function summaryCiteTools(
  summary: HealthSummary | undefined,
  documents: readonly PatientDocument[] | undefined,
  dateOf: (date?: string) => string,
) {
  const sourceOf = (n: number) => itemsOf(summary?.sources).find((source) => Number(source.n) === n);

  function urlOf(n: number) {
    const cited = sourceOf(n)?.id;
    if (cited === undefined) return undefined;
    return safeWebAddress(documents?.find(({ id }) => sameId(id, cited))?.original_url);
  }

  function withCites(text = ""): ReactNode {
    // What the parentheses catch stands at the odd places.
    return text.split(/\[(\d+)\]/).map((piece, place) => {
      if (place % 2 === 0) return piece;
      const source = sourceOf(Number(piece));
      return (
        <sup
          key={place}
          title={source && dotted(source.title, dateOf(source.date))}
          className="text-[0.75em] text-muted"
        >
          <ExternalLink href={urlOf(Number(piece))}>[{piece}]</ExternalLink>
        </sup>
      );
    });
  }

  return { urlOf, withCites };
}

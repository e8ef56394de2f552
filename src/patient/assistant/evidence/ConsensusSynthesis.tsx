import type { MouseEvent } from "react";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { type ConsensusArticle, summaryPieces } from "./consensus";

interface ConsensusSynthesisProps {
  text: string;
  articles: readonly ConsensusArticle[];
  /** The marks lead to the list of studies below, else to the studies themselves. */
  toList?: boolean;
}

export const studyAnchor = (number: number) => `cons-ref-${number}`;

/** What the studies say together, with marks that lead to each of them. */
export function ConsensusSynthesis({ text, articles, toList = false }: ConsensusSynthesisProps) {
  return (
    <p dir="auto" className="text-base text-pretty whitespace-pre-line">
      {summaryPieces(text, articles).map((piece, index) => {
        if (typeof piece === "string") return piece;
        const mark = `[${piece.number}]`;
        return (
          <sup key={index} className="text-xs font-bold">
            {toList ? (
              <a
                href={`#${studyAnchor(piece.number)}`}
                onClick={goToStudy}
                className="text-brand hover:underline"
              >
                {mark}
              </a>
            ) : (
              <ExternalLink href={piece.article.url} title={piece.article.title} className="no-underline!">
                {mark}
              </ExternalLink>
            )}
          </sup>
        );
      })}
    </p>
  );
}

/** Without a history entry of its own: arriving at one closes the page that shows the studies. */
function goToStudy(event: MouseEvent<HTMLAnchorElement>) {
  event.preventDefault();
  const study = document.getElementById(event.currentTarget.hash.slice(1));
  study?.scrollIntoView({ block: "center" });
  study?.focus({ preventScroll: true });
}

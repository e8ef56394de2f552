/*
 * Draws a text with line breaks and one kind of emphasis by splitting it at each double asterisk.
 */
import { Fragment } from "react";

interface HighlightedTextProps {
  /** Pieces between double asterisks are highlighted; line breaks are kept. */
  text: string | undefined;
  highlightClassName?: string;
  HighlightTag?: "span" | "strong" | "em" | "mark" | "b";
}

export function HighlightedText({ text, highlightClassName, HighlightTag = "span" }: HighlightedTextProps) {
  return (text ?? "").split("**").map((piece, position) => {
    const lines = piece.split("\n").map((line, row) => (
      <Fragment key={row}>
        {row > 0 && <br />}
        {line}
      </Fragment>
    ));
    // `a**b**c` splits into a, b and c, so odd positions are highlighted; a mark without a partner
    // highlights everything after it.
    if (position % 2 === 0) return <Fragment key={position}>{lines}</Fragment>;
    return (
      <HighlightTag key={position} className={highlightClassName}>
        {lines}
      </HighlightTag>
    );
  });
}

/*
 * Shows a glossary text with a footnote mark, and under it the page that the mark refers to; both
 * links lead to the same address.
 */
import { classes } from "@/ui/classes";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { GlossaryEntry } from "./glossary";

interface GlossaryDefinitionProps {
  definition: GlossaryEntry | undefined;
  small?: boolean;
}

/** What a term means, and where that is written. */
export function GlossaryDefinition({ definition, small = true }: GlossaryDefinitionProps) {
  // Covers a term without an entry and an entry without text, so a caller can pass on the result
  // of a lookup unchecked.
  if (!definition?.text) return null;
  const { text, url, title, source } = definition;
  return (
    <div className={small ? "text-sm" : "text-base"}>
      <p dir="auto">
        {text}
        <sup className="ms-0.5">
          <ExternalLink href={url} className="text-brand">
            [1]
          </ExternalLink>
        </sup>
      </p>
      <p className={classes("mt-1 text-muted", small ? "text-xs" : "text-sm")}>
        [1] <ExternalLink href={url}>{title}</ExternalLink> · {source}
      </p>
    </div>
  );
}

/*
 * Shows a glossary entry as a card with an optional heading, its text and a line naming the
 * source. Text and source come together: an entry without text shows no source either.
 */
import { BookOpen } from "lucide-react";
import type { Translate } from "@/i18n/lookup";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { GlossaryEntry } from "../analysis/glossary";

interface GlossaryCardProps {
  def: GlossaryEntry;
  /**
   * Already translated by the caller, which also fills in the term.
   */
  heading?: string;
  /**
   * Passed in by the caller, so the card calls no hook of its own.
   */
  t: Translate;
}

/** What something is, in plain words, and who says so. */
export function GlossaryCard({ def, heading, t }: GlossaryCardProps) {
  return (
    <Card className="flex gap-4 p-5">
      <IconTile icon={BookOpen} tone="teal" className="max-sm:hidden" />
      <div className="min-w-0 flex-1 space-y-2">
        {heading && <h3 className="text-base font-bold first-letter:uppercase">{heading}</h3>}
        {def.text && (
          <>
            <p dir="auto" className="text-sm text-pretty">
              {def.text}
            </p>
            <p className="text-xs text-muted">
              {t("glossary_source")} <ExternalLink href={def.url}>{def.title}</ExternalLink> · {def.source}
            </p>
          </>
        )}
      </div>
    </Card>
  );
}

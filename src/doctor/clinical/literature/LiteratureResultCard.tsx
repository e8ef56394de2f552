/*
 * Shows one study as a card, from its source and date down to its authors and the link to the
 * original. A missing title or author list is replaced by a translated text, while a missing date
 * or abstract leaves its element out. The card itself remembers only whether a long abstract is
 * unfolded.
 */
import { CalendarDays } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { classes } from "@/ui/classes";
import { LinkButton } from "@/ui/LinkButton";
import type { LiteratureResult } from "./api";
import { LiteratureSourceBadge } from "./LiteratureSourceBadge";
import { OriginalLink } from "./OriginalLink";
import { sourceOf } from "./sources";

/** Up to here an abstract is shown without a button for the rest. */
const SHORT_ABSTRACT = 220;

export function LiteratureResultCard({ result }: { result: LiteratureResult }) {
  const { t } = useI18n();
  const [expanded, setExpanded] = useState(false);
  // Only a clinical trial shows its abstract. For other sources this is "", which removes both the
  // paragraph and the button below it.
  const abstract = (sourceOf(result) === "clinical_trials" && result.abstract) || "";
  // Counts characters: 220 are shown whole, 221 are cut to three lines and get the button.
  const isLong = abstract.length > SHORT_ABSTRACT;
  // An empty list joins to "", so it falls back to the text just as a missing list does.
  const authors = result.authors?.join(", ") || t("authors_not_specified");

  return (
    <Card role="article" className="flex flex-col gap-2 px-5 pt-4 pb-2 text-sm">
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
        <LiteratureSourceBadge result={result} />
        {result.publication_date && (
          <p className="flex items-center gap-1.5 text-xs text-muted">
            <CalendarDays size={14} aria-hidden />
            <bdi>{result.publication_date}</bdi>
          </p>
        )}
      </div>
      <h3 dir="auto" className="text-base font-bold wrap-break-word">
        {result.title || t("srch_untitled")}
      </h3>
      {abstract && (
        <p dir="auto" className={classes("text-muted", isLong && !expanded && "line-clamp-3")}>
          {abstract}
        </p>
      )}
      {isLong && (
        <LinkButton aria-expanded={expanded} onClick={() => setExpanded(!expanded)} className="-my-1">
          {t(expanded ? "medicalsearchmodal_mostrar_menos" : "medicalsearchmodal_leer_resumen_completo")}
        </LinkButton>
      )}
      <footer className="mt-1 flex min-h-12 flex-wrap items-center gap-x-4 border-t border-line pt-2">
        <p title={authors} className="min-w-0 flex-1 basis-48 truncate text-xs text-muted">
          <bdi>{authors}</bdi>
        </p>
        <OriginalLink address={result.url} />
      </footer>
    </Card>
  );
}

import { Fragment } from "react";
import { parseDocDate } from "@/core/dates";
import type { FactSource } from "@/health/facts";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { ExternalLink } from "@/ui/text/ExternalLink";

interface SourceLineProps {
  sources: readonly FactSource[];
  /** What the sources are for, when it does not stand above. */
  label?: string;
  className?: string;
}

/** Names the documents that something comes from. */
export function SourceLine({ sources, label, className }: SourceLineProps) {
  const { t, locale } = useI18n();
  if (sources.length === 0) return null;

  const dateText = (written: string | null) => {
    const date = written ? parseDocDate(written) : undefined;
    return date && !Number.isNaN(date.getTime()) ? `, ${date.toLocaleDateString(locale)}` : "";
  };
  return (
    <p className={classes("text-xs text-muted", className)}>
      {label && `${label}: `}
      {t("docfacts_source")}{" "}
      {sources.map(({ id, name, date, url }, place) => (
        <Fragment key={id}>
          {place > 0 && "; "}
          <ExternalLink href={url ?? undefined}>
            <bdi>«{name || t("docfacts_document")}»</bdi>
            {dateText(date)}
          </ExternalLink>
        </Fragment>
      ))}
    </p>
  );
}

/*
 * Lists the studies of a search under chips that filter them by source and count the matches. The
 * chosen filter is the only state here; the results and their query come from the caller. Both the
 * counts and the list go through the same filter function, so they agree with each other.
 */
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { EmptyState } from "@/ui/EmptyState";
import { Chip, ChipRow } from "@/ui/fields/Chip";
import type { LiteratureResult } from "./api";
import { LiteratureResultCard } from "./LiteratureResultCard";
import { LiteratureSources, resultsFrom, type SourceFilter } from "./sources";

interface LiteratureResultsProps {
  results: LiteratureResult[];
  /** The one that found them: a later search may have failed. */
  query: string;
  /** No search runs, and none has failed. */
  isSettled: boolean;
}

/** The studies found, by source. The chosen source outlasts a new search. */
export function LiteratureResults({ results, query, isSettled }: LiteratureResultsProps) {
  const { t } = useI18n();
  // An empty list makes the component draw nothing but does not unmount it, so the choice survives
  // that as well.
  const [filter, setFilter] = useState<SourceFilter>("all");
  // Stands after the hooks, because React needs the same hooks to run on every render.
  if (results.length === 0) return null;
  const shown = resultsFrom(filter, results);

  // The chip counts need not add up: 3 PubMed studies, 1 trial and 1 Cochrane review give 5, 3 and
  // 1. If the filter matches nothing, a settled search offers the way back to all sources; during
  // a search or after a failure only the chips remain.
  return (
    <>
      <ChipRow label={t("sources_label")}>
        {(["all", "pubmed", "clinical_trials"] as const).map((source) => (
          <Chip key={source} pressed={source === filter} onClick={() => setFilter(source)}>
            <bdi>
              {source === "all" ? t("all_sources") : LiteratureSources[source].name} (
              {resultsFrom(source, results).length})
            </bdi>
          </Chip>
        ))}
      </ChipRow>
      {shown.length > 0 && (
        <section className="flex flex-col gap-3">
          <header className="flex flex-wrap items-baseline justify-between gap-x-4">
            <h2 className="text-lg font-bold">
              {t("results_found")} ({shown.length})
            </h2>
            <p className="text-sm wrap-anywhere text-muted">
              {t("medicalsearchmodal_busqueda")} <strong dir="auto">"{query}"</strong>
            </p>
          </header>
          {shown.map((result, place) => (
            <LiteratureResultCard key={place} result={result} />
          ))}
        </section>
      )}
      {shown.length === 0 && isSettled && (
        <EmptyState
          title={t("medicalsearchmodal_no_hay_avances_en_la")}
          action={
            <Button variant="soft" onClick={() => setFilter("all")}>
              {`${t("medicalsearchmodal_ver_todos_los_resultados")}${results.length})`}
            </Button>
          }
        />
      )}
    </>
  );
}

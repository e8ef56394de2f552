import { Map as MapIcon } from "lucide-react";
import { useMemo, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { LoadingState } from "@/ui/LoadingState";
import { mapsSearchUrl } from "../places/addresses";
import { ResultFilters } from "../places/ResultFilters";
import { useResultsInView } from "../places/useResultsInView";
import type { DoctorSearchResult } from "./api";
import { DoctorResultCard } from "./DoctorResultCard";
import { NoResults } from "./NoResults";
import { ResultsMap } from "./ResultsMap";
import {
  KIND_SYMBOLS,
  type KindTab,
  keyOf,
  type MapTarget,
  mapsSearchText,
  pinOf,
  resultsOfTab,
  shownResults,
} from "./results";
import type { DoctorSearchState } from "./useDoctorSearch";

interface SearchResultsProps {
  search: DoctorSearchState;
  onBook: (result: DoctorSearchResult) => void;
  onDetail: (result: DoctorSearchResult) => void;
}

/** What the specialist search has found: its filters, its cards and, on request, its map. */
export function SearchResults({ search, onBook, onDetail }: SearchResultsProps) {
  const { t } = useI18n();
  const { found, target, position } = search;
  const { results = [], googleMode = false } = found ?? {};
  const [tab, setTab] = useState<KindTab>("all");
  const [name, setName] = useState("");
  const [mapShown, setMapShown] = useState(false);
  const [selectedKey, setSelectedKey] = useState<string>();
  const [focus, setFocus] = useState<{ target: MapTarget; occasion: unknown }>();

  const place = useResultsInView(search);

  const shown = shownResults(results, tab, name);
  const shownPlaces = shown.map((result) => results.indexOf(result)).join();
  // The map is fitted at each new occasion, and a pressed result holds it until the next one.
  const occasion = useMemo(
    () => [found, target, shownPlaces, mapShown],
    [found, target, shownPlaces, mapShown],
  );
  const mapsSearch = mapsSearchUrl(mapsSearchText(search.specialties[0], search.form.locality, position));
  const waiting = search.searching || (!found && !search.error);
  const tabs = (
    [
      { value: "all", label: t("esp_all") },
      { value: "internal", label: t("esp_platform_tab") },
      { value: "external_doctors", label: `${KIND_SYMBOLS.outside} ${t("esp_others")}` },
    ] as const
  )
    .map((kind) => ({ ...kind, count: resultsOfTab(results, kind.value).length }))
    .filter(({ count }) => count > 0);

  function focusResult(result: DoctorSearchResult) {
    const center = pinOf(result);
    setSelectedKey(keyOf(result));
    if (center) setFocus({ target: { center, zoom: 15 }, occasion });
  }

  // A first search that failed has found neither somebody nor nobody.
  if (!found && !waiting) return null;
  return (
    <>
      {results.length > 0 && (
        <ResultFilters
          label={t("esp_title")}
          tabs={tabs}
          tab={tab}
          onTab={setTab}
          nameLabel={t("esp_filter_name")}
          name={name}
          onName={setName}
        />
      )}
      <section ref={place} className="flex scroll-my-28 flex-col gap-4">
        {found && (
          <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
            <div className="flex grow flex-wrap items-baseline gap-x-3">
              <h2 aria-live="polite" className="text-lg font-bold">
                {shown.length === 1 ? t("esp_result_one") : `${shown.length} ${t("esp_results")}`}
              </h2>
              <p className="text-xs text-muted">{t("esp_priority")}</p>
            </div>
            {shown.length > 0 && (
              <Button
                variant="secondary"
                icon={MapIcon}
                aria-expanded={mapShown}
                onClick={() => setMapShown(!mapShown)}
                className="max-sm:w-full"
              >
                {t(mapShown ? "esp_hide_map" : "esp_show_map")}
              </Button>
            )}
          </div>
        )}
        <div className={classes("grid grid-cols-1 items-start gap-4", mapShown && "lg:grid-cols-2")}>
          {waiting ? (
            <div>
              <LoadingState label={t("esp_loading")} className="pb-1!" />
              <p className="text-center text-xs text-muted">{t("esp_loading_sub")}</p>
            </div>
          ) : shown.length === 0 ? (
            <NoResults googleMode={googleMode} mapsSearch={mapsSearch} />
          ) : (
            <ul
              className={classes(
                "grid grid-cols-1 gap-4",
                mapShown ? "lg:-m-1 lg:max-h-175 lg:overflow-y-auto lg:p-1" : "md:grid-cols-2 xl:grid-cols-3",
              )}
            >
              {shown.map((result) => (
                <DoctorResultCard
                  key={results.indexOf(result)}
                  result={result}
                  selected={keyOf(result) === selectedKey}
                  onFocus={() => focusResult(result)}
                  onBook={() => onBook(result)}
                  onDetail={() => onDetail(result)}
                />
              ))}
            </ul>
          )}
          {mapShown && (
            <ResultsMap
              results={shown}
              target={target}
              occasion={occasion}
              focus={focus?.occasion === occasion ? focus.target : undefined}
              selectedKey={selectedKey}
              position={position}
              googleMode={googleMode}
              mapsSearch={mapsSearch}
              onFocus={focusResult}
              onDetail={onDetail}
            />
          )}
        </div>
      </section>
    </>
  );
}

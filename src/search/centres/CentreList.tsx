import { SearchX } from "lucide-react";
import { useCallback } from "react";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import { LoadingState } from "@/ui/LoadingState";
import { LongList } from "@/ui/LongList";
import type { Centre } from "./api";
import { CentreRow } from "./CentreRow";
import { keyOf, pinOf } from "./centres";
import { SourceLine } from "./SourceLine";
import type { CentreSearchState } from "./useCentreSearch";

interface CentreListProps {
  search: CentreSearchState;
  places: readonly Centre[];
  onDetail: (place: Centre) => void;
}

export function CentreList({ search, places, onDetail }: CentreListProps) {
  const { t } = useI18n();
  const { found, focus, setFocus, searching } = search;
  const showOnMap = useCallback(
    (place: Centre) => {
      const center = pinOf(place);
      if (center) setFocus({ key: keyOf(place), center, zoom: 16 });
    },
    [setFocus],
  );

  if (!found) return searching && <LoadingState label={t("ss_loading")} />;
  return (
    <div className="flex flex-col gap-3">
      <div className="flex flex-wrap items-baseline justify-between gap-x-4">
        <h2 aria-live="polite" className="text-lg font-bold">
          {places.length === 1 ? t("ss_result_one") : t("ss_results", { count: places.length })}
        </h2>
        <p className="text-sm text-muted">{found.label}</p>
      </div>
      {searching ? (
        <LoadingState label={t("ss_loading")} />
      ) : places.length === 0 ? (
        <EmptyState icon={SearchX} title={t("ss_empty")} />
      ) : (
        <>
          <LongList
            items={places}
            rowHeight={12}
            className="flex flex-col gap-3 *:shrink-0 lg:-m-1 lg:max-h-150 lg:overflow-y-auto lg:p-1"
          >
            {(place) => (
              <CentreRow
                key={keyOf(place)}
                place={place}
                selected={keyOf(place) === focus?.key}
                bySpecialty={search.specialtyIds.length > 0}
                onFocus={showOnMap}
                onDetail={onDetail}
              />
            )}
          </LongList>
          <SourceLine fromGoogle={found.fromGoogle} />
        </>
      )}
    </div>
  );
}

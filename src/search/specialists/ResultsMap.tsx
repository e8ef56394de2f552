import { MapPinned } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { type MapPosition, MapView } from "@/ui/map/MapView";
import { ExternalLink } from "@/ui/text/ExternalLink";
import { GoogleMapView, type MapItem, PATIENT_COLOUR } from "../places/GoogleMapView";
import { MapFrame } from "../places/MapFrame";
import type { DoctorSearchResult } from "./api";
import { MapBoundsFitter } from "./MapBoundsFitter";
import { ResultMapMarker } from "./ResultMapMarker";
import { GOOGLE_KIND_COLOURS, KIND_COLOURS, keyOf, kindOf, type MapTarget, nameOf, pinOf } from "./results";

interface ResultsMapProps {
  results: readonly DoctorSearchResult[];
  target: MapTarget;
  /** Changes whenever the view is to be fitted to the results. */
  occasion: unknown;
  focus?: MapTarget;
  selectedKey?: string;
  position?: MapPosition;
  googleMode: boolean;
  mapsSearch: string;
  onFocus: (result: DoctorSearchResult) => void;
  onDetail: (result: DoctorSearchResult) => void;
}

function itemOf(result: DoctorSearchResult): MapItem {
  const [lat, lng] = pinOf(result) ?? [];
  const color = GOOGLE_KIND_COLOURS[kindOf(result)];
  return { id: keyOf(result), lat, lng, title: nameOf(result), color, featured: result.is_featured };
}

/** The shown results as pins, in the colours of their kinds. */
export function ResultsMap({
  results,
  target,
  occasion,
  focus,
  selectedKey,
  position,
  googleMode,
  mapsSearch,
  onFocus,
  onDetail,
}: ResultsMapProps) {
  const { t } = useI18n();
  const colours = googleMode ? GOOGLE_KIND_COLOURS : KIND_COLOURS;
  const legend = [
    { colour: colours.platform, label: t("esp_legend_platform") },
    { colour: colours.outside, label: t("esp_others") },
    ...(googleMode && position ? [{ colour: PATIENT_COLOUR, label: t("esp_your_location") }] : []),
  ];

  if (googleMode) {
    return (
      <MapFrame legendTitle={t("esp_legend")} legend={legend}>
        <GoogleMapView
          {...(focus ?? target)}
          items={results.map(itemOf)}
          patientPos={position}
          selectedId={selectedKey}
          onSelect={(id) => onFocus(results.find((result) => keyOf(result) === id)!)}
        />
      </MapFrame>
    );
  }
  return (
    <MapFrame
      legendTitle={t("esp_legend")}
      legend={legend}
      top={
        <ExternalLink
          href={mapsSearch}
          className="flex min-h-11 items-center justify-center gap-2 border-b border-line px-4 text-sm"
        >
          <MapPinned size={16} aria-hidden />
          {t("esp_open_google")}
        </ExternalLink>
      }
    >
      <MapView label={t("esp_title")} {...target} steered tiles="gray" className="h-full">
        <MapBoundsFitter
          pins={results.map(pinOf).filter((pin) => pin !== undefined)}
          target={target}
          occasion={occasion}
          focus={focus}
        />
        {results.map((result, place) => (
          <ResultMapMarker
            key={`${keyOf(result)} ${place}`}
            result={result}
            onFocus={() => onFocus(result)}
            onDetail={() => onDetail(result)}
          />
        ))}
      </MapView>
    </MapFrame>
  );
}

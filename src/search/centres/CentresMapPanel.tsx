/*
 * Draws the listed places and the patient on one of two maps inside a common frame with a legend.
 * The centre and zoom come from the search's focus, else from the patient's position; with
 * neither, a waiting or hint box takes the map's place. A Google map is used for answers that came
 * from Google, and the app's own MapView otherwise. Presses on places go back to the caller
 * through onDetail.
 */
import { MapPin } from "lucide-react";
import { useDeferredValue } from "react";
import { useI18n } from "@/i18n/useI18n";
import { EmptyState } from "@/ui/EmptyState";
import { LoadingState } from "@/ui/LoadingState";
import { MapMarker } from "@/ui/map/MapMarker";
import { MapView } from "@/ui/map/MapView";
import { GoogleMapView } from "../places/GoogleMapView";
import { GOOGLE_MAPS_KEY } from "../places/googleMaps";
import { MapFrame } from "../places/MapFrame";
import type { Centre } from "./api";
import { CentreMarker } from "./CentreMarker";
import { amenityLabel, colourOf, KIND_COLOURS, keyOf, nameOf, pinOf } from "./centres";
import { patientPinIcon } from "./pins";
import type { CentreSearchState } from "./useCentreSearch";

/**
 * Colours the legend's dot only. The patient's pin on MapView is a picture, so both have to change
 * together.
 */
const PATIENT_PIN_COLOUR = "#05B165";

interface CentresMapPanelProps {
  search: CentreSearchState;
  places: readonly Centre[];
  onDetail: (place: Centre) => void;
  onCopy: (address: string) => void;
}

/** The listed places and the patient on the map, which follows the searches and the pressed rows. */
export function CentresMapPanel({ search, places: listed, onDetail, onCopy }: CentresMapPanelProps) {
  const { t } = useI18n();
  const { found, focus, position } = search;
  // The pins may lag behind a filter that is being typed.
  const places = useDeferredValue(listed);
  // Each answered search sets a focus, so the patient's position counts only until then. Its zoom
  // of 13 equals what a search of up to 15 km gets.
  const center = focus?.center ?? position;
  const zoom = focus?.zoom ?? 13;

  if (!center) {
    return (
      <div className="rounded-xl border border-dashed border-line-strong only:col-span-full lg:py-10">
        {search.locating ? (
          <LoadingState label={t("presencial_locating")} />
        ) : (
          <EmptyState icon={MapPin} title={t("ss_map_hint")} />
        )}
      </div>
    );
  }

  // The patient is listed only once located, and a kind only if a place shown has exactly that
  // amenity: with clinics alone, there is no pharmacy line.
  const legend = [
    ...(position ? [{ colour: PATIENT_PIN_COLOUR, label: t("presencial_you") }] : []),
    ...Object.entries(KIND_COLOURS)
      .filter(([kind]) => places.some(({ amenity }) => amenity === kind))
      .map(([kind, colour]) => ({ colour, label: amenityLabel(kind, t) })),
  ];
  return (
    <MapFrame legend={legend}>
      {found?.fromGoogle && GOOGLE_MAPS_KEY ? (
        <GoogleMapView
          center={center}
          zoom={zoom}
          patientPos={position}
          selectedId={focus?.key}
          items={places.map((place) => {
            // A place without a usable position gets undefined for both coordinates. The id must
            // come from keyOf, because onSelect finds the place again by comparing that same key.
            const [lat, lng] = pinOf(place) ?? [];
            return { id: keyOf(place), lat, lng, title: nameOf(place, t), color: colourOf(place) };
          })}
          onSelect={(id) => onDetail(places.find((place) => keyOf(place) === id)!)}
        />
      ) : (
        <MapView label={t("ss_title")} center={center} zoom={zoom} className="h-full">
          {position && <MapMarker position={position} label={t("presencial_you")} pin={patientPinIcon} />}
          {places.map((place) => (
            <CentreMarker key={keyOf(place)} place={place} onDetail={onDetail} onCopy={onCopy} />
          ))}
        </MapView>
      )}
    </MapFrame>
  );
}

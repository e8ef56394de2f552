import { memo } from "react";
import { useI18n } from "@/i18n/useI18n";
import { MapMarker } from "@/ui/map/MapMarker";
import type { Centre } from "./api";
import { nameOf, pinOf } from "./centres";
import { PlaceTooltipCard } from "./PlaceTooltipCard";
import { placePinIcon } from "./pins";

interface CentreMarkerProps {
  place: Centre;
  onDetail: (place: Centre) => void;
  onCopy: (address: string) => void;
}

/** Remembered: there may be hundreds, under a form that is typed in. */
export const CentreMarker = memo(function CentreMarker({ place, onDetail, onCopy }: CentreMarkerProps) {
  const { t } = useI18n();
  const position = pinOf(place);
  if (!position) return null;
  return (
    <MapMarker
      position={position}
      label={nameOf(place, t)}
      pin={placePinIcon(place.amenity)}
      tooltip={<PlaceTooltipCard place={place} onCopy={onCopy} />}
      onClick={() => onDetail(place)}
    />
  );
});

/*
 * Builds the picture pins of the map once, when the module loads, and picks one by a place's kind.
 */
import type { MapPin } from "@/ui/map/MapMarker";

function picturePin(file: string, width: number, height: number, className = ""): MapPin {
  // The library's own style sheet takes the size off the map's pictures.
  const size = `width: ${width}px; height: ${height}px`;
  // Anchored at the middle of the bottom edge, so the picture's foot marks the position: 27.3 by
  // 33.6 gives [13.65, 33.6].
  return {
    html: `<img src="/images/pins/${file}.png" alt="" draggable="false" style="${size}" class="${className} object-contain object-bottom drop-shadow-sm">`,
    size: [width, height],
    anchor: [width / 2, height],
  };
}

const PLACE_PINS = new Map<string | undefined, MapPin>([
  ["hospital", picturePin("hospital", 28.665, 35.28)],
  ["clinic", picturePin("clinic", 27.3, 33.6)],
  ["pharmacy", picturePin("farmacia", 27.3, 33.6)],
]);
/**
 * For other or missing kinds: the hospital's picture, slightly smaller.
 */
const OTHER_PIN = picturePin("hospital", 27.3, 33.6);

export const placePinIcon = (kind: string | undefined) => PLACE_PINS.get(kind) ?? OTHER_PIN;

export const patientPinIcon = picturePin("patient", 37.62, 47.025, "patient-pin-bob");

/*
 * Puts a result on the map as a pin in the colour of its kind, with a popup that sums it up. The
 * three pins are drawn once as SVG text when the module loads, and each marker picks its own by
 * `kindOf`. Pressing the pin calls `onFocus`, and the button in the popup calls `onDetail`.
 */
import { useI18n } from "@/i18n/useI18n";
import { RatingMark } from "@/listing/reviews/RatingMark";
import { Button } from "@/ui/Button";
import { MapMarker, type MapPin } from "@/ui/map/MapMarker";
import { ColourDot } from "../places/ColourDot";
import type { DoctorSearchResult } from "./api";
import { KIND_COLOURS, KIND_SYMBOLS, kindOf, nameOf, pinOf, type ResultKind, specialtyOf } from "./results";

/** A head of this size in the kind's colour, and its pointer. */
function pinFor(kind: ResultKind, size: number): MapPin {
  // The pointer adds 8 below the head. For size 38 the height is 46 and the middle 19, so the
  // pointer runs from x 11 to 27 at y 34 down to its tip at 19, 46.
  const [colour, height, middle] = [KIND_COLOURS[kind], size + 8, size / 2];
  // SVG caps a corner radius at half the side, so `middle` gives a full circle; 9 gives clinics a
  // rounded square.
  const corners = kind === "clinic" ? 9 : middle;
  // `66` is added to the colour as its alpha digits, which works only with six-digit hex colours.
  // Just constants go into this markup, no text from a result.
  const html = `<svg width="${size}" height="${height}" aria-hidden="true" style="filter: drop-shadow(0 2px 4px ${colour}66)">
    <path d="M${middle - 8} ${size - 4}h16L${middle} ${height}z" fill="${colour}"/>
    <rect x="1.500" y="1.500" width="${size - 3}" height="${size - 3}" rx="${corners}" fill="${colour}" stroke="#fff" stroke-width="2.500"/>
    <text x="${middle}" y="${middle}" font-size="${middle - 2}" fill="#fff" text-anchor="middle" dominant-baseline="central">${KIND_SYMBOLS[kind]}</text>
  </svg>`;
  // The anchor is the pointer's tip, so the tip and not the head marks the position.
  return { html, size: [size, height], anchor: [middle, height] };
}

const PINS = {
  platform: pinFor("platform", 38),
  clinic: pinFor("clinic", 34),
  outside: pinFor("outside", 32),
};

const KIND_LABELS = {
  platform: "esp_platform_doctor",
  clinic: "esp_clinic_hospital",
  outside: "esp_external_specialist",
} as const;

interface ResultMapMarkerProps {
  result: DoctorSearchResult;
  onFocus: () => void;
  onDetail: () => void;
}

export function ResultMapMarker({ result, onFocus, onDetail }: ResultMapMarkerProps) {
  const { t, language } = useI18n();
  const position = pinOf(result);
  // A result without a position has no marker; it can still appear elsewhere.
  if (!position) return null;

  const [kind, name] = [kindOf(result), nameOf(result)];
  return (
    <MapMarker position={position} label={name} tooltip={name} pin={PINS[kind]} onClick={onFocus}>
      <div className="-my-1.5 flex w-50 flex-col gap-0.5 text-xs text-muted">
        <p className="flex items-center gap-2 font-semibold">
          <ColourDot colour={KIND_COLOURS[kind]} />
          {kind === "outside" && `${KIND_SYMBOLS.outside} `}
          {t(KIND_LABELS[kind])}
        </p>
        <p className="line-clamp-2 text-sm font-bold text-ink">{name}</p>
        <p className="truncate">{specialtyOf(result, language)}</p>
        <p className="truncate">{result.formatted_address}</p>
        <div className="mt-1.5 flex items-center gap-3">
          {result.google_rating ? <RatingMark value={result.google_rating} /> : null}
          <Button size="sm" onClick={onDetail} className="grow">
            {t("esp_view_detail")}
          </Button>
        </div>
      </div>
    </MapMarker>
  );
}

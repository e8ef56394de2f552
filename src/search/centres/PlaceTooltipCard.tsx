/*
 * Sums up one place in a narrow card: colour and name, kind with emergency badge, address, then
 * contact details with hours. It holds no state, and a press on the address hands the text to
 * onCopy.
 */
import { MapPin } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { IconLine } from "@/ui/IconLine";
import { ColourDot } from "../places/ColourDot";
import type { Centre } from "./api";
import { CentreContact } from "./CentreContact";
import { amenityLabel, colourOf, nameOf, placeAddressLine } from "./centres";
import { EmergencyBadge } from "./EmergencyBadge";

interface PlaceTooltipCardProps {
  place: Centre;
  /**
   * Gets the line as shown, street and city joined.
   */
  onCopy: (address: string) => void;
}

/** Beside a pin that is pointed at. */
export function PlaceTooltipCard({ place, onCopy }: PlaceTooltipCardProps) {
  const { t } = useI18n();
  // Empty when the place has neither street nor city; a plain text then replaces the copy button.
  const address = placeAddressLine(place);
  // The contact block hides itself when CentreContact renders nothing, so that no lone border
  // stays behind.
  return (
    <div className="flex w-52 flex-col gap-1.5 text-xs">
      <p className="flex items-baseline gap-2 text-sm font-bold">
        <ColourDot colour={colourOf(place)} />
        {nameOf(place, t)}
      </p>
      <p className="flex flex-wrap items-center gap-2 text-muted">
        {amenityLabel(place.amenity, t)}
        <EmergencyBadge place={place} />
      </p>
      <IconLine icon={MapPin}>
        {address ? (
          <button
            type="button"
            onClick={() => onCopy(address)}
            className="cursor-copy rounded-sm text-start hover:text-brand"
          >
            {address}
            <span className="block text-muted italic">{t("presencial_click_to_copy")}</span>
          </button>
        ) : (
          t("presencial_no_address")
        )}
      </IconLine>
      <div className="flex flex-col gap-1 border-t border-line pt-2 empty:hidden">
        <CentreContact place={place} withHours />
      </div>
    </div>
  );
}

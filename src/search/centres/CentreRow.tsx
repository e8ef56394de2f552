import { Hospital, Info, MapPin, Navigation, Pill } from "lucide-react";
import { memo } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { IconLine } from "@/ui/IconLine";
import { SafeImage } from "@/ui/SafeImage";
import { ResultFrame } from "../places/ResultFrame";
import type { Centre } from "./api";
import { CentreContact } from "./CentreContact";
import { colourOf, kindAndDistance, nameOf, placeAddressLine, placeMapsUrl, placePhotoUrl } from "./centres";
import { GoogleRatingLine } from "./GoogleRatingLine";

interface CentreRowProps {
  place: Centre;
  selected: boolean;
  /** A specialty is asked for. */
  bySpecialty: boolean;
  onFocus: (place: Centre) => void;
  onDetail: (place: Centre) => void;
}

/** Remembered: there may be hundreds, under a form that is typed in. */
export const CentreRow = memo(function CentreRow({
  place,
  selected,
  bySpecialty,
  onFocus,
  onDetail,
}: CentreRowProps) {
  const { t } = useI18n();
  const Icon = place.amenity === "pharmacy" ? Pill : Hospital;

  return (
    <ResultFrame
      name={nameOf(place, t)}
      picture={
        <SafeImage
          sources={[placePhotoUrl(place)]}
          alt=""
          loading="lazy"
          className="size-14 shrink-0 rounded-lg bg-sunken object-cover"
          fallback={
            <span
              className="grid size-14 shrink-0 place-items-center rounded-lg text-white"
              style={{ background: colourOf(place) }}
            >
              <Icon size={26} aria-hidden />
            </span>
          }
        />
      }
      about={
        <>
          <p className="flex flex-wrap items-center gap-x-2.5 gap-y-1 text-muted">
            {kindAndDistance(place, t)}
            <Badge>{place.source === "Google" ? "Google" : t("ss_badge_external")}</Badge>
          </p>
          <GoogleRatingLine place={place} />
        </>
      }
      selected={selected}
      onFocus={() => onFocus(place)}
    >
      {bySpecialty && !place.specialties?.length && (
        <p className="text-xs text-warning">{t("ss_specialties_unknown")}</p>
      )}
      <div className="flex flex-wrap items-end gap-3">
        <div className="flex min-w-0 grow-999 basis-60 flex-col gap-1.5">
          <IconLine icon={MapPin}>{placeAddressLine(place)}</IconLine>
          <CentreContact place={place} />
        </div>
        <div className="flex grow gap-2">
          <Button variant="soft" icon={Info} onClick={() => onDetail(place)} className="grow">
            {t("ss_view_info")}
          </Button>
          <ButtonLink
            icon={Navigation}
            href={placeMapsUrl(place)}
            aria-label={t("ss_directions")}
            title={t("ss_directions")}
          />
        </div>
      </div>
    </ResultFrame>
  );
});

import { MapPin, Navigation, Phone, Stethoscope } from "lucide-react";
import { telephoneLink } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { ButtonLink } from "@/ui/ButtonLink";
import { Card } from "@/ui/Card";
import { IconLine } from "@/ui/IconLine";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { SafeImage } from "@/ui/SafeImage";
import { PhotoCredit } from "../places/PhotoCredit";
import type { Centre } from "./api";
import { CentreContact } from "./CentreContact";
import { kindAndDistance, nameOf, phoneOf, placeAddressLine, placeMapsUrl, placePhotoUrl } from "./centres";
import { EmergencyBadge } from "./EmergencyBadge";
import { GoogleRatingLine } from "./GoogleRatingLine";
import { specialtyNamesFromCodes } from "./osmSpecialties";
import { SourceLine } from "./SourceLine";

interface CenterDetailModalProps {
  place: Centre | undefined;
  onClose: () => void;
}

/** All that is known about one centre or pharmacy. */
export function CenterDetailModal({ place, onClose }: CenterDetailModalProps) {
  const { t, language } = useI18n();
  if (!place) return null;

  const photo = placePhotoUrl(place, 600);
  return (
    <FullScreenPage
      title={nameOf(place, t)}
      subtitle={kindAndDistance(place, t)}
      icon={<MapPin size={20} aria-hidden />}
      maxWidth="xl"
      zIndex={LAYER.topPage}
      onClose={onClose}
    >
      <Card className="flex flex-col gap-3.5 p-5 text-sm">
        {photo && (
          <div className="space-y-1.5">
            <div className="aspect-video overflow-hidden rounded-lg bg-sunken">
              <SafeImage sources={[photo]} alt="" className="size-full object-cover" />
            </div>
            <PhotoCredit photo={place} />
          </div>
        )}
        <GoogleRatingLine place={place} />
        <EmergencyBadge place={place} />
        <IconLine icon={MapPin}>{placeAddressLine(place) || t("presencial_no_address")}</IconLine>
        <CentreContact place={place} withHours />
        <IconLine icon={Stethoscope}>
          {specialtyNamesFromCodes(place.specialties, language, t).join(", ")}
        </IconLine>
        <div className="mt-1 flex flex-wrap gap-3 *:grow">
          <ButtonLink variant="primary" icon={Navigation} href={placeMapsUrl(place)}>
            {t("ss_directions")}
          </ButtonLink>
          <ButtonLink icon={Phone} href={telephoneLink(phoneOf(place))}>
            {t("presencial_call")}
          </ButtonLink>
        </div>
        <SourceLine fromGoogle={place.source === "Google"} />
      </Card>
    </FullScreenPage>
  );
}

import { Globe, Navigation, Phone, Video } from "lucide-react";
import { safeWebAddress, telephoneLink } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { type DoctorListing, offersVideo } from "@/listing/doctorListing";
import { positionOf } from "@/listing/location/points";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { useDirections } from "./useDirections";

interface DoctorActionsProps {
  doctor: DoctorListing;
  onBook: () => void;
}

/** The ways to reach a practice. */
export function DoctorActions({ doctor, onBook }: DoctorActionsProps) {
  const { t } = useI18n();
  const destination = positionOf(doctor.lat, doctor.lng) ?? doctor.address ?? "";
  const directions = useDirections(destination);
  const call = telephoneLink(doctor.phone);

  return (
    <div className="flex flex-wrap gap-2 *:grow *:basis-36 *:px-3">
      {call ? (
        <ButtonLink icon={Phone} href={call}>
          {t("detail_action_call")}
        </ButtonLink>
      ) : (
        <Button variant="secondary" icon={Phone} disabled>
          {t("detail_action_call")}
        </Button>
      )}
      <Button variant="secondary" icon={Video} disabled={!offersVideo(doctor.modality)} onClick={onBook}>
        {t("detail_action_video")}
      </Button>
      <Button
        variant="secondary"
        icon={Navigation}
        disabled={!destination}
        loading={directions.locating}
        onClick={directions.open}
      >
        {t("detail_action_directions")}
      </Button>
      <ButtonLink icon={Globe} href={safeWebAddress(doctor.website)}>
        {t("detail_action_website")}
      </ButtonLink>
    </div>
  );
}

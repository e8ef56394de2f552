import { Building2, Video } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { DoctorAvatar } from "@/listing/DoctorAvatar";
import { MODALITY_LABEL_KEYS, offersVideo } from "@/listing/doctorListing";
import { RatingMark } from "@/listing/reviews/RatingMark";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import type { PublicDoctorListing } from "./api";

interface PublicDoctorCardProps {
  doctor: PublicDoctorListing;
  /** In the interface language. */
  specialties: readonly string[];
  children: ReactNode;
}

export function PublicDoctorCard({ doctor, specialties, children }: PublicDoctorCardProps) {
  const { t } = useI18n();
  const { modality, reviews, years_experience: years } = doctor;
  return (
    <Card className="flex flex-col gap-4 p-5 sm:p-6 lg:sticky lg:top-6">
      <div className="flex flex-wrap items-center gap-4">
        <DoctorAvatar avatarUrl={doctor.avatar_url} fullName={doctor.full_name} size={72} />
        <div className="min-w-0 flex-1 basis-44">
          <h1 className="text-2xl font-bold tracking-tight wrap-anywhere">{doctor.full_name}</h1>
          <p className="text-sm text-muted">{specialties.join(" · ")}</p>
        </div>
      </div>
      <div className="flex flex-wrap items-center gap-2 empty:hidden">
        {reviews?.total_reviews ? (
          <RatingMark value={reviews.average_rating ?? 0} count={reviews.total_reviews} />
        ) : null}
        {offersVideo(modality) && (
          <Badge tone="brand" icon={Video}>
            {t(MODALITY_LABEL_KEYS.video)}
          </Badge>
        )}
        {modality && modality !== "video" && (
          <Badge tone="teal" icon={Building2}>
            {t(MODALITY_LABEL_KEYS.in_person)}
          </Badge>
        )}
        {years ? <Badge>{t("pub_years", { count: years })}</Badge> : null}
      </div>
      {children}
    </Card>
  );
}

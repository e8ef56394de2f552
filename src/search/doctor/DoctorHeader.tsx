import { BadgeCheck, MapPin, Navigation } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { DoctorAvatar } from "@/listing/DoctorAvatar";
import type { DoctorListing } from "@/listing/doctorListing";
import { RatingMark } from "@/listing/reviews/RatingMark";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { IconLine } from "@/ui/IconLine";
import { formatDistance } from "../places/distance";
import { specialtiesOf } from "./facts";

/** Who the doctor is, and where. */
export function DoctorHeader({ doctor }: { doctor: DoctorListing }) {
  const { t, language } = useI18n();
  const { clinic_name: clinic, address, rating } = doctor;
  return (
    <Card className="flex flex-wrap items-start gap-4 p-5 text-sm sm:p-6">
      <DoctorAvatar avatarUrl={doctor.avatar_url} fullName={doctor.full_name} size={76} />
      <div className="flex min-w-0 flex-1 basis-48 flex-col gap-2">
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1.5">
          <h1 className="text-2xl font-bold tracking-tight wrap-anywhere">{doctor.full_name}</h1>
          <Badge tone="brand" icon={BadgeCheck}>
            {t("detail_affiliated")}
          </Badge>
        </div>
        <p className="text-muted">{specialtiesOf(doctor, language, t) || t("detail_specialty_unset")}</p>
        {rating !== undefined && <RatingMark value={rating} />}
        <IconLine icon={MapPin}>
          {(clinic || address) && (
            <>
              <p className="font-semibold">{clinic}</p>
              <p className="text-muted">{address}</p>
            </>
          )}
        </IconLine>
      </div>
      <IconLine icon={Navigation}>{formatDistance(doctor.distance_km)}</IconLine>
    </Card>
  );
}

import { CalendarPlus, ShieldCheck } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { type DoctorListing, offersVideo } from "@/listing/doctorListing";
import { DoctorFeesPanel } from "@/listing/fees/DoctorFeesPanel";
import { DoctorReviews } from "@/listing/reviews/DoctorReviews";
import { Button } from "@/ui/Button";
import { Notice } from "@/ui/Notice";
import { TitledCard } from "@/ui/TitledCard";
import { AboutDoctor } from "./AboutDoctor";
import { DoctorActions } from "./DoctorActions";
import { DoctorHeader } from "./DoctorHeader";
import { OfficePhotos } from "./OfficePhotos";
import { PracticeMap } from "./PracticeMap";
import { WeeklyHours } from "./WeeklyHours";

interface DoctorDetailsProps {
  apiUrl: string;
  doctor: DoctorListing;
  onBook: () => void;
}

/** All that patients are told of a doctor, above the bar that books a visit. */
export function DoctorDetails({ apiUrl, doctor, onBook }: DoctorDetailsProps) {
  const { t } = useI18n();
  return (
    <>
      <div className="grid grid-cols-1 gap-4 lg:grid-cols-3">
        <div className="flex flex-col gap-4 lg:col-span-2">
          <DoctorHeader doctor={doctor} />
          <Notice icon={ShieldCheck} title={`${t("detail_verified_title")}.`}>
            {t("detail_verified_desc")}
          </Notice>
          <DoctorActions doctor={doctor} onBook={onBook} />
        </div>
        <PracticeMap doctor={doctor} />
      </div>
      <OfficePhotos photos={doctor.office_photos} />
      <DoctorFeesPanel apiUrl={apiUrl} doctorId={doctor.id} />
      <div className="grid grid-cols-1 gap-4 lg:grid-cols-3">
        <TitledCard className="text-sm" title={t("detail_hours_title")}>
          <WeeklyHours rows={doctor.availability_schedules} />
        </TitledCard>
        <TitledCard className="text-sm" title={t("detail_reviews_title")}>
          <DoctorReviews apiUrl={apiUrl} doctorId={doctor.id} />
        </TitledCard>
        <AboutDoctor doctor={doctor} />
      </div>
      {/* On a phone it stays above the tab bar. */}
      <div className="sticky bottom-[calc(4.75rem+env(safe-area-inset-bottom))] z-10 mx-auto grid w-full max-w-md rounded-lg border border-line bg-surface p-1.5 shadow-lg lg:bottom-5">
        {offersVideo(doctor.modality) ? (
          <Button icon={CalendarPlus} onClick={onBook}>
            {t("detail_appointment_cta")}
          </Button>
        ) : (
          <p className="p-2 text-center text-sm font-semibold">{t("detail_no_video_notice")}</p>
        )}
      </div>
    </>
  );
}

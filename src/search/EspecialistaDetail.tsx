import type { RecordId } from "@/core/ids";
import type { PatientBarProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { type DoctorListing, getDoctorListing } from "@/listing/doctorListing";
import { shownOf, useLoad } from "@/session/useLoad";
import { BackButton } from "@/ui/BackButton";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { DoctorDetails } from "./doctor/DoctorDetails";
import { PatientFrame } from "./frame/PatientFrame";

interface EspecialistaDetailProps extends PatientBarProps {
  apiUrl: string;
  /** Lost by a reload. */
  doctorId?: RecordId;
  onBack: () => void;
  onBook: (doctor: DoctorListing) => void;
}

/** A doctor's page as patients see it. */
export function EspecialistaDetail({
  apiUrl,
  doctorId = "",
  onBack,
  onBook,
  ...bar
}: EspecialistaDetailProps) {
  const { t } = useI18n();
  const listing = useLoad(doctorId ? { apiUrl, authHeaders: {} } : undefined, getDoctorListing, doctorId);
  const doctor = shownOf(listing);

  return (
    <PatientFrame bar={bar}>
      <div className="mx-auto flex max-w-6xl flex-col gap-4 px-4 pt-3 pb-6 sm:px-6 lg:pt-6">
        <BackButton label={t(doctor ? "detail_back_results" : "detail_back")} onClick={onBack} />
        {doctor ? (
          <DoctorDetails apiUrl={apiUrl} doctor={doctor} onBook={() => onBook(doctor)} />
        ) : listing.status === "failed" ? (
          <LoadFailed message={t("detail_load_error")} onRetry={listing.reload} />
        ) : doctorId && listing.status === "loading" ? (
          <LoadingState label={t("detail_loading")} />
        ) : (
          <Notice tone="danger">
            <h1>{t("detail_not_found")}</h1>
          </Notice>
        )}
      </div>
    </PatientFrame>
  );
}

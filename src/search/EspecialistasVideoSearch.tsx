import { useState } from "react";
import { safeWebAddress } from "@/core/addresses";
import type { RecordId } from "@/core/ids";
import { openOutside } from "@/core/sharing";
import type { PatientPageProps } from "@/health/patientProfile";
import { useI18n } from "@/i18n/useI18n";
import { FormError } from "@/ui/fields/FormError";
import { Screen } from "@/ui/Screen";
import { PatientFrame } from "./frame/PatientFrame";
import type { SpecialistFilters } from "./specialistFilters";
import type { DoctorSearchResult } from "./specialists/api";
import { DoctorSearchForm } from "./specialists/DoctorSearchForm";
import { PlaceDetailModal } from "./specialists/PlaceDetailModal";
import { PlatformDoctorModal } from "./specialists/PlatformDoctorModal";
import { SearchResults } from "./specialists/SearchResults";
import { useDoctorSearch } from "./specialists/useDoctorSearch";

interface EspecialistasVideoSearchProps extends PatientPageProps {
  initialFilters?: SpecialistFilters;
  onBack: () => void;
  /** With the id of the doctor's listing. */
  onBookDoctor: (id: RecordId) => void;
}

/** Finds specialists by specialty and place: the platform's own first, then those of the area. */
export function EspecialistasVideoSearch({
  apiUrl,
  authHeaders,
  initialFilters,
  onBack,
  onBookDoctor,
  ...bar
}: EspecialistasVideoSearchProps) {
  const { t } = useI18n();
  const search = useDoctorSearch({ apiUrl, authHeaders }, initialFilters);
  const [detail, openResultDetail] = useState<DoctorSearchResult>();
  const closeDetail = () => openResultDetail(undefined);

  function openOrBookResult(result: DoctorSearchResult) {
    const bookingPage = safeWebAddress(result.booking_url);
    if (result.doctor_profile_id) onBookDoctor(result.doctor_profile_id);
    else if (bookingPage) openOutside(bookingPage);
    else openResultDetail(result);
  }

  return (
    <PatientFrame bar={bar}>
      <Screen title={t("esp_title")} subtitle={t("esp_subtitle")} maxWidth="7xl" onBack={onBack}>
        <DoctorSearchForm search={search} />
        <FormError text={search.error} />
        <SearchResults search={search} onBook={openOrBookResult} onDetail={openResultDetail} />
      </Screen>
      {detail?.is_our_doctor ? (
        <PlatformDoctorModal doc={detail} onClose={closeDetail} onBook={openOrBookResult} />
      ) : (
        <PlaceDetailModal doc={detail} onClose={closeDetail} />
      )}
    </PatientFrame>
  );
}

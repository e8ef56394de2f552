import { Eye } from "lucide-react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { getOwnListing } from "@/doctor/workspace/api";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { DoctorDetails } from "./doctor/DoctorDetails";

/** The tab that a doctor's schedule opens: their own page as patients see it. Nothing is booked from here. */
export function ListingPreview(access: BackendAccess) {
  const { t } = useI18n();
  // The own one is there also while the doctor awaits verification, and the public one is not.
  const listing = useLoad(access, getOwnListing);
  const doctor = listing.status === "ready" && listing.data;

  return (
    <main className="mx-auto flex max-w-6xl flex-col gap-4 p-4 sm:p-6">
      <Notice icon={Eye} title={t("sched_preview")} />
      {listing.status === "loading" ? (
        <LoadingState label={t("detail_loading")} />
      ) : doctor ? (
        <DoctorDetails apiUrl={access.apiUrl} doctor={doctor} onBook={() => notify(t("sched_preview"))} />
      ) : (
        <LoadFailed message={t("detail_load_error")} onRetry={listing.reload} />
      )}
    </main>
  );
}

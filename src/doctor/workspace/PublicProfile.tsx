import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { DoctorProfileForm, OfficePhotosEditor } from "./screens";
import type { useDoctorProfile } from "./useDoctorProfile";

interface PublicProfileProps extends BackendAccess {
  doctor: ReturnType<typeof useDoctorProfile>;
  pendingVerification: boolean;
  onBack: () => void;
  onSaved: () => void;
}

/** What patients see of the doctor. An empty form shows only to a doctor who really has no listing. */
export function PublicProfile({
  doctor,
  pendingVerification,
  onBack,
  onSaved,
  ...access
}: PublicProfileProps) {
  const { t } = useI18n();
  if (doctor.status === "loading") return <LoadingState />;
  if (doctor.status === "failed") return <LoadFailed onRetry={doctor.reload} />;
  return (
    <>
      {pendingVerification && (
        <p className="mx-auto my-4 max-w-[56rem] rounded-md border border-warning-line bg-warning-soft p-4 text-sm text-warning">
          {t("doctor_pending_search")}
        </p>
      )}
      <DoctorProfileForm {...access} existingProfile={doctor.listing} onBack={onBack} onSaved={onSaved} />
      <OfficePhotosEditor {...access} />
    </>
  );
}

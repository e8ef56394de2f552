import { type BackendAccess, isFinalRefusal } from "@/core/request";
import { useLoad } from "@/session/useLoad";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { getOwnListing } from "../api";
import { DoctorProfileForm, OfficePhotosEditor } from "./screens";

interface PublicProfileProps extends BackendAccess {
  /** What keeps a doctor without verification out of the search. */
  unverified?: string;
  onProfileUpdated: () => void;
  onBack: () => void;
}

/** Nothing for a doctor who has none yet. A backend that can't say fails: no second one may be created. */
async function findListing(access: BackendAccess) {
  try {
    return await getOwnListing(access);
  } catch (error) {
    if (isFinalRefusal(error)) return undefined;
    throw error;
  }
}

/**
 * What patients see of the doctor. The form begins with a reading of its own, since another device may have
 * changed what the workspace knows; later readings leave it alone.
 */
export function PublicProfile({ unverified, onProfileUpdated, onBack, ...access }: PublicProfileProps) {
  const listing = useLoad(access, findListing);
  if (listing.status === "failed") return <LoadFailed onRetry={listing.reload} />;
  if (listing.status === "loading") return <LoadingState />;
  return (
    <>
      {unverified && (
        <div className="mx-auto max-w-[56rem] px-4 pt-5 sm:px-6">
          <Notice tone="warning">{unverified}</Notice>
        </div>
      )}
      <DoctorProfileForm
        {...access}
        existingProfile={listing.data}
        onProfileUpdated={onProfileUpdated}
        onBack={onBack}
        onSaved={onBack}
      >
        <OfficePhotosEditor {...access} />
      </DoctorProfileForm>
    </>
  );
}

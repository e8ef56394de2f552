import { type BackendAccess, unlessRefused } from "@/core/request";
import type { DoctorListing } from "@/listing/doctorListing";
import { shownOf, useLoad } from "@/session/useLoad";
import { type DoctorAccount, getDoctorAccount, getOwnListing } from "./api";

/** What is shown of the doctor: the account with the public listing over it. */
export type DoctorProfileRecord = DoctorAccount & Partial<DoctorListing>;

/** The listing, with the specialty and the photo that it may lack. */
function withAccount(listing: DoctorListing, account: DoctorAccount): DoctorProfileRecord {
  return {
    ...listing,
    specialty: listing.specialties?.[0]?.name || account.specialty || "",
    photo_url: listing.avatar_url || account.photo_url,
  };
}

/** A refusal is an answer too: a new doctor has no listing. Only an unreachable backend is a failure. */
async function loadProfile(access: BackendAccess): Promise<DoctorProfileRecord> {
  const [listing, account = {}] = await Promise.all([
    unlessRefused(getOwnListing(access)),
    unlessRefused(getDoctorAccount(access)),
  ]);
  return listing ? { ...account, ...withAccount(listing, account) } : account;
}

/** The doctor's profile, to be shown. What is known of it stays when it can't be read again. */
export function useDoctorProfile(access: BackendAccess) {
  const load = useLoad(access, loadProfile);
  return { profile: shownOf(load), reload: load.reload };
}

/** For the navigation bar where nobody hands it a profile. */
export async function loadShownProfile(access: BackendAccess): Promise<DoctorProfileRecord | undefined> {
  const [listing, account] = await Promise.all([
    getOwnListing(access).catch(() => undefined),
    getDoctorAccount(access).catch(() => undefined),
  ]);
  return listing ? withAccount(listing, account ?? {}) : account;
}

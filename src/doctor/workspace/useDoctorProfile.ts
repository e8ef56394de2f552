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

/** `null` for a new doctor: none exists before the public profile was filled in. */
const findOwnListing = async (access: BackendAccess) =>
  (await unlessRefused(getOwnListing(access), 404)) ?? null;

/** A refusal is an answer too. Only an unreachable backend is a failure. */
async function loadProfile(access: BackendAccess) {
  const [listing, account = {}] = await Promise.all([
    unlessRefused(findOwnListing(access)),
    unlessRefused(getDoctorAccount(access)),
  ]);
  const profile: DoctorProfileRecord = listing ? { ...account, ...withAccount(listing, account) } : account;
  return { profile, isUnlisted: listing === null };
}

/** The doctor's profile, to be shown. What is known of it stays when it can't be read again. */
export function useDoctorProfile(access: BackendAccess) {
  const load = useLoad(access, loadProfile);
  return {
    profile: shownOf(load)?.profile,
    /** Patients can't find a doctor without a public profile. Not while that is being read again: it may be new. */
    isUnlisted: load.status === "ready" && !load.reloading && load.data.isUnlisted,
    reload: load.reload,
  };
}

/** For the navigation bar where nobody hands it a profile. */
export async function loadShownProfile(access: BackendAccess): Promise<DoctorProfileRecord | undefined> {
  const [listing, account] = await Promise.all([
    getOwnListing(access).catch(() => undefined),
    getDoctorAccount(access).catch(() => undefined),
  ]);
  return listing ? withAccount(listing, account ?? {}) : account;
}

import { type BackendAccess, isRefusal } from "@/core/request";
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
async function answered<T>(answer: Promise<T>): Promise<{ data?: T; status: number }> {
  try {
    return { data: await answer, status: 200 };
  } catch (error) {
    if (isRefusal(error)) return { status: error.status };
    throw error;
  }
}

async function loadProfile(access: BackendAccess) {
  const [{ data: listing, status }, { data: account = {} }] = await Promise.all([
    answered(getOwnListing(access)),
    answered(getDoctorAccount(access)),
  ]);
  const profile: DoctorProfileRecord = listing ? { ...account, ...withAccount(listing, account) } : account;
  return {
    listing,
    profile,
    /** The backend could not say whether there is a listing: no second one may be created. */
    listingUnknown: status >= 500 || status === 429,
  };
}

type Loaded = Awaited<ReturnType<typeof loadProfile>>;

export interface DoctorProfiles extends Partial<Loaded> {
  /** "ready": the listing, or that there is none, is up to date, and a form may begin with it. */
  status: "loading" | "ready" | "failed";
  reload: () => void;
}

/** The doctor's profile. What is known of it stays when it can't be read again. */
export function useDoctorProfile(access: BackendAccess): DoctorProfiles {
  const load = useLoad(access, loadProfile);
  const known = shownOf(load);
  let { status } = load;
  // It is read again after a write: a form filled before that would write the old values back.
  if (load.status === "ready" && load.reloading) status = "loading";
  else if (load.status === "ready" && load.data.listingUnknown) status = "failed";
  return { ...known, status, reload: load.reload };
}

/** For the navigation bar where nobody hands it a profile. */
export async function loadShownProfile(access: BackendAccess): Promise<DoctorProfileRecord | undefined> {
  const [listing, account] = await Promise.all([
    getOwnListing(access).catch(() => undefined),
    getDoctorAccount(access).catch(() => undefined),
  ]);
  return listing ? withAccount(listing, account ?? {}) : account;
}

/*
 * Reads and writes the doctor's practice listing, looks up map links and manages the office
 * photos. Listings pass through `wholePractice` on the way out, so callers get a full one even
 * from a partial answer. Some failures count as ordinary outcomes here, and the rest are thrown on
 * to the caller.
 */
import { formOf } from "@/core/formData";
import {
  type BackendAccess,
  isRefusal,
  RequestError,
  requestJson,
  requestList,
  unlessRefused,
} from "@/core/request";
import { getProfessionalProfile } from "../editor/api";
import { type MapsLinkPreview, type OfficePhoto, type PracticeListing, wholePractice } from "../practice";

const OWN = "/api/doctors/google-profile/me";
const PHOTOS = "/api/doctors/google-profile/me/photos";
const PHOTO = "/api/doctors/google-profile/me/photos/:position";

type Stored = Partial<PracticeListing> | null | undefined;

/** The doctor's listing; where there is none yet, an empty one with the link of the professional profile. */
export async function loadPractice(access: BackendAccess): Promise<PracticeListing> {
  // `keepNulls` belongs with the check below, where null has a meaning of its own: a 404 and a
  // stored null both say that there is no listing yet.
  const stored = await requestJson<Stored>(access, OWN, { keepNulls: true }).catch((error) => {
    if (isRefusal(error, 404)) return null;
    throw error;
  });
  if (stored === null) {
    // The link is only a convenience, so a profile that fails to load leaves it out instead of
    // failing the listing.
    const profile = await getProfessionalProfile(access).catch(() => undefined);
    return wholePractice({ google_maps_url: profile?.google_maps_url });
  }
  // An undefined, a text or an array is no listing. Status 200 marks a success that could not be
  // used; passing it on as an empty listing would invite the doctor to save over the real one.
  if (typeof stored !== "object" || Array.isArray(stored)) throw new RequestError(200);
  return wholePractice(stored);
}

export async function savePractice(access: BackendAccess, json: PracticeListing): Promise<PracticeListing> {
  // When the answer has no body to show, what was sent counts as what was saved.
  return wholePractice(
    (await requestJson<Stored>(access, OWN, { method: "PUT", json, keepNulls: true })) ?? json,
  );
}

interface Lookup {
  url: string;
  lang: string;
  /** For somebody who has no account yet. */
  publicPreview?: boolean;
}

/** A success that can't be read has found nothing. */
export async function lookupMapsLink(access: BackendAccess, { url, lang, publicPreview }: Lookup) {
  const path = publicPreview
    ? "/api/doctors/google-profile/preview/public"
    : "/api/doctors/google-profile/preview";
  const found = await requestJson<MapsLinkPreview | undefined>(access, path, {
    method: "POST",
    query: { lang },
    json: { url },
  }).catch((error) => {
    // Only this status becomes "nothing found"; refusals and lost connections still reach the
    // caller.
    if (error instanceof RequestError && error.status === 200) return undefined;
    throw error;
  });
  return found ?? {};
}

/**
 * A 404 stands for a doctor without photos, and gives an empty list.
 */
export const listOfficePhotos = async (access: BackendAccess) =>
  (await unlessRefused(requestList<OfficePhoto>(access, PHOTOS), 404)) ?? [];

/** Without a file the place is emptied. Answers all the photos. */
export const placeOfficePhoto = (access: BackendAccess, position: number, file?: File) =>
  requestList<OfficePhoto>(access, PHOTO, {
    method: file ? "POST" : "DELETE",
    params: { position },
    body: file && formOf({ file }),
  });

import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { addOnce } from "@/core/lostAnswer";
import { type BackendAccess, request, requestJson, requestList } from "@/core/request";
import type {
  Draft,
  ExternalDoctorListing,
  ExternalListingPreview,
  ListingFields,
  PendingPhoto,
} from "./listing";

const BASE = "/api/doctors/google-profile/external";

export const listExternalListings = (access: BackendAccess, filter: string) =>
  requestList<ExternalDoctorListing>(access, BASE, { query: { query: filter.trim() || undefined } });

/** Saves nothing. */
export const extractListing = async (access: BackendAccess, url: string, lang: string) =>
  (await requestJson<ExternalListingPreview | undefined>(access, `${BASE}/preview`, {
    method: "POST",
    query: { lang },
    json: { url },
  })) ?? {};

/** Without an id it makes a new record. */
const writeListing = (access: BackendAccess, id: RecordId | undefined, fields: ListingFields) =>
  requestJson<ExternalDoctorListing>(access, BASE, {
    method: "POST",
    query: { profile_id: id },
    json: fields,
  });

async function addListing(access: BackendAccess, { inDoubt }: Draft, fields: ListingFields) {
  const listAll = () => listExternalListings(access, "");
  const isThis = ({ business_name = "", formatted_address = "" }: ExternalDoctorListing) =>
    business_name.trim() === fields.business_name.trim() &&
    formatted_address.trim() === fields.formatted_address.trim();
  return addOnce(
    inDoubt,
    () => writeListing(access, undefined, fields),
    // The list on screen may be narrowed to a search.
    await listAll().catch(() => undefined),
    listAll,
    // Of two, one may be a colleague's.
    (record, _place, gained) => isThis(record) && gained.filter(isThis).length === 1,
  );
}

export const saveExternalListing = (access: BackendAccess, draft: Draft, fields: ListingFields) =>
  draft.id === undefined ? addListing(access, draft, fields) : writeListing(access, draft.id, fields);

export const deleteExternalListing = (access: BackendAccess, { id }: ExternalDoctorListing) =>
  request(access, `${BASE}/:id`, { method: "DELETE", params: { id } });

/** Of an address the backend fetches the picture and keeps a copy. */
export function savePhoto(access: BackendAccess, id: RecordId, slot: number, photo: PendingPhoto) {
  const place = { method: "POST", params: { id, position: slot + 1 } } as const;
  if ("url" in photo) {
    const json = { url: photo.url.trim() };
    return requestJson<ExternalDoctorListing>(access, `${BASE}/:id/photos/:position/from-url`, {
      ...place,
      json,
    });
  }
  const body = formOf({ file: photo.file });
  return requestJson<ExternalDoctorListing>(access, `${BASE}/:id/photos/:position`, { ...place, body });
}

export const deletePhoto = (access: BackendAccess, id: RecordId, slot: number) =>
  requestJson<ExternalDoctorListing | undefined>(access, `${BASE}/:id/photos/:position`, {
    method: "DELETE",
    params: { id, position: slot + 1 },
  });

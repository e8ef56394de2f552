import type { RecordId } from "@/core/ids";
import { type BackendAccess, RequestError, requestJson, requestList } from "@/core/request";
import type { DoctorListing } from "@/listing/doctorListing";
import { listSpecialties } from "@/listing/specialties";
import { uploadAvatar } from "../fields/uploads";

export interface CatalogEntry {
  id: RecordId;
  name: string;
  /** Of a language. */
  code?: string;
}

/** A catalog that can't be had is empty, and makes them `incomplete`: the form still serves with the others. */
export async function loadCatalogs(access: BackendAccess) {
  let incomplete = false;
  const visitor = { ...access, authHeaders: {} };
  const unlessFailed = (catalog: Promise<CatalogEntry[]>) =>
    catalog.catch(() => {
      incomplete = true;
      return [];
    });
  const [specialties, languages, insurers] = await Promise.all([
    unlessFailed(listSpecialties(visitor)),
    unlessFailed(requestList(visitor, "/api/languages")),
    unlessFailed(requestList(visitor, "/api/insurance-companies")),
  ]);
  return { specialties, languages, insurers, incomplete };
}

export async function uploadListingAvatar(access: BackendAccess, file: File): Promise<string> {
  const answer = await uploadAvatar(access, file);
  if (!answer?.avatar_url) throw new RequestError(200);
  return answer.avatar_url;
}

export async function submitListing(access: BackendAccess, method: "POST" | "PATCH", json: object) {
  const listing = await requestJson<DoctorListing | undefined>(access, "/api/doctors/me", { method, json });
  if (!listing) throw new RequestError(200);
  return listing;
}

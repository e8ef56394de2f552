import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestFile, requestList } from "@/core/request";

export interface FamilyPhoto {
  id: RecordId;
  caption?: string;
  /** The sender's name. */
  from?: string;
  /** The signed-in caregiver sent it, and may delete it. */
  mine?: boolean;
}

const MOST_AT_ONCE = 20;

export const listPhotos = (access: BackendAccess, patientId: string) =>
  requestList<FamilyPhoto>(access, "/api/family/photos/:patientId", { params: { patientId } });

export const getPicture = (access: BackendAccess, id: FamilyPhoto["id"]) =>
  requestFile(access, "/api/family/photos/item/:id/file", { params: { id } });

export function sendPhotos(access: BackendAccess, patientId: string, files: File[], caption: string) {
  const body = formOf({ files: files.slice(0, MOST_AT_ONCE), caption: caption.trim() || undefined });
  return requestList<FamilyPhoto>(access, "/api/family/photos/:patientId", {
    method: "POST",
    params: { patientId },
    body,
  });
}

export const deletePhoto = (access: BackendAccess, id: FamilyPhoto["id"]) =>
  request(access, "/api/family/photos/item/:id", { method: "DELETE", params: { id } });

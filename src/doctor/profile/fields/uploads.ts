import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, ownAccess, request, requestJson } from "@/core/request";

export type MediaType = "profile_picture" | "identity_document" | "certificate" | "gallery" | "video";

export const uploadAvatar = (access: BackendAccess, file: File) =>
  requestJson<{ avatar_url?: string } | undefined>(ownAccess(access), "/api/doctors/me/avatar", {
    method: "POST",
    body: formOf({ file }),
  });

/** `user_id` names an account that was just made. */
export const uploadProfileFile = (
  access: BackendAccess,
  file: File,
  media_type: MediaType,
  user_id?: RecordId,
) =>
  request(ownAccess(access), "/api/doctor-profile/media", {
    method: "POST",
    query: { user_id },
    body: formOf({ media_type, file }),
  });

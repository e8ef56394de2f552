import { formOf } from "@/core/formData";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, ownAccess, request, requestJson } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";
import { isPaper } from "./isPaper";

export type MediaType = "profile_picture" | "identity_document" | "certificate" | "gallery" | "video";

const LARGEST_CREDENTIAL = 10 * 1024 * 1024;

/**
 * What is wrong with a file chosen for the verification. It is sent once the account has been made: one that
 * the backend refuses then can't be replaced any more.
 */
export function credentialProblem(file: File): TextKey | undefined {
  if (file.size > LARGEST_CREDENTIAL) return "dcf_error_file_size";
  return isPaper(file) ? undefined : "dcf_formats";
}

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

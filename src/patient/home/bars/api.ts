import { type BackendAccess, requestJson } from "@/core/request";

/** False when the backend has sent the link a moment ago. */
export async function sendVerification(access: BackendAccess): Promise<boolean> {
  const answer = await requestJson<{ sent?: boolean } | undefined>(access, "/api/auth/send-verification", {
    method: "POST",
  });
  return Boolean(answer?.sent);
}

import type { UserAccount } from "@/account/userAccount";
import { type BackendAccess, requestJson } from "@/core/request";

export interface AccountContact {
  email: string;
  /** Empty to have none. */
  phone: string;
}

/** `verification_sent`: a link to confirm the address is on its way. */
export const saveContact = (access: BackendAccess, contact: AccountContact) =>
  requestJson<UserAccount & { verification_sent?: boolean }>(access, "/api/auth/account/contact", {
    method: "PUT",
    json: contact,
  });

/** False when the backend has sent the link a moment ago. */
export async function sendVerification(access: BackendAccess): Promise<boolean> {
  const answer = await requestJson<{ sent?: boolean } | undefined>(access, "/api/auth/send-verification", {
    method: "POST",
  });
  return Boolean(answer?.sent);
}

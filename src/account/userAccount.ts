import { type BackendAccess, requestJson } from "@/core/request";

/** The signed-in person's own account, not the relative's whom they act for. */
export interface UserAccount {
  email?: string;
  phone?: string;
  email_verified: boolean;
  /** False where the backend sends no e-mails. */
  email_delivery: boolean;
  has_password: boolean;
  /** The current terms have to be accepted before the account is used. */
  needs_terms: boolean;
}

export const getAccount = (access: BackendAccess) => requestJson<UserAccount>(access, "/api/auth/account");

interface AccountContact {
  /** Left out, it stays. */
  email?: string;
  /** Empty to have none. */
  phone: string;
}

/** `verification_sent`: a link to confirm the address is on its way. */
export const saveContact = (access: BackendAccess, contact: AccountContact) =>
  requestJson<UserAccount & { verification_sent?: boolean }>(access, "/api/auth/account/contact", {
    method: "PUT",
    json: contact,
  });

import { API_BASE } from "@/core/backend";
import { headersFor } from "@/core/identity";
import { type BackendAccess, requestJson } from "@/core/request";
import { getToken } from "@/core/token";

/** The signed-in person's own account, not the relative's whom they act for. */
export interface UserAccount {
  email: string | null;
  phone: string | null;
  email_verified: boolean;
  /** False where the backend sends no e-mails. */
  email_delivery: boolean;
  has_password: boolean;
  /** The current terms have to be accepted before the account is used. */
  needs_terms: boolean;
}

/** For settings of the account itself: never for a relative, whoever is being acted for. */
export function ownAccess(): BackendAccess {
  return { apiUrl: API_BASE, authHeaders: headersFor(getToken() ?? "") };
}

export const getAccount = (access: BackendAccess) => requestJson<UserAccount>(access, "/api/auth/account");

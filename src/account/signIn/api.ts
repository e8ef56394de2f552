import { type BackendAccess, request, requestJson } from "@/core/request";
import type { Role } from "@/session/auth";
import { type Consents, consentFields } from "../consents";

/** What every way of signing in answers. */
export interface AuthResult {
  access_token?: string;
  /** The same token under its newer name; taken first. */
  token?: string;
  role?: Role | "admin" | "";
  /** Google only: this sign-in created the account. */
  is_new?: boolean;
  /** Google only: no account yet; `name` and `email` are shown while the terms are accepted. */
  needs_terms?: boolean;
  name?: string;
  email?: string;
}

export function signIn(access: BackendAccess, username: string, password: string) {
  const body = new URLSearchParams({ username, password });
  return requestJson<AuthResult>(access, "/api/auth/login", { method: "POST", body });
}

interface NewAccount {
  fullName: string;
  email: string;
  phone: string;
  password: string;
  consents: Consents;
}

export function signUp(access: BackendAccess, account: NewAccount) {
  const email = account.email.trim().toLowerCase();
  return requestJson<AuthResult>(access, "/api/auth/register", {
    method: "POST",
    json: {
      username: email,
      email,
      password: account.password,
      role: "patient",
      full_name: account.fullName.trim(),
      phone: account.phone.trim() || null,
      ...consentFields(account.consents),
    },
  });
}

/** Without consents this is the first attempt, which never creates an account. */
export function signInWithGoogle(access: BackendAccess, credential: string, consents?: Consents) {
  const terms = consents ? consentFields(consents) : { accept_terms: false };
  return requestJson<AuthResult>(access, "/api/auth/google", {
    method: "POST",
    json: { credential, ...terms },
  });
}

export async function requestResetLink(access: BackendAccess, email: string) {
  await request(access, "/api/auth/forgot-password", { method: "POST", json: { email: email.trim() } });
}

export const resetPassword = (access: BackendAccess, token: string, password: string) =>
  request(access, "/api/auth/reset-password", { method: "POST", json: { token, new_password: password } });

export const verifyEmail = (access: BackendAccess, token: string) =>
  request(access, "/api/auth/verify-email", { method: "POST", json: { token } });

/** The client id that switches Google sign-in on. */
export async function getGoogleClientId(access: BackendAccess): Promise<string | undefined> {
  const config = await requestJson<{ google_client_id?: string }>(access, "/api/auth/config");
  return config?.google_client_id || undefined;
}

import { type BackendAccess, request, requestFile, requestJson } from "@/core/request";
import type { AuthResult } from "../signIn/api";

/** Answers the token that takes the place of the old one, where the backend gives one. */
export async function changePassword(access: BackendAccess, current: string, next: string) {
  const response = await request(access, "/api/auth/change-password", {
    method: "POST",
    json: { current_password: current, new_password: next },
  });
  // The password is changed whatever else the answer says.
  const answer: AuthResult | undefined = await response.json().catch(() => undefined);
  return answer?.access_token;
}

export const exportAccount = (access: BackendAccess) => requestFile(access, "/api/auth/account/export");

export const deleteAccount = (access: BackendAccess, password: string) =>
  request(access, "/api/auth/account/delete", {
    method: "POST",
    json: { confirm: true, password: password || null },
  });

export const getSubscription = (access: BackendAccess) =>
  requestJson<{ subscribed: boolean }>(access, "/api/newsletter/me");

export const setSubscription = (access: BackendAccess, subscribed: boolean) =>
  request(access, "/api/newsletter/me", { method: "PUT", json: { subscribed } });

import { accessWith, PUBLIC_ACCESS, request, requestJson } from "@/core/request";

type Granted = { access_token?: string } | undefined;

export const renewToken = async (token: string) =>
  (await requestJson<Granted>(accessWith(token), "/api/auth/refresh", { method: "POST" }))?.access_token;

/** A kiosk's code for the token of the person whose kiosk it is. */
export const signInDevice = async (code: string) =>
  (await requestJson<Granted>(PUBLIC_ACCESS, "/api/auth/device-login", { method: "POST", json: { code } }))
    ?.access_token;

export const reportSignOut = (token: string) =>
  request(accessWith(token), "/api/auth/logout", { method: "POST", keepalive: true });

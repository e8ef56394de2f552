/*
 * Tells the backend that the signed-in person accepts the terms, the privacy policy and the
 * processing of health data.
 */
import { type BackendAccess, request } from "@/core/request";

/**
 * The three flags are constants, so the caller must check the boxes first, as TermsDialog does
 * before it runs this.
 */
export const acceptTerms = (access: BackendAccess) =>
  request(access, "/api/auth/account/terms", {
    method: "POST",
    json: { accept: true, accept_privacy: true, accept_health_data: true },
  });

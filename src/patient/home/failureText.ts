import { RequestError } from "@/core/request";
import type { TextKey, Translate } from "@/i18n/lookup";

/** What to tell about a failed request: the backend's own words, else what was attempted, else the connection. */
export function failureText(error: unknown, t: Translate, refusedKey: TextKey): string {
  if (error instanceof RequestError && error.status > 0) return error.detail ?? t(refusedKey);
  return t("server_connection_error");
}

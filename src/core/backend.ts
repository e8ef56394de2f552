import { isNativeApp } from "./native";
import { PRODUCTION_BACKEND } from "./settings";

/** Where the backend lives, by where this page came from. */
function backendFor(page: Pick<Location, "hostname" | "port" | "origin"> | undefined, native: boolean) {
  if (native || !page) return PRODUCTION_BACKEND;
  const development = page.hostname === "localhost" || page.hostname === "127.0.0.1";
  return development && page.port !== "8000" ? "http://127.0.0.1:8000" : page.origin;
}

/** The backend's origin, without a closing slash. Fixed for the life of the page. */
export const API_BASE = backendFor(
  typeof window === "undefined" ? undefined : window.location,
  isNativeApp(),
);

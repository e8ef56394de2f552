import { join } from "node:path";
import { serveStatic } from "@hono/node-server/serve-static";
import type { MiddlewareHandler } from "hono";
import { HOSTS, PRODUCTION_BACKEND } from "@/core/settings";
import type { Api } from "./api";
import { roomsOrigin } from "./videoRooms";

const google = [HOSTS.googleSignIn, HOSTS.googleApis, HOSTS.googleMapsApi, HOSTS.googleStatic];

const contentPolicy = (standInRooms: string) =>
  Object.entries({
    "default-src": ["'self'"],
    "script-src": ["'self'", "'unsafe-eval'", "blob:", ...google],
    "style-src": ["'self'", "'unsafe-inline'", HOSTS.googleApis, HOSTS.googleSignIn],
    "font-src": ["'self'", "data:", HOSTS.googleStatic],
    "img-src": ["'self'", "data:", "blob:", "https:"],
    "media-src": ["'self'", "data:", "blob:", "https:"],
    "connect-src": [
      "'self'",
      PRODUCTION_BACKEND,
      PRODUCTION_BACKEND.replace(/^http/, "ws"),
      HOSTS.geocoding,
      HOSTS.fileStorage,
      ...google,
    ],
    "frame-src": [
      HOSTS.googleSignIn,
      HOSTS.googlePages,
      HOSTS.mapPages,
      HOSTS.videos,
      HOSTS.privateVideos,
      HOSTS.videoPlayer,
      HOSTS.videoRooms,
      standInRooms,
    ],
    "worker-src": ["'self'", "blob:"],
    "manifest-src": ["'self'"],
    "object-src": ["'none'"],
    "base-uri": ["'self'"],
    "form-action": ["'self'"],
    "frame-ancestors": ["'none'"],
  })
    .map(([directive, sources]) => `${directive} ${sources.join(" ")}`)
    .join("; ");

function permissions(standInRooms: string) {
  const rooms = `(self "${HOSTS.videoRooms}" "${standInRooms}")`;
  return [
    `camera=${rooms}`,
    `microphone=${rooms}`,
    `display-capture=${rooms}`,
    "geolocation=(self)",
    "payment=()",
    "usb=()",
    "interest-cohort=()",
  ].join(", ");
}

/** The headers that every path of the site answers with. */
export const hostingHeaders =
  (address: () => string): MiddlewareHandler =>
  async (c, next) => {
    await next();
    // The pages that play an outside party have a policy of their own.
    if (c.res.headers.has("Content-Security-Policy")) return;
    const standInRooms = roomsOrigin(address());
    const headers = {
      "Strict-Transport-Security": "max-age=31536000; includeSubDomains",
      "X-Content-Type-Options": "nosniff",
      "X-Frame-Options": "DENY",
      "Referrer-Policy": "strict-origin-when-cross-origin",
      "Permissions-Policy": permissions(standInRooms),
      "Content-Security-Policy": contentPolicy(standInRooms),
    };
    for (const [name, value] of Object.entries(headers)) c.res.headers.set(name, value);
  };

const cacheTime: MiddlewareHandler = async (c, next) => {
  await next();
  const isPicture = c.res.headers.get("Content-Type")?.startsWith("image/");
  if (c.res.ok && c.req.path.startsWith("/hashed/")) {
    c.header("Cache-Control", "public, max-age=31536000, immutable");
  } else c.header("Cache-Control", isPicture ? "public, max-age=86400" : "no-cache");
};

/** Serves the built application: its files, and its page for every other address. */
export function hostSite(api: Api, site: string) {
  api.get("*", cacheTime, serveStatic({ root: site, precompressed: true }));
  // A missing file is no page: a browser must not run HTML as a script.
  api.get("/hashed/*", (c) => c.text("Not Found", 404));
  api.get("*", serveStatic({ path: join(site, "index.html"), precompressed: true }));
}

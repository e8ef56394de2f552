/**
 * Everything an operator may want to change without reading code. Values come from the build's
 * environment (`VITE_…`); what stands here is the shipped configuration.
 */
const environment = import.meta.env as Record<string, string | undefined>;
const setting = (name: string, shipped: string) => environment[`VITE_${name}`] ?? shipped;

/** Origin of the production backend: what the phone shell talks to. */
export const PRODUCTION_BACKEND = setting("PRODUCTION_BACKEND", "https://app.telau.example").replace(
  /\/$/,
  "",
);

/** Where the family app's installation file is served. Empty, no link to it shows. */
export const familyAppDownloadBase = setting("FAMILY_APP_DOWNLOAD_BASE", PRODUCTION_BACKEND).replace(
  /\/$/,
  "",
);

/** Names of the switched features, separated by commas, or "true" for all of them. */
export const FEATURES = setting("FEATURES", "");

export const DEMO_PATIENT_ID = setting("DEMO_PATIENT_ID", "demo-tovilda");
export const DEMO_FAMILY_PREFIX = setting("DEMO_FAMILY_PREFIX", "demo-fam-");

/** Without a number no telephone or messaging link to support shows. */
export const SUPPORT_PHONE = setting("SUPPORT_PHONE", "");
export const SUPPORT_EMAIL = setting("SUPPORT_EMAIL", "soporte@telau.example");
/** The site that presents TELAU to the public. */
export const WEBSITE = setting("WEBSITE", "https://www.telau.example");

/** Follows the "@" in the identifiers of exported appointments. Under another one, calendars hold them twice. */
export const CALENDAR_UID_DOMAIN = setting("CALENDAR_UID_DOMAIN", "telau.example");

/** The two pictures beside a doctor's registration. */
export const SIGNUP_ILLUSTRATION = setting("SIGNUP_ILLUSTRATION", "/images/telau_hero_feathered.webp");
export const SIGNUP_PORTRAIT = setting("SIGNUP_PORTRAIT", "/images/doctor_portrait.png");

/** Without a key the searches show the free tile map. */
export const MAP_KEY = setting("MAP_KEY", "");

/** Who answers for the service: named in the legal documents. */
export const OPERATOR = {
  name: setting("OPERATOR_NAME", "TELAU Salud Digital, S.L."),
  taxId: setting("OPERATOR_TAX_ID", "B00000000"),
  address: setting("OPERATOR_ADDRESS", "Calle de la Salud 1, 28001 Madrid, España"),
  registry: setting("OPERATOR_REGISTRY", "Registro Mercantil de Madrid"),
  email: setting("OPERATOR_EMAIL", "legal@telau.example"),
};

/** Every outside host that the application may speak to or show; the content policy is made of them. */
export const HOSTS = {
  mapTiles: setting("HOST_MAP_TILES", "https://tile.openstreetmap.org"),
  grayMapTiles: setting("HOST_GRAY_MAP_TILES", "https://server.arcgisonline.com"),
  geocoding: setting("HOST_GEOCODING", "https://nominatim.openstreetmap.org"),
  googleSignIn: setting("HOST_GOOGLE_SIGN_IN", "https://accounts.google.com"),
  avatars: setting("HOST_AVATARS", "https://ui-avatars.com"),
  drawnAvatars: setting("HOST_DRAWN_AVATARS", "https://api.dicebear.com"),
  messaging: setting("HOST_MESSAGING", "https://wa.me"),
  googleApis: setting("HOST_GOOGLE_APIS", "https://*.googleapis.com"),
  googleMapsApi: setting("HOST_GOOGLE_MAPS_API", "https://maps.googleapis.com"),
  googleStatic: setting("HOST_GOOGLE_STATIC", "https://*.gstatic.com"),
  googlePages: setting("HOST_GOOGLE_PAGES", "https://www.google.com"),
  mapPages: setting("HOST_MAP_PAGES", "https://www.openstreetmap.org"),
  videos: setting("HOST_VIDEOS", "https://www.youtube.com"),
  privateVideos: setting("HOST_PRIVATE_VIDEOS", "https://www.youtube-nocookie.com"),
  videoPlayer: setting("HOST_VIDEO_PLAYER", "https://player.vimeo.com"),
  /** Serves the rooms of video calls, which are shown in a frame. */
  videoRooms: setting("HOST_VIDEO_ROOMS", "https://rooms.telau.example"),
  /** Where the backend keeps uploaded files. */
  fileStorage: setting("HOST_FILE_STORAGE", "https://files.telau.example"),
};

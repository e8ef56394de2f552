/** The screens of the doctor's portal, as the router state of "/medico" names them. */
export type DoctorScreenId =
  | "home"
  | "patients"
  | "copilot"
  | "search"
  | "more"
  | "profile"
  | "agenda"
  | "schedule"
  | "followup"
  | "upload"
  | "reports"
  | "scribe"
  | "accounting"
  | "reviews"
  | "booking-link"
  | "public-profile";

/** Opens a screen by its id; older ids work too. */
export type OpenDoctorScreen = (id: string) => void;

/** The item of the navigation bar that each screen lights; "profile" lights none. */
const NAVIGATION_ITEM: Record<DoctorScreenId, string> = {
  home: "home",
  patients: "patients",
  copilot: "copilot",
  search: "search",
  more: "more",
  profile: "profile",
  agenda: "agenda",
  schedule: "more",
  followup: "more",
  // The bar's item for uploads carries the id "copilot".
  upload: "copilot",
  reports: "more",
  scribe: "reports",
  accounting: "accounting",
  reviews: "more",
  "booking-link": "more",
  "public-profile": "more",
};

/** The keys of the texts that name the screens in the browser's tab. */
export const SCREEN_TITLES = {
  home: "dnav_home",
  patients: "dnav_patients",
  copilot: "dnav_copilot",
  search: "dnav_evidence",
  more: "patienttopnav_more_options",
  profile: "my_office",
  agenda: "dnav_agenda",
  schedule: "app_disponibilidad_y_horarios",
  followup: "followup_title",
  upload: "dnav_upload",
  reports: "creport_title",
  scribe: "dh2_c_scribe",
  accounting: "dnav_accounting",
  reviews: "reviews_inbox_title",
  "booking-link": "link_title",
  "public-profile": "app_perfil_publico_de_especialista",
} as const satisfies Record<DoctorScreenId, string>;

const ALIASES: Record<string, DoctorScreenId> = { citas: "agenda", disponibilidad: "schedule" };

/** The screen of an id out of the router state: none means home, an unknown one the patients. */
export function screenOf(id: string | undefined): DoctorScreenId {
  if (!id) return "home";
  if (Object.hasOwn(NAVIGATION_ITEM, id)) return id as DoctorScreenId;
  return Object.hasOwn(ALIASES, id) ? ALIASES[id]! : "patients";
}

export const navigationItemOf = (screen: DoctorScreenId) => NAVIGATION_ITEM[screen];

export const PANES = ["list", "detail", "copilot"] as const;

/** What a narrow window shows of the patients screen; wider ones show two or three panes side by side. */
export type PatientsPane = (typeof PANES)[number];

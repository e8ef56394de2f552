/*
 * Lists screens as data: each place gives an address, sometimes an account, and the presses that
 * lead from that address to the screen. Three builders hold the parts that repeat, so an entry
 * mostly states its own presses. Where more is needed, the entry spreads a builder's result and
 * then adds or overrides `prepare`, `address` or `use`, which works because later keys win.
 */
import type { Place, Press } from "../walk/place";
import { PANEL, photo, ringFromTablet } from "./relatives";

const app = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "family",
  address: "/familia",
  presses,
});

/**
 * Marta is pressed before the address is loaded a second time, so the caller's presses start from
 * that second load.
 */
const dashboard = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "family",
  address: "/cuidador",
  presses: [{ text: /Marta/ }, (page) => page.goto("/cuidador"), ...presses],
});

const senior = (name: string, ...presses: Press[]): Place => ({
  name,
  address: "/mayor?login=TABLETA-82",
  presses: [
    (page, named) => page.getByRole("heading", { level: 1, name: named("sh_title") }).waitFor(),
    ...presses,
  ],
});

export const places: Place[] = [
  dashboard("dashboard"),
  dashboard("dashboard-lists", "fcare_see_week", "fcalls_button", "fcare_who_cares", "alert_history"),
  {
    ...dashboard("dashboard-troubles"),
    // The `!` holds only while the backend knows this e-mail; without that person the first
    // assignment throws and neither route is set.
    prepare(backend) {
      backend.people.byEmail("family@demo.test")!.phone = undefined;
      backend.refuse("GET /api/family/alerts", 500);
      const kiosk_status = { battery: 12, home: false, sms: false };
      backend.answer(PANEL, [
        {
          patient_id: "a",
          has_kiosk: true,
          kiosk_status,
          outside_zone: true,
          morning_check: true,
          daily_checkin: true,
        },
      ]);
    },
  },
  { name: "app-welcome", account: "patient", address: "/familia" },
  app("app-home", (page) => page.getByRole("main").getByRole("button", { expanded: false }).click()),
  app("app-health", "fam_tab_health"),
  app("app-calls", "fam_tab_calls"),
  app("app-phone", "fam_tab_phone"),
  app("app-family", "fam_tab_family"),
  app("app-leave", "fam_tab_family", "fcare_leave"),
  app("kiosk-link", "fam_tab_phone", "fcare_kiosk_manage", "kiosk_link_generate"),
  app("kiosk-settings", "fam_tab_phone", "kset_button"),
  app(
    "photos",
    "fam_tab_family",
    "fphotos_button",
    { fill: "fphotos_caption", with: "Un beso de los nietos" },
    async (page) => {
      // Two files go in at once, so several images may bear the caption. `last()` keeps the wait
      // from failing on more than one match, and "Un beso" is enough because names match by part.
      await page.locator("input[type=file]").setInputFiles([photo(), photo()]);
      await page.getByRole("img", { name: "Un beso" }).last().waitFor();
    },
  ),
  app("location", "loc_see"),
  app("location-zone", "loc_see", "loc_zone_change"),
  app("call", "fcall_button"),
  {
    ...app("call-ringing", (page) => page.getByRole("alertdialog").waitFor()),
    prepare: ringFromTablet,
  },
  {
    ...app("call-over", "fcall_button"),
    // The press places the call and this answer reports it as missed, so nobody has to be at the
    // other end.
    prepare: (backend) => backend.answer("POST /api/family/calls/:id", { id: 1, status: "missed" }),
  },
  { ...app("pairing"), address: "/familia/vincular/KIOSKO24" },
  { ...app("pairing-new", "kqr_new_person"), address: "/familia/vincular/KIOSKO24" },
  {
    ...app("pairing-done", (page) => page.getByRole("button", { name: "Carmen Navarro Gil" }).click()),
    address: "/familia/vincular/KIOSKO24",
  },
  senior("senior-home"),
  senior("senior-sign-out", (page) => page.goto("/paciente/mas"), "logout"),
  { ...senior("senior-voice", "senior_tap_to_talk"), use: { permissions: ["microphone"] } },
];

import type { TestBackend } from "../../backend";
import type { Place, Press } from "../../walk/place";
import { emergencyPath, FATHER_PIN, followUpPath, prescription } from "./record";

const plan = { account: "antonio@demo.test", address: "/paciente/tratamientos" } as const;
const history = { account: "patient", address: "/paciente/historial" } as const;
const more = { account: "antonio@demo.test", address: "/paciente/mas" } as const;
const menu = { account: "antonio@demo.test", address: "/paciente/nutricion" } as const;

const typePin: Press = { fill: "hp_label", with: FATHER_PIN, enter: true };
const fatherEmergency = (backend: TestBackend) => emergencyPath(backend, "antonio");

export const places: Place[] = [
  { name: "plan", ...plan },
  {
    name: "plan-times",
    ...plan,
    account: "patient",
    presses: [
      "med_times_set",
      (page, named) =>
        page
          .getByRole("button", { name: named("mom_change") })
          .last()
          .click(),
    ],
  },
  {
    name: "plan-empty",
    ...plan,
    prepare: (backend) => backend.answer("GET /api/medications", { reminders: [] }),
  },
  {
    name: "plan-prescription",
    ...plan,
    account: "patient",
    presses: [
      async (page, named) => {
        await page.locator("input[type=file]").setInputFiles(prescription);
        await page.getByRole("form", { name: named("new_medication") }).waitFor();
      },
    ],
  },
  { name: "readings", ...more, presses: ["senior_vitals_title"] },
  { name: "readings-entry", ...more, presses: ["senior_vitals_title", "health_bp", "health_save"] },
  {
    name: "readings-saved",
    ...more,
    presses: ["senior_vitals_title", "health_weight", { fill: { text: "kg" }, with: "72,5", enter: true }],
  },
  { name: "sharing", ...more, presses: ["followup_share_title", "followup_link_qr_show"] },
  { name: "history", ...history },
  { name: "history-form", ...history, presses: ["edit_information"] },
  {
    name: "history-senior",
    ...history,
    prepare: (_backend, page) => page.addInitScript(() => localStorage.setItem("telau_senior_mode", "1")),
    presses: ["sh_see_detail", "sh_see_results"],
  },
  {
    name: "passport",
    ...history,
    presses: ["medicalhistory_chapa_militar_qr", "elc_new", (page) => page.locator("summary").click()],
  },
  { name: "emergency", address: fatherEmergency },
  { name: "emergency-record", address: fatherEmergency, presses: [typePin, "ht_reports"] },
  {
    name: "emergency-unknown",
    address: "/emergencia/nadie",
    prepare: (backend) => backend.refuse("GET /api/public/emergency/:id", 404),
  },
  { name: "follow-up-link", address: followUpPath },
  { name: "menu", ...menu },
  { name: "menu-shopping", ...menu, presses: ["nutri_shopping"] },
];

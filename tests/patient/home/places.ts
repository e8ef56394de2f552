/*
 * Describes the screens reachable from the patient's home as data: an account, an address and the
 * presses that lead there. A press is a text key, a visible text, a field to fill, a function on
 * the page, or separate routes for phone and desktop. Longer routes are built by spreading shorter
 * ones, so a change to an early step reaches the later places too.
 */
import type { Place, Press } from "../../walk/place";

const home = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "patient",
  address: "/paciente",
  presses,
});
/**
 * The account comes after the spread so that it replaces the patient's.
 */
const family = (name: string, ...presses: Press[]): Place => ({
  ...home(name, ...presses),
  account: "family",
});

const forFather: Press = { text: "Antonio" };
/**
 * Limited to the header, because a button of the same name may stand elsewhere on the page.
 */
const accountButton: Press = (page, named) =>
  page
    .locator("header")
    .getByRole("button", { name: named("patient_nav_my_account") })
    .click();
/**
 * The family account first has to choose a person. On a phone the games are then reached through
 * the account button, on a computer directly.
 */
const games: Press[] = [
  forFather,
  { phone: [accountButton, "patienthome_mente_activa_juegos"], desktop: ["patienthome_mente_activa"] },
];
/**
 * The last step waits for the 0 key, since the keypad comes only after the digits have been shown.
 */
const keypad: Press[] = [
  ...games,
  "cognitivegamesmoda_memoria_de_digitos",
  "cognitivegamesmoda_comenzar_partida",
  (page) => page.getByRole("button", { name: "0", exact: true }).waitFor(),
];
/**
 * Iterating the string gives three presses of 0, enough for a first sequence of three digits.
 */
const wrongDigits: Press = async (page) => {
  for (const name of "000") await page.getByRole("button", { name, exact: true }).click();
};
const support: Press = {
  phone: [accountButton, "patienthome_contacto_y_soporte_24_7"],
  desktop: ["patient_contact_support"],
};

export const places: Place[] = [
  home("start"),
  family("start of an older relative", forFather),
  { ...home("drawer", accountButton), only: "phone" },
  home("data protection", "patient_data_protected"),
  { ...home("prevention", "phm_prev_btn"), only: "phone" },
  home("contact", support),
  home("support chat", support, "support_ai_open", {
    fill: "support_ph",
    with: "¿Cómo subo un informe?",
    enter: true,
  }),
  { ...home("more"), address: "/paciente/mas" },
  { ...home("account menu", { text: "Lucía Fernández" }), address: "/paciente/mas" },
  family("notices", { text: "Marta" }, "patienttopnav_notificaciones_y_avisos_de_salud"),
  family("chooser"),
  family("chooser while managing", "fam_manage"),
  family("new relative", "fam_manage", "fam_add"),
  family("games", ...games),
  family("game of digits", ...games, "cognitivegamesmoda_memoria_de_digitos"),
  family("game of digits, keypad", ...keypad),
  family("game over", ...keypad, wrongDigits),
  { ...home("games on a kiosk"), address: "/mayor?seccion=juegos" },
  family("game of sums", ...games, "cognitivegamesmoda_calculo_rapido", "cognitivegamesmoda_comenzar_reto"),
  family("game of pairs", ...games, "cognitivegamesmoda_emparejamiento"),
  {
    ...home("alarm", (page) => page.getByRole("alertdialog").waitFor()),
    use: { medicationAlarm: "on" },
    prepare: async (backend, page) => {
      // One value sets both the page's clock and the doses, so the two untaken medicines are due
      // at the very moment the page starts with.
      const time = "08:00";
      await page.clock.install({ time: `2026-03-25T${time}:00+01:00` });
      const due = (id: number, medication_name: string, dosage: string) => ({
        id,
        medication_name,
        dosage,
        doses: [{ time, taken: false }],
      });
      backend.answer("GET /api/medications", {
        reminders: [due(1, "Metformina", "850 mg"), due(2, "Enalapril", "10 mg")],
      });
    },
  },
];

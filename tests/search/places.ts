import type { Place, Press } from "../walk/place";

const SPECIALISTS = "/paciente/especialistas";
const at =
  (address: string) =>
  (name: string, ...presses: Press[]): Place => ({ name, account: "patient", address, presses });
const specialists = at(`${SPECIALISTS}/video`);
const centres = at(`${SPECIALISTS}/presencial`);
const appointments = at("/paciente/citas");
const documents = at("/paciente/documentos");

const inMadrid: Press = { fill: "esp_locality_ph", with: "Madrid", enter: true };
const centresOfMadrid: Press = { fill: "presencial_locality_ph", with: "Madrid", enter: true };
const directory: Press[] = [{ text: /^Analítica (de|general)/ }, "documentanalyzer_agendar_cita_con"];
const wholeDirectory: Press[] = [...directory, "doctordirectorymod_todos"];

/** The coming month has free days, whatever today is. */
const chooseSlot: Press = async (page) => {
  const calendar = page.getByRole("main").locator("section").last();
  await calendar.locator("h3 + button").click();
  await calendar.locator("button[aria-pressed]:enabled").first().click();
  await calendar
    .getByRole("button", { name: /\p{Nd}:\p{Nd}/u })
    .first()
    .click();
};
const pin =
  (name: string, how: "click" | "focus"): Press =>
  (page) =>
    page.locator(`.leaflet-marker-icon[aria-label="${name}"]`)[how]();

export const places: Place[] = [
  at(SPECIALISTS)("landing"),
  specialists("specialists"),
  specialists("specialty picker", { fill: "esp_specialty_ph", with: "o" }),
  specialists("specialists on the map", inMadrid, "esp_show_map", pin("Dr. Tomás Eguren Sala", "click")),
  {
    ...specialists("no specialists"),
    prepare: (backend) => backend.answer("POST /api/doctor-search", { results: [] }),
  },
  specialists("platform doctor", "esp_view_info"),
  specialists("outside specialist", "esp_view_specialist_info"),
  specialists("booking", "esp_book", chooseSlot),
  specialists("booked", "esp_book", chooseSlot, "book_confirm"),
  specialists("doctor", "esp_book", "book_view_profile"),
  at(`${SPECIALISTS}/detalle`)("no doctor"),
  centres("centres before a search"),
  {
    ...centres("asking for the position", "esp_near_me"),
    prepare: (_, page) =>
      page.addInitScript(() => {
        navigator.permissions.query = async () => ({ state: "prompt" }) as PermissionStatus;
        navigator.geolocation.getCurrentPosition = () => {};
      }),
  },
  centres("centres", centresOfMadrid, pin("Hospital del Norte", "focus")),
  centres("specialty filter", (page) => page.getByRole("main").locator("[aria-expanded]").click()),
  centres("centre", centresOfMadrid, "ss_view_info"),
  appointments("appointments", "appts_tab_all"),
  appointments("cancellation", "appts_cancel"),
  appointments("rating", "appts_tab_past", "reviews_rate", { text: "4/5" }),
  documents("directory", ...wholeDirectory),
  documents("directory of a referral", ...directory),
  documents("directory without a match", ...directory, {
    fill: "doctordirectorymod_buscar_por_nombre_especialidad_ciuda",
    with: "Soria",
  }),
  documents(
    "directory profile",
    ...wholeDirectory,
    "doctordirectorymod_ver_perfil_videos_y_curriculum",
    "doctordirectorymod_trayectoria_y_curriculum",
  ),
  { name: "public page", address: "/dr/elena-martin-soler" },
  { name: "public page of nobody", address: "/dr/nadie", use: { expectedError: /status of 404/ } },
];

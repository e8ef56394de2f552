import { fakeSpeech } from "../../speech";
import type { Place, Press } from "../../walk/place";
import { doctor } from "../steps";

const switchedOn = (name: string, address: string, ...presses: Press[]): Place => ({
  ...doctor(name, ...presses),
  address,
  use: { allFeatures: true },
});

const record: Press[] = ["dh2_c_patients", { text: "Teresa Gómez" }];
const calculators = (patient: string): Press[] => [
  "dh2_c_patients",
  { text: patient },
  "doctordashboard_calculadoras_mdcalc",
];
const templates: Press[] = [...record, { text: "TELAU Scribe" }, "notetpl_tab"];
const patient: Press[] = ["dh2_c_scribe", "tx_pick_patient", { text: "Hugo Sánchez" }];
const ask: Press[] = [
  { fill: "srch_query_title", with: "¿Sirve la aspirina en mayores sanos?" },
  "search_action",
];
const newAlert: Press[] = [
  "medalerts_tab_config",
  "medalerts_new",
  { fill: "medalerts_name", with: "Novedades en asma" },
  { fill: "medalerts_topic", with: "Asma grave" },
];

const talk: Press = async (page, named) => {
  const speech = await fakeSpeech(page);
  await page.getByRole("checkbox").check();
  await page.getByRole("button", { name: named("tx_start") }).click();
  await page.getByText(named("tx_listening")).waitFor();
  await speech.say("Buenos días, ¿qué le trae hoy por la consulta?");
  await page
    .getByRole("group", { name: named("tx_speaking") })
    .getByRole("button")
    .last()
    .click();
  await speech.say("Llevo tres días con dolor de garganta y anoche tuve fiebre.");
  await speech.hear("y me cuesta tragar");
};

export const places: Place[] = [
  doctor(
    "calculator cardio",
    ...calculators("Javier Moreno"),
    "clinicalcalculator_calcular_riesgo_brecha_ldl",
  ),
  doctor(
    "calculator kidney",
    ...calculators("Teresa Gómez"),
    "clinicalcalculator_funcion_renal_filtrado_telau_2021",
    "clinicalcalculator_calcular_filtrado_glomerular",
  ),
  doctor(
    "calculator frailty",
    ...calculators("Teresa Gómez"),
    "clinicalcalculator_fragilidad_caidas_tug_barthel",
    "clinicalcalculator_evaluar_riesgo_global_de_caidas",
  ),
  doctor("template list", ...templates),
  doctor("template form", ...templates, { text: "Control de hipertensión" }),
  doctor("template editor", ...templates, { text: "Revisión de hipotiroidismo" }, "notetpl_edit"),
  doctor("recorder picker", "dh2_c_scribe", "tx_pick_patient"),
  doctor("recorder help", "dh2_c_scribe", "tx_how"),
  { ...doctor("recorder at work", ...patient, talk), use: { permissions: ["microphone"] } },
  doctor(
    "recorder report",
    ...patient,
    {
      fill: "tx_notes",
      with: "Dolor de garganta desde hace tres días. A la exploración, faringe roja. Plan: paracetamol.",
    },
    "tx_generate",
  ),
  doctor("literature", "dh2_c_evidence"),
  switchedOn("synthesis question", "/search", "medalerts_create_title"),
  {
    ...switchedOn("synthesis steps", "/search", ...ask),
    prepare: (backend) =>
      backend
        .stream("POST /api/advanced-search/query-stream")
        .send('{"stage":"source","source":"pubmed","count":2}\n'),
  },
  switchedOn("synthesis result", "/search", ...ask),
  switchedOn("alert inbox", "/notifications"),
  switchedOn("alert list", "/notifications", "medalerts_tab_config"),
  switchedOn("alert form", "/notifications", ...newAlert),
  switchedOn("alert created", "/notifications", ...newAlert, "medalerts_create"),
];

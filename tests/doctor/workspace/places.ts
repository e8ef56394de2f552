import type { Place, Press } from "../../walk/place";
import { doctor } from "../steps";

const record: Press[] = ["dh2_c_patients", { text: "Antonio Ruiz" }];
const upload: Press = "dh2_c_upload";

export const places: Place[] = [
  doctor("start"),
  { ...doctor("start with all features"), use: { allFeatures: true } },
  { ...doctor("start before verification"), account: "pending", use: { expectedError: /status of 40[34]/ } },
  doctor("alerts", "doctor_alerts_unread"),
  { ...doctor("account menu", { text: "Elena Martín" }), only: "desktop" },
  doctor("more", { phone: ["more"], desktop: ["dnav_more"] }),
  doctor("patients", "dh2_c_patients"),
  doctor("record", ...record),
  doctor(
    "copilot",
    ...record,
    { phone: ["doctordashboard_copiloto_ia"] },
    { fill: "ask_about_history", with: "Resume su historial", enter: true },
  ),
  doctor("upload", upload),
  doctor("upload read", upload, (page) =>
    page
      .locator("input[type=file]")
      .first()
      .setInputFiles({ name: "sangre.pdf", mimeType: "application/pdf", buffer: Buffer.from("%PDF-1.4") }),
  ),
  doctor("prevention", ...record, "doctordashboard_lumora"),
  doctor(
    "colonoscopy interval",
    ...record,
    "doctordashboard_lumora",
    "preventivecalendar_vigilancia_digestiva_telau_prevencion_co",
    "preventivecalendar_evaluar_intervalo_de_vigilancia_telau_pr",
  ),
  doctor("evidence", ...record, "brand_telau_evidence"),
  doctor("evidence found", ...record, "brand_telau_evidence", "consensus_example_fasting"),
];

import { pdf, picture } from "../../files";
import type { Place, Press } from "../../walk/place";

const at =
  (address: string) =>
  (name: string, ...presses: Press[]): Place => ({ name, account: "patient", address, presses });
const chat = at("/paciente/chat");
const documents = at("/paciente/documentos");
const evidence = at("/paciente/biblioteca");

const upload =
  (name: string): Press =>
  (page) =>
    page.locator("input[type=file]").first().setInputFiles(pdf(name));

const photograph: Press[] = [
  "symptomcamera_titulo",
  (page) => page.locator("input[capture]").last().setInputFiles(picture("receta.png")),
];
const askEvidence: Press = { fill: "pav_ask_placeholder", with: "¿Caminar baja la tensión?", enter: true };

export const places: Place[] = [
  chat("chat"),
  chat("conversation", {
    fill: "patientchat_escribe_tu_mensaje_o_pega",
    with: "Me duele la cabeza",
    enter: true,
  }),
  { ...chat("conversations", "chat_toolbar_conversations"), only: "phone" },
  chat("how the chat works", "chat_toolbar_how_it_works"),
  documents("documents"),
  {
    ...documents("document being read", upload("sangre.pdf")),
    prepare: (backend) => backend.hold("POST /api/documents/upload"),
  },
  documents("analysis", upload("sangre.pdf")),
  documents("stored analysis", { text: /^Analítica (de|general)/ }),
  { ...documents("password of a document", upload("protegido.pdf")), use: { expectedError: /status of 4/ } },
  { ...documents("camera", "symptomcamera_titulo"), use: { permissions: ["camera"] } },
  documents("camera with a page", ...photograph),
  documents("camera after reading", ...photograph, "symptomcamera_analizar"),
  evidence("evidence"),
  {
    ...evidence("evidence being searched", askEvidence),
    prepare: (backend) => backend.hold("POST /api/consensus/evaluate-stream"),
  },
  evidence("evidence found", askEvidence),
  evidence("evidence in the news", askEvidence, "pav_news_title"),
  evidence("clinical trials", "pav_yours_title", "pav_btn_trials"),
];

/*
 * Describes screens of the consultation features as data for a walk through the app: who is signed
 * in, at which address, what the backend is made to answer and which presses lead there. The
 * presses run in order from the address and are keys, texts or functions on the page. Constants
 * such as doctor, paid and chat hold what several places share, and fields written after a spread
 * win over it.
 */
import type { TestBackend } from "../backend";
import type { Place, Press } from "../walk/place";
import { ANTONIO, ELENA, goOnCall, LUCIA, PICTURE } from "./steps";

/**
 * evaluate runs its function inside the page, where variables of the test don't exist, so the
 * screen's name is handed over as an argument.
 */
const doctorScreen =
  (doctorScreen: string): Press =>
  (page) =>
    page.evaluate(
      (usr) => {
        history.pushState({ usr, key: "walk", idx: 1 }, "");
        // pushState fires no popstate by itself, so the event is sent by hand for the router to
        // notice the new entry.
        dispatchEvent(new PopStateEvent("popstate", { state: history.state }));
      },
      { doctorScreen },
    );

const doctor = { account: "doctor", address: "/medico" } as const;
const reports = [doctorScreen("reports"), { text: LUCIA }];
const urgent = { account: "patient", address: "/paciente/medico-ahora" } as const;
const paid = { account: "patient", address: "/paciente/medico-ahora?consulta=7&pago=ok" } as const;
const chat = { address: "/medical-chat", use: { allFeatures: true } };
const ROOM = "https://rooms.telau.example/a";

/**
 * The 7 has to match the number in the paid address. Both requests give the same consultation, so
 * the screen stays in the state that is wanted.
 */
const consultIs = (consult: object) => (backend: TestBackend) => {
  backend.answer("POST /api/urgent-consults/7/paid", { id: 7, ...consult });
  backend.answer("GET /api/urgent-consults/7", { id: 7, ...consult });
};

const queueIs = (queue: object) => async (backend: TestBackend) => {
  await goOnCall(backend);
  backend.answer("GET /api/doctor/urgent-consults", queue);
};

/** The doctor calls as soon as the patient's screen is open. */
function called(name: string, presses: Press[]): Place {
  // Set by prepare, which looks up the conversation's id, and used by the first press, once the
  // patient's page is open.
  let dial: () => Promise<unknown>;
  const prepare = async (backend: TestBackend) => {
    const [{ id }] = await backend.askAs("patient", "GET /api/conversations");
    dial = () => backend.askAs("doctor", `POST /api/conversations/${id}/video-call`, {});
  };
  // The arrow puts off reading dial until the press runs. Listing dial itself would store
  // undefined, as prepare has not run when the place is built.
  return { ...chat, name, account: "patient", prepare, presses: [() => dial(), ...presses] };
}

const attachPicture: Press = (page) => page.locator('input[accept="image/*"]').setInputFiles(PICTURE);

/**
 * Each place spells out its whole path, so a later step repeats the earlier ones: the room of a
 * call is reached by answering and then joining.
 */
export const places: Place[] = [
  { ...doctor, name: "follow-up", presses: [doctorScreen("followup")] },
  { ...doctor, name: "follow-up-detail", presses: [doctorScreen("followup"), { text: ANTONIO }] },
  { ...doctor, name: "reports", presses: [doctorScreen("reports")] },
  { ...doctor, name: "report-editor", presses: [...reports, "creport_edit"] },
  { ...doctor, name: "report-attestation", presses: [...reports, "creport_approve"] },
  { name: "patient-reports", account: "patient", address: "/paciente/informes" },

  { ...urgent, name: "urgent", prepare: goOnCall },
  {
    name: "urgent-checkout",
    // The address is only known once the backend has made the checkout, so it is asked for when
    // the place is visited.
    address: async (backend) =>
      (await backend.askAs("patient", "POST /api/urgent-consults/checkout", {})).checkout_url,
  },
  { ...paid, name: "urgent-waiting", prepare: consultIs({ status: "waiting", seconds_left: 170 }) },
  { ...paid, name: "urgent-nobody", prepare: consultIs({ status: "expired", refunded: true }) },
  {
    ...paid,
    name: "urgent-room",
    prepare: consultIs({ status: "accepted", room_url: ROOM, doctor_name: ELENA }),
  },
  {
    ...doctor,
    name: "dock",
    prepare: queueIs({
      waiting: [
        {
          id: 1,
          patient_name: ANTONIO,
          patient_age: 82,
          reason: "Me mareo desde esta mañana",
          waiting_seconds: 20,
        },
      ],
    }),
  },
  {
    ...doctor,
    name: "dock-room",
    prepare: queueIs({ current: { id: 1, room_url: ROOM, patient_name: ANTONIO } }),
  },

  { ...chat, name: "cards-doctor", account: "doctor" },
  { ...chat, name: "cards-patient", account: "patient" },
  {
    ...chat,
    name: "cards-none",
    account: "patient",
    prepare: (backend) => backend.answer("GET /api/conversations", []),
  },
  { ...chat, name: "contacts", account: "doctor", presses: ["mchat_new_conv"] },
  { ...chat, name: "delete", account: "doctor", presses: ["mchat_delete_conv"] },
  { ...chat, name: "chat-doctor", account: "doctor", presses: ["mchat_open_chat", attachPicture] },
  { ...chat, name: "chat-patient", account: "patient", presses: ["mchat_open_chat"] },
  {
    ...chat,
    name: "chat-voice-note",
    account: "patient",
    use: { allFeatures: true, permissions: ["microphone"] },
    presses: ["mchat_open_chat", attachPicture, "mchat_send_file", "mchat_record_voice"],
  },
  {
    ...chat,
    name: "chat-picture",
    account: "patient",
    presses: ["mchat_open_chat", attachPicture, "mchat_send_file", { text: "icon-192.png" }],
  },
  { ...chat, name: "call-dialling", account: "doctor", presses: ["mchat_videocall"] },
  called("call-ringing", []),
  called("call-lobby", ["mchat_answer"]),
  called("call-room", ["mchat_answer", "mchat_join"]),
];

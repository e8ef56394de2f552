/*
 * Pins down the pure helpers of the chat: names and initials, search, unread counts, notices, day
 * groups, file labels and the socket address. Most cases are tables of input and expected output,
 * run against the real Spanish catalogue, so a changed translation can fail them too. The last
 * test goes through `ChatApi` with a stubbed `fetch` to check what is really sent.
 */
import { expect, test, vi } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { ChatApi } from "./api";
import { attachmentKind, fileKindOf, formatFileSize } from "./attachments";
import { counterpartOf, flatName, pendingCount, searchConversations, searchPatients } from "./conversation";
import { groupMessagesByDay, isOwn, noticeOf, textOf } from "./messages";
import { conversationSocketOrigin } from "./socket";

const t = translateWith([spanish]);

// Empty names fall through to the next field, so "Eva" is found before the email. A name of blanks
// counts as given and is kept, but yields no initials, hence the "P". The doctor's own name is not
// used on a doctor's card.
test.each([
  [{ patient_name: "Ana María Ruiz" }, "Ana María Ruiz", "AM"],
  [{ patient_name: "", patient: { name: "", fullName: "Eva", email: "e@x" } }, "Eva", "E"],
  [{ doctor_name: "Elena" }, "Paciente", "P"],
  [{ patient_name: "  " }, "  ", "P"],
])("a doctor's card names %j", (fields, name, initials) => {
  expect(counterpartOf({ id: 1, ...fields }, "doctor", t)).toEqual({ name, initials });
});

test("the sidebar knows only the flat name; the search also the nested one and the preview", () => {
  const list = [
    { id: 1, doctor: { name: "Elena" } },
    { id: 2, lastMessage: { message: "Tu Receta" } },
  ];
  // The name sits in the nested `doctor`, which `flatName` does not read.
  expect(flatName(list[0]!, "patient")).toBeUndefined();
  const found = (search: string) => searchConversations(list, "patient", search).map(({ id }) => id);
  // "elena" matches the nested name and " receta " the preview once trimmed. "médico" finds
  // nothing because the substitute role word is not searched, and a blank search keeps the whole
  // list.
  expect(["elena", " receta ", "médico", "  "].map(found)).toEqual([[1], [2], [], [1, 2]]);
  const contacts = [
    { role: "doctor", full_name: "Ana" },
    { role: "patient", first_name: "Ana", last_name: "Gil" },
  ];
  // The doctor of the same name is left out; the patient has no `full_name` and is matched on the
  // joined parts.
  expect(searchPatients(contacts, "ana")).toEqual([contacts[1]]);
});

test("a conversation is pending unless the viewer wrote last", () => {
  const conversation = { id: 1, patient_unread_count: 3, doctor_unread_count: 1 };
  const viewer = { role: "patient", userId: "5" } as const;
  // No sender and sender 6 both leave the patient's own 3 unread. Sender 5 matches the viewer's
  // "5" across number and string, which gives 0.
  const counts = [undefined, 6, 5].map((id) =>
    pendingCount({ ...conversation, last_message_sender_id: id }, viewer),
  );
  expect(counts).toEqual([3, 3, 0]);
});

test("of a message's alternative fields the first that is there counts, even an empty one", () => {
  expect([{ message: "", content: "a" }, { content: "a" }, {}].map(textOf)).toEqual(["", "a", ""]);
  // A `sender_id` of 0 is present, so the matching `senderId` after it is not consulted.
  const authors = [{ sender: { id: 5 } }, { senderId: "5" }, { sender_id: 0, senderId: 5 }, {}];
  expect(authors.map((message) => isOwn(message, "5"))).toEqual([true, true, false, false]);
});

// A text with a known pattern takes the catalogue's wording, which loses the "nº 4"; an unknown
// one keeps its own without the brackets. Without brackets and without the `video_call` type it is
// an ordinary message.
test.each([
  [{ message: "[Videollamada finalizada]" }, { text: "Videollamada finalizada", ended: true }],
  [{ message: "[Llamada CANCELADA por Ana]" }, { text: "Llamada CANCELADA por Ana", ended: true }],
  [{ content: "[Informe médico nº 4]" }, { text: "Informe médico de la consulta disponible", ended: false }],
  [{ attachment_type: "video_call" }, { text: "", ended: false }],
  [{ message: "Videollamada finalizada" }, undefined],
])("the notice of %j", (message, notice) => {
  expect(noticeOf(message, t)).toEqual(notice);
});

test("messages are grouped by the local day, each day at its first message", () => {
  // Now is one minute past midnight on 1 March, so 28 February is yesterday. The message without a
  // time counts as today's, and number 3 joins number 1 although number 2 stands between them.
  const times = ["2026-02-27T10:00:00", "2026-02-28T23:59:00", undefined, "2026-02-28T08:00:00", "nunca"];
  const messages = times.map((created_at, id) => ({ id, created_at }));
  const days = groupMessagesByDay(messages, t, "es-ES", new Date(2026, 2, 1, 0, 1));
  expect(days.map(({ dateLabel, items }) => [dateLabel, ...items.map(({ id }) => id)])).toEqual([
    ["27 de febrero de 2026", 0],
    ["Ayer", 1, 3],
    ["Hoy", 2],
    ["Fecha desconocida", 4],
  ]);
});

test("files are told apart by type and name", () => {
  // "informe" has no dot, so its first four letters become the label; "a." has an empty extension
  // and falls back to FILE.
  const names = ["informe", "scan.jpeg", "datos.CSV", "notas.markdown", "a.", "a.docx", "a.7z"];
  expect(names.map((name) => fileKindOf(name).label).join()).toBe("INFO,JPEG,XLS,MARK,FILE,DOC,ZIP");
  expect(fileKindOf("a.pdf", "image/png").label).toBe("IMG");
  // Kinds are tried in the order image, audio, video, and each looks at both fields, so "audio" is
  // found before the video MIME type is tried.
  expect([{ mime_type: "video/mp4", attachment_type: "audio" }, {}].map(attachmentKind)).toEqual([
    "audio",
    "file",
  ]);
  expect([0, 1023, 1024, 1.5 * 1024 ** 2].map(formatFileSize)).toEqual(["0 B", "1023 B", "1.0 KB", "1.5 MB"]);
});

// An absolute base decides scheme, host and port, and its path is dropped. A relative one on a
// local page leads to port 8000 of localhost, whatever the page's own port.
test.each([
  [" https://api.example:8443/v1/api", "http://localhost", "wss://api.example:8443"],
  ["http://127.0.0.1:8000", "https://app.example", "ws://127.0.0.1:8000"],
  ["", "https://app.example:444", "wss://app.example:444"],
  ["/api", "http://127.0.0.1:5173", "ws://localhost:8000"],
])("the socket of the backend %j on a page of %s", (base, page, origin) => {
  expect(conversationSocketOrigin(base, new URL(page))).toBe(origin);
});

test("a voice note goes out in one's own name, with a duration of 0 too", async () => {
  const fetch = vi.fn(async (_address: string, _options: RequestInit) => Response.json({}));
  vi.stubGlobal("fetch", fetch);
  const access = { apiUrl: "", authHeaders: { Authorization: "Bearer a", "X-Target-Patient-Id": "father" } };
  await ChatApi.sendAudioMessage(access, 1, new Blob(["a"], { type: "audio/mp4" }), 0);
  // Restored before the assertions, so a failing one leaves no stub behind.
  vi.unstubAllGlobals();
  const { headers, body } = fetch.mock.calls[0]![1];
  const form = body as FormData;
  // The patient header must be gone; `Headers` lists names in lower case.
  expect([...new Headers(headers)]).toEqual([["authorization", "Bearer a"]]);
  expect([(form.get("audio") as File).name, form.get("duration")]).toEqual(["voice_note.m4a", "0"]);
});

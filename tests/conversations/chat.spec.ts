/*
 * Drives the medical chat in browser pages, as a doctor, as a patient or as both at once, against
 * a backend that a test can question, refuse, hold or answer for. A test signs in, opens a
 * conversation from its card and then works through the small locators below for the text box, the
 * log and the sidebar. Fixed answers, refusals and holds are registered before the step that
 * causes the request, and waits for a request or response begin before the action that sets it
 * off. Counts matter as much as texts here, since a message that shows twice is as wrong as one
 * that never comes.
 */
import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../fixture";
import {
  ANTONIO,
  answersByHand,
  button,
  ELENA,
  LUCIA,
  PICTURE,
  press,
  pressOnCard,
  twoConversations,
} from "./steps";

// hasTouch stands after the spread, so it wins over whatever desktop sets. The microphone is
// granted up front because the voice notes below are recorded without anybody answering a prompt.
test.use({
  allFeatures: true,
  ...desktop,
  hasTouch: false,
  permissions: ["microphone"],
  contextOptions: { reducedMotion: "reduce" },
});

/**
 * Playwright refuses to act on a locator that matches twice, so this one works only while the page
 * has a single text box. Search fields have a role of their own and don't count.
 */
const box = (page: Page) => page.getByRole("textbox");
const log = (page: Page) => page.getByRole("log");
const sidebarRow = (page: Page, name: string) =>
  page.getByRole("complementary").getByRole("button", { name });
/**
 * 1,536 bytes are 1.5 KB at 1,024 each, the size that the first test reads in the doctor's log.
 */
const PDF = { name: "analitica.pdf", mimeType: "application/pdf", buffer: Buffer.alloc(1536) };
/**
 * The selector picks the input for documents by the start of its accept list. setInputFiles takes
 * a path as well as a file built in memory, hence the two types.
 */
const attach = (page: Page, file: typeof PDF | string) =>
  page.locator('input[accept^=".pdf"]').setInputFiles(file);

/**
 * fill replaces what the box holds instead of adding to it. Enter then sends the text together
 * with whatever is attached.
 */
async function write(page: Page, text: string) {
  await box(page).fill(text);
  await box(page).press("Enter");
}

test("doctor and patient write, see each other typing, send attachments and see them read", async ({
  page: doctor,
  signIn,
  secondPerson,
  backend,
}) => {
  test.slow();
  // The patient records the voice note further down, so this second page needs the microphone as
  // well.
  const patient = await secondPerson("patient", "/medical-chat", { permissions: ["microphone"] });
  await signIn("doctor", "/medical-chat");
  await expect(patient.getByRole("article", { name: ELENA })).toContainText("1 nuevo");
  await pressOnCard(patient, ELENA, "Abrir Chat");
  await pressOnCard(doctor, LUCIA, "Abrir Chat");
  await expect(log(patient)).toContainText("Solo si te molesta");
  await expect(log(doctor)).toContainText("Solo si te molesta");

  await box(doctor).fill("¿Me mandas una foto?");
  // Checked between filling and sending, while the text is still being written.
  await expect(patient.locator("[data-typing]")).toBeVisible();
  await box(doctor).press("Enter");
  // A count of one, unlike mere visibility, also fails when the same message is drawn twice.
  await expect(log(patient).getByText("¿Me mandas una foto?")).toHaveCount(1);
  await expect(box(doctor)).toHaveValue("");
  await expect(box(doctor)).toBeFocused();
  await expect(log(doctor).getByText("¿Me mandas una foto?")).toHaveCount(1);

  // A picture is a picture also through the button for documents, and goes before its comment.
  await attach(patient, PICTURE);
  await expect(patient.getByAltText("Vista previa")).toBeVisible();
  await write(patient, "Aquí está");
  await expect(log(doctor)).toContainText(/icon-192\.png.*Aquí está/);
  // naturalWidth stays 0 until the browser has decoded an image, so 192 proves that the picture
  // itself arrived and not just its name.
  await expect(log(doctor).getByRole("img", { name: "icon-192.png" })).toHaveJSProperty("naturalWidth", 192);
  await expect(box(patient)).toHaveValue("");
  await attach(patient, PDF);
  await press(patient, "Enviar archivo");
  await expect(log(doctor)).toContainText("PDFanalitica.pdf1.5 KB");

  await press(patient, "Grabar mensaje de voz");
  // The pattern leaves out 00:00, so at least one second is recorded before the note is sent.
  await expect(patient.getByRole("timer")).toHaveText(/Grabando 00:0[1-9]/);
  await press(patient, "Enviar audio");
  // The conversation already holds one voice note, and the new one makes two.
  await expect(button(doctor, "Reproducir audio")).toHaveCount(2);
  // Form values arrive as strings, so the duration is converted before it is compared, while the
  // sound comes as a File with its name. Putting both in one array shows both when either is
  // wrong.
  const note = await backend.asked("POST /api/conversations/:id/messages/audio")[0]!.form();
  expect([(note.get("audio") as File).name, Number(note.get("duration")) > 0]).toEqual([
    "voice_note.webm",
    true,
  ]);

  // The four are the picture, its comment, the PDF and the voice note, since a comment is a
  // message of its own. They still count as sent, not read, until the doctor turns to the
  // conversation again on the next line.
  await expect(log(patient).getByRole("img", { name: "Enviado" })).toHaveCount(4);
  await sidebarRow(doctor, LUCIA).click();
  await expect(sidebarRow(doctor, LUCIA)).not.toContainText("[Pendiente]");
  await press(patient, "Cerrar chat y volver a tarjetas");
  await pressOnCard(patient, ELENA, "Abrir Chat");
  // Seven are the four just sent and three that the conversation held before.
  await expect(log(patient).getByRole("img", { name: "Leído" })).toHaveCount(7);
});

test("a cut socket comes back by itself and brings what was written meanwhile, once", async ({
  page,
  signIn,
  backend,
}) => {
  // Each socket that the page opens adds its own way to cut it, so the length of this list is also
  // the number of connections made.
  const cuts: (() => Promise<void>)[] = [];
  // Newer than the browsers that pages are tested for, but the socket's stand-in wants it.
  await page.addInitScript(() => {
    URL.parse = (address, base) => new URL(address, base);
  });
  // The route has to stand before signing in, or the page could open its socket past it.
  await page.routeWebSocket(/\/api\/ws$/, (socket) => {
    const server = socket.connectToServer();
    cuts.push(() => server.close());
  });
  const lines: string[] = [];
  page.on("console", (line) => lines.push(line.text()));
  await signIn("patient", "/medical-chat");
  await pressOnCard(page, ELENA, "Abrir Chat");
  await expect(log(page)).toContainText("Solo si te molesta");
  const [{ id }] = await backend.askAs("patient", "GET /api/conversations");
  const doctorWrites = (message: string) =>
    backend.askAs("doctor", `POST /api/conversations/${id}/messages`, { message });

  await cuts[0]!();
  // Written right after the cut, so the page has to fetch it on its return instead of counting on
  // the lost socket.
  await doctorWrites("Mientras no estabas");
  await write(page, "Sin línea");
  // The longer timeout leaves room for the pause before the page connects again. The pattern also
  // fixes the order, the doctor's message first.
  await expect(log(page)).toContainText(/Mientras no estabas.*Sin línea/, { timeout: 10_000 });
  await doctorWrites("Ya de vuelta");
  await expect(log(page)).toContainText("Ya de vuelta");
  // Three matches for three messages: none is missing, and none came both by the socket and by a
  // reload.
  await expect(log(page).getByText(/Mientras no estabas|Sin línea|Ya de vuelta/)).toHaveCount(3);
  expect(cuts).toHaveLength(2);
  const token = await page.evaluate(() => sessionStorage.getItem("med_token"));
  // This line proves that the socket's messages are captured at all. Without it, the check for the
  // token would also pass on an empty list.
  expect(lines.join()).toContain("[WS] Desconectado");
  expect(lines.join()).not.toContain(token);
});

test("what could not be sent stays, and the reason is told", async ({ page, signIn, backend }) => {
  await signIn("patient", "/medical-chat");
  await pressOnCard(page, ELENA, "Abrir Chat");
  // A file goes out before its text. Once it is refused, the text must not follow alone, which is
  // why no message request is expected below.
  backend.refuse("POST /api/conversations/:id/messages/file", 413, "El archivo es demasiado grande.");
  await attach(page, PDF);
  await write(page, "Mi analítica");
  await expect(page.getByText("El archivo es demasiado grande.")).toBeVisible();
  await expect(page.getByText("analitica.pdf")).toBeVisible();
  expect(backend.asked("POST /api/conversations/:id/messages")).toEqual([]);

  await press(page, "Quitar archivo adjunto");
  // It arrives, and only the answer is lost: she sees that it is there before she sends it again.
  backend.loseAnswer("POST /api/conversations/:id/messages");
  await press(page, "Enviar mensaje");
  await expect(page.getByText("No se pudo completar. Inténtalo de nuevo.")).toBeVisible();
  await expect(box(page)).toHaveValue("Mi analítica");
  await expect(log(page)).toContainText("Mi analítica");

  await box(page).clear();
  backend.refuse("POST /api/conversations/:id/messages/audio", 503, "Ahora no.");
  await press(page, "Grabar mensaje de voz");
  await expect(page.getByRole("timer")).toHaveText(/00:0[1-9]/);
  await press(page, "Enviar audio");
  await expect(page.getByText("Ahora no.")).toBeVisible();
  backend.restore("POST /api/conversations/:id/messages/audio");
  // The refused recording is kept like an attached file, so once the backend answers again the
  // button for files sends it without a new recording.
  await press(page, "Enviar archivo");
  await expect(button(page, "Reproducir audio")).toHaveCount(2);
});

test("a voice note whose button is pressed twice is sent, once", async ({ page, signIn, backend }) => {
  await signIn("patient", "/medical-chat");
  await pressOnCard(page, ELENA, "Abrir Chat");
  await press(page, "Grabar mensaje de voz");
  await expect(page.getByRole("timer")).toHaveText(/00:0[1-9]/);
  // Both before the recorder has handed over its sound, as on a slow phone.
  await button(page, "Enviar audio").evaluate((send: HTMLElement) => {
    // Both clicks run in one go inside the page. Two clicks from the test would be separate steps,
    // and the button might be gone before the second.
    send.click();
    send.click();
  });
  await expect(button(page, "Reproducir audio")).toHaveCount(2);
  // This count is read once and not retried, so it has to come after the wait for the note to
  // appear.
  expect(backend.asked("POST /api/conversations/:id/messages/audio")).toHaveLength(1);
});

test("a voice note that the browser can't play says so", async ({ page, signIn, backend }) => {
  // The address leads to a text file, so there is no sound to decode, whatever the declared type.
  const unknown = { mime_type: "audio/amr", file_url: "/robots.txt" };
  backend.answer("GET /api/conversations/:id/messages", [{ id: 20, message: "", attachments: [unknown] }]);
  await signIn("patient", "/medical-chat");
  await pressOnCard(page, ELENA, "Abrir Chat");
  await press(page, "Reproducir audio");
  await expect(page.getByText("No se puede reproducir este mensaje de voz aquí.")).toBeVisible();
});

test("loads, sends and unsent text stay with their own conversation", async ({ page, signIn, backend }) => {
  backend.answer("GET /api/conversations", twoConversations);
  // The returned function answers a waiting request by its position, 0 being the first, with the
  // given body. That lets Lucía's messages and her upload land while Antonio's conversation is
  // open.
  const answerLucia = answersByHand(backend, "GET /api/conversations/1/messages");
  backend.answer("GET /api/conversations/2/messages", [{ id: 20, message: "De Antonio" }]);
  const answerFile = answersByHand(backend, "POST /api/conversations/1/messages/file");
  backend.answer("POST /api/conversations/1/messages", { id: 12, message: "Para Lucía" });
  await signIn("doctor", "/medical-chat");

  await pressOnCard(page, ANTONIO, "Abrir Chat");
  await box(page).fill("Borrador para Antonio");
  await attach(page, PICTURE);
  await sidebarRow(page, LUCIA).click();
  await expect(box(page)).toHaveValue("");
  await expect(page.getByText("icon-192.png")).toBeHidden();

  await attach(page, PDF);
  // Listening begins before the send, and the wait below makes sure that the upload is under way
  // before the conversation is changed.
  const uploading = backend.nextAsked("POST /api/conversations/1/messages/file");
  await write(page, "Para Lucía");
  await uploading;
  await sidebarRow(page, ANTONIO).click();
  await expect(box(page)).toHaveValue("Borrador para Antonio");
  // The text follows only after the file is answered, so this waits for that second request. The
  // ending leaves out the address for files, and the method leaves out the loading of messages.
  const comment = page.waitForResponse(
    (answer) => answer.url().endsWith("/1/messages") && answer.request().method() === "POST",
  );
  answerLucia(0, [{ id: 10, message: "De Lucía" }]);
  answerFile(0, { id: 11, attachments: [{ file_name: "analitica.pdf" }] });
  await comment;

  await expect(box(page)).toHaveValue("Borrador para Antonio");
  // A plain string is compared with the whole text, so anything of Lucía's in this log would fail:
  // only the day heading and Antonio's message may be there.
  await expect(log(page)).toHaveText("HoyDe Antonio");
  await sidebarRow(page, LUCIA).click();
  await expect(box(page)).toHaveValue("");
});

test("among 2,000 messages a keystroke draws no bubble anew, and an arrival only its own", async ({
  page,
  signIn,
  backend,
}) => {
  test.slow();
  // Odd ids come from the patient and even ones from the doctor unless a sender is given. The
  // fourth argument of Date is the hour and loses its fraction, so ten messages share one: id 25
  // falls at 2:00 on 1 January, and id 2000, at hour 200, on 9 January at 8:00.
  const message = (id: number, sender_id = id % 2 ? "pac-lucia" : "med-elena") => ({
    id,
    conversation_id: 1,
    sender_id,
    message: `Mensaje ${id}`,
    created_at: new Date(2026, 0, 1, id / 10).toISOString(),
  });
  backend.answer("GET /api/conversations", twoConversations);
  backend.answer(
    "GET /api/conversations/1/messages",
    Array.from({ length: 2000 }, (_, place) => message(place + 1)),
  );
  // 2003 is odd and would count as the patient's, so the doctor is named as its sender.
  backend.answer("POST /api/conversations/1/messages", message(2003, "med-elena"));
  backend.answer("POST /api/i18n/translate", ({ body }) => {
    const { texts } = body as { texts: string[] };
    return Response.json({
      translations: Object.fromEntries(texts.map((text) => [text, `${text} traducido`])),
    });
  });
  const line = backend.socket("/api/ws");
  await signIn("doctor", "/medical-chat");
  await pressOnCard(page, LUCIA, "Abrir Chat");
  // Waiting for the last translation keeps the work of loading out of the counts that start below.
  // Message 2000 is the doctor's own and must stay untranslated, hence the exact match.
  await expect(page.getByText("Mensaje 1999 traducido")).toBeInViewport({ timeout: 15_000 });
  await expect(page.getByText("Mensaje 2000", { exact: true })).toBeVisible();

  // A bubble reads its time whenever it is drawn, and the other party's text is compared with its translation.
  const drawings = await page.evaluateHandle(() => {
    // The page keeps changing this object, and the test holds a handle to it, so each jsonValue
    // call reads the counts of that moment.
    const count = { bubbles: 0, texts: 0 };
    const { parse } = Date;
    const { normalize } = String.prototype;
    Date.parse = (text) => {
      count.bubbles++;
      return parse(text);
    };
    // This has to be a function and not an arrow, because the text being normalized is its this.
    String.prototype.normalize = function (form?: string) {
      // Message 2001 is left out since it is new and has to be compared. A count therefore means
      // that an older bubble was worked on again.
      if (this.startsWith("Mensaje") && !this.startsWith("Mensaje 2001")) count.texts++;
      return normalize.call(this, form);
    };
    return count;
  });
  await box(page).pressSequentially("Hola");
  expect(await drawings.jsonValue()).toEqual({ bubbles: 0, texts: 0 });
  line.send({ type: "new_message", message: message(2001) });
  await expect(page.getByText("Mensaje 2001 traducido")).toBeInViewport();
  expect(await drawings.jsonValue()).toEqual({ bubbles: 1, texts: 0 });

  // Whoever reads further up is left there by the other's message, but not by their own.
  await press(page, "Subir");
  await expect(page.getByText("Mensaje 1 traducido")).toBeInViewport();
  // The same kind of news in another shape: an action instead of a type, and the conversation's id
  // as a string outside a message that has none. The sender is given because 2002 is even.
  line.send({
    action: "NEW_MESSAGE",
    conversation_id: "1",
    message: { ...message(2002, "pac-lucia"), conversation_id: null },
  });
  await expect(page.getByText("Mensaje 2002 traducido")).toBeAttached();
  await expect(page.getByText("Mensaje 1 traducido")).toBeInViewport();
  await expect(button(page, "Ir al final")).toBeVisible();
  // The box still holds the "Hola" typed above, so Enter sends it and the prepared answer, 2003,
  // is drawn.
  await box(page).press("Enter");
  await expect(page.getByText("Mensaje 2003", { exact: true })).toBeInViewport();
});

test("a doctor starts, finds and deletes a conversation", async ({ page, signIn }) => {
  await signIn("doctor", "/medical-chat");
  await press(page, "Nueva Conversación");
  // Spaces around the name and capitals must not keep Omar Benali from being found.
  await page.getByRole("searchbox", { name: "Buscar por nombre..." }).fill(" OMAR ");
  await press(page, /Iniciar Chat/);
  await expect(page.getByRole("heading", { name: "Omar Benali" })).toBeVisible();
  await expect(page.getByText("Comienza la conversación")).toBeVisible();
  await expect(page.getByText("4 conversaciones")).toBeVisible();

  await page
    .getByRole("region", { name: "Omar Benali" })
    .getByRole("button", { name: "Eliminar conversación" })
    .click();
  // The first press, inside Omar's card, only asks. This one confirms, which brings the four
  // conversations back to three.
  await press(page, "Eliminar conversación");
  await expect(page.getByRole("article")).toHaveCount(3);
  await page.getByRole("searchbox").fill("pastilla");
  await expect(page.getByRole("article")).toHaveAccessibleName(ANTONIO);
});

test("arriving with a patient opens their conversation once, also when the list fails", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("doctor", "/medical-chat");
  // React Router keeps the state of a navigation under usr in the history entry. That entry
  // survives a reload, so the page comes up as if the doctor had arrived with this patient.
  await page.evaluate(() =>
    history.replaceState({ ...history.state, usr: { initialPatientId: "pac-antonio" } }, ""),
  );
  await page.reload();
  await expect(page.getByRole("heading", { name: ANTONIO })).toBeVisible();
  await press(page, "Tarjetas");
  await expect(page.getByRole("article")).toHaveCount(3);
  // The conversation was in the list, so it is opened and none is made.
  expect(backend.asked("POST /api/conversations")).toEqual([]);

  // Without the list the page can't know that the conversation exists, so it asks the backend for
  // it. The exact list of bodies below allows one such request.
  backend.refuse("GET /api/conversations", 500);
  await page.reload();
  await expect(log(page)).toContainText("Hoy me ha salido");
  await press(page, "Tarjetas");
  await expect(page.getByRole("alert")).toContainText("No se pudieron cargar las conversaciones.");
  expect(backend.bodies("POST /api/conversations")).toEqual([
    { patient_id: "pac-antonio", doctor_id: "med-elena" },
  ]);
});

test("a conversation that is made late does not take the place of the one opened meanwhile", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("doctor", "/medical-chat");
  // Held before the click, so the doctor can leave and open Lucía's conversation while the new one
  // is still being made.
  const making = backend.hold("POST /api/conversations");
  await button(page, /Nueva Conversación/)
    .first()
    .click();
  await press(page, new RegExp(`${ANTONIO}.*Iniciar`));
  await page.goBack();
  await pressOnCard(page, LUCIA, "Abrir Chat");
  await expect(page.getByRole("heading", { name: LUCIA })).toBeVisible();
  // The wait is set up before the release, and finished() then lets the whole body arrive, so the
  // late answer has had its chance to take over the screen.
  const made = page.waitForResponse((answer) => answer.request().method() === "POST");
  making.release();
  await (await made).finished();
  await page.getByRole("textbox").last().fill("Suba la dosis");
  const sent = backend.nextAsked("POST /api/conversations/:id/messages");
  await page.keyboard.press("Enter");
  await sent;
  await expect(page.getByRole("heading", { name: LUCIA })).toBeVisible();
});

test("a patient rates the doctor of a conversation once", async ({ page, signIn }) => {
  await signIn("patient", "/medical-chat");
  await pressOnCard(page, ELENA, "Valorar al médico");
  await press(page, "5/5");
  await press(page, "Enviar valoración");
  await expect(page.getByText("Ya lo has valorado")).toBeVisible();
  // The page that has just closed takes its history entry back, which can cut a reload short.
  await expect(() => page.reload()).toPass();
  await expect(page.getByText("Ya lo has valorado")).toBeVisible();
  // Zero buttons would also be found on a page not yet drawn, so this comes after the wait for the
  // rating.
  await expect(button(page, /Nueva Conversación|Videollamada/)).toHaveCount(0);
});

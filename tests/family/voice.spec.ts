/*
 * Drives the spoken conversation with a recorded question as the microphone's input and a browser
 * voice that only takes notes. A full round goes from the recording to `TRANSCRIBE`, `CHAT` and
 * `SPEECH`, and the tests answer, hold, stream or refuse these routes to stop it where they want
 * to look. Before each test the replacements are installed and the tablet's page is loaded, in
 * that order. `window.said` and `window.microphones` start empty at every page load.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { resolve } from "node:path";
import type { Page } from "@playwright/test";
import { chromiumArguments, findChromium } from "../../scripts/chromium.mjs";
import { expect, test } from "../fixture";
import { button } from "../steps";
import { ringFromTablet } from "./relatives";
import { babble } from "./sounds";

const CHAT = "POST /api/chat/general";
const SPEECH = "POST /api/tts";
const TRANSCRIBE = "POST /api/transcribe";
const [IDLE, LISTENING, SPEAKING] = ["Toca el micrófono y habla", "Te escucho…", "Toca para que me calle"];
const SORRY = "Perdona, ahora no puedo contestar. Inténtalo de nuevo en un momento.";

/** The microphone plays this over and over while it is switched on. */
const question = resolve(`.build/question-${process.pid}.wav`);
// The process id in the name keeps parallel workers from overwriting or removing each other's
// file. The recording has 1.5 seconds of voice and then 3 of silence, a pause by which the end of
// the question can be told.
test.beforeAll(() => {
  mkdirSync(".build", { recursive: true });
  writeFileSync(question, babble(1.5, 3));
});
test.afterAll(() => rmSync(question));

test.use({
  launchOptions: {
    executablePath: findChromium(),
    args: [...chromiumArguments, `--use-file-for-fake-audio-capture=${question}`],
  },
  permissions: ["microphone"],
  expectedError: /ERR_INCOMPLETE_CHUNKED/,
});

// These conversations take place in real time, pauses included.
test.slow();

/**
 * Only what the script below always sets is declared. `permission` and `grant` exist in a single
 * test and are reached through `Reflect.get` and `Object.assign`.
 */
declare global {
  interface Window {
    said: string[];
    microphones: MediaStream[];
  }
}

// The browser has no voice here: one that only notes its words takes its place. Microphones are watched.
test.beforeEach(async ({ page }) => {
  await page.addInitScript(() => {
    Object.assign(window, { said: [], microphones: [] });
    // The "end" event must still come, since whoever waits for an utterance to finish would
    // otherwise wait for good.
    speechSynthesis.speak = (utterance) => {
      window.said.push(utterance.text);
      setTimeout(() => utterance.dispatchEvent(new Event("end")), 50);
    };
    // Kept before it is replaced, and bound because the browser rejects the call when it is
    // detached from `mediaDevices`.
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const microphone = await open(wanted);
      window.microphones.push(microphone);
      // Awaiting an undefined `permission` passes at once, so only a test that sets it delays the
      // grant. The stream is noted beforehand and can be watched while the page is still waiting
      // for it.
      await Reflect.get(window, "permission");
      return microphone;
    };
  });
  await page.goto("/mayor?login=TABLETA-82");
  await expect(page.getByText(/, Antonio$/)).toBeVisible();
});

const talk = (page: Page) => button(page, "Toca para hablar").last().click();
const said = (page: Page) => page.evaluate(() => window.said);
/**
 * A stream is active while any of its tracks is live, so `[false]` means that one microphone was
 * opened and has been let go.
 */
const microphones = (page: Page) => page.evaluate(() => window.microphones.map(({ active }) => active));
const sound = (seconds: number) =>
  new Response(babble(seconds), { headers: { "Content-Type": "audio/wav" } });

/**
 * The mouth's shapes lie over each other and show by their opacity, so the largest value tells
 * whether it is open. With no shapes found the result is -Infinity, which satisfies neither check
 * made with it.
 */
const mouthOpening = (page: Page) =>
  page
    .getByRole("dialog")
    .locator('[data-part^="mouth"]')
    .evaluateAll((mouths) => Math.max(...mouths.map((mouth) => Number(mouth.style.opacity))));

test("one press: he speaks, is answered while the answer streams, and silences it", async ({
  page,
  backend,
}) => {
  const first = "Hola. Esa tensión está un poco alta.";
  const second = "Vuelve a medirla dentro de 2.5 horas, por favor.";
  // Does nothing until the first sentence's audio is asked for. Holding that audio back shows that
  // the second sentence is requested without waiting for the first.
  let releaseFirst = () => {};
  backend.answer(SPEECH, async ({ body }) => {
    const { text } = body as { text: string };
    if (text === first) await new Promise<void>((release) => (releaseFirst = release));
    // Twenty seconds leave time to see the mouth move and to cut the sentence short; the other
    // sentences are over quickly.
    return sound(text === second ? 20 : 0.3);
  });
  const answer = backend.stream(CHAT, { "X-Session-ID": "charla-1" });
  await Promise.all([backend.nextAsked(CHAT), talk(page)]);
  await expect(page.getByText("Tú: Hoy tengo la tensión en 150/90")).toBeVisible();
  expect(await microphones(page)).toEqual([false]);
  const recording = await backend.asked(TRANSCRIBE)[0]!.form();
  expect([(recording.get("audio") as File).name, recording.get("language")]).toEqual(["voz.webm", "es"]);

  // The emoji is neither shown nor spoken, the point in "2.5" doesn't end a sentence, and "Y si"
  // isn't sent for speech because its sentence is still open.
  answer.send(`${first} 😊 ${second} Y si`);
  await expect.poll(() => backend.bodies(SPEECH).at(-1)).toEqual({ text: second, language: "es" });
  await expect(button(page, "Un momento…")).toBeDisabled();
  releaseFirst();
  await expect(page.getByText(`${first} ${second}`)).toBeVisible();
  await expect.poll(() => mouthOpening(page)).toBeGreaterThan(0.5);

  // Silencing stops the sound but not the answer: the rest still arrives and is kept, as the next
  // request shows. The microphone stays off until he presses again.
  await button(page, SPEAKING).click();
  await expect.poll(() => mouthOpening(page)).toBe(0);
  answer.send(" sigue alta, llama a tu médico.");
  answer.end();
  await expect(button(page, IDLE)).toBeVisible();
  expect([await microphones(page), await said(page)]).toEqual([[false], []]);

  backend.answer(CHAT, () => new Response("Cuántas pastillas tomas: el lunes 1\n1/2 el martes"));
  // The earlier turns go along, the silenced one up to its last words, together with the session
  // id taken from the first answer's header.
  const [next] = await Promise.all([backend.nextAsked(CHAT), button(page, IDLE).click()]);
  expect(next.body).toMatchObject({
    messages: [
      { role: "user" },
      { role: "assistant", content: expect.stringMatching(/tu médico\.$/) },
      { role: "user" },
    ],
    session_id: "charla-1",
    spoken: true,
  });
  // The line break becomes "; ", or "1" and "1/2" would run together and read as one and a half
  // pills.
  await expect(page.getByText("el lunes 1; 1/2 el martes")).toBeVisible();
  await expect(button(page, LISTENING)).toBeVisible();

  await page.goBack();
  // Three were opened: one for each of the two presses, and one when it began to listen by itself
  // after the second answer. Going back lets the last one go.
  await expect.poll(() => microphones(page)).toEqual([false, false, false]);
  // Reopening starts afresh, with neither the earlier turns nor their session.
  const [{ body }] = await Promise.all([backend.nextAsked(CHAT), talk(page)]);
  expect(body).toMatchObject({ messages: [{ role: "user" }] });
  expect(body).not.toHaveProperty("session_id");
});

test("without audio the browser's voice speaks, and every failure leaves a way on", async ({
  page,
  backend,
}) => {
  backend.refuse(SPEECH, 503);
  // A transcript of nothing but spaces counts as not understood, and the microphone then opens
  // again without a press. That second round meets the answers set below.
  backend.answer(TRANSCRIBE, { transcript: " " });
  await Promise.all([backend.nextAsked(TRANSCRIBE), talk(page)]);
  backend.answer(TRANSCRIBE, { transcript: "¿Qué tomo?" });
  backend.refuse(CHAT, 500);
  await backend.nextAsked(CHAT);
  // The closing `$` matters: after the failed chat nothing more may be said, and the conversation
  // rests until a press.
  await expect
    .poll(async () => (await said(page)).join(" "))
    .toMatch(new RegExp(`^Hola, Antonio\\. Soy tu asistente.* Perdona, no te he entendido.* ${SORRY}$`));
  await expect(button(page, IDLE)).toBeVisible();

  // What was cut off must not pass for the whole answer.
  const answer = backend.stream(CHAT);
  await Promise.all([backend.nextAsked(CHAT), button(page, IDLE).click()]);
  const begun = "Se puede tomar ibuprofeno de 400 mg.";
  // Only the finished sentence may be spoken before the apology; the words after it have no end
  // yet when the stream breaks off.
  answer.send(`${begun} Pero tú no, porque`);
  await expect(page.getByText(begun)).toBeVisible();
  answer.cut();
  await expect(button(page, LISTENING)).toBeVisible();
  expect((await said(page)).join(" ")).toMatch(new RegExp(`${begun} ${SORRY}$`));
  await expect(page.getByText(SORRY)).toBeVisible();

  // No press is needed here, as the conversation is already listening after the cut answer.
  backend.refuse(TRANSCRIBE, 500);
  await backend.nextAsked(TRANSCRIBE);
  await expect(page.getByText(SORRY)).toBeVisible();
  await expect(button(page, IDLE)).toBeEnabled();
});

test("where only what a press has touched may sound, he is answered, and greeted without a press by the browser's voice", async ({
  page,
  backend,
}) => {
  // Imitates browsers that let a media element sound only once a press has touched it. The
  // capturing listener on the window runs before the page's own handlers, and the timeout ends the
  // press after them. An element loaded or played in between may play from then on; others are
  // refused.
  await page.evaluate(() => {
    const touched = new WeakSet<HTMLMediaElement>();
    let pressing = false;
    const press = () => {
      pressing = true;
      setTimeout(() => (pressing = false));
    };
    window.addEventListener("click", press, { capture: true });
    const { load, play } = HTMLMediaElement.prototype;
    // A plain function, because `this` must be the media element.
    HTMLMediaElement.prototype.load = function () {
      if (pressing) touched.add(this);
      load.call(this);
    };
    HTMLMediaElement.prototype.play = function () {
      if (pressing) touched.add(this);
      return touched.has(this) ? play.call(this) : Promise.reject(new DOMException("", "NotAllowedError"));
    };
  });
  backend.answer(SPEECH, () => sound(0.3));
  const answer = "Esa tensión está un poco alta.";
  backend.answer(CHAT, () => new Response(answer));
  await talk(page);
  await expect(page.getByText(answer)).toBeVisible();
  await expect(button(page, LISTENING)).toBeVisible();
  // Nothing noted means that the answer came as audio, through an element touched during the
  // press.
  expect(await said(page)).toEqual([]);

  await button(page, "Cerrar").click();
  // Opened by an event there is no press to touch an element, so the greeting falls to the
  // browser's voice.
  await page.evaluate(() => window.dispatchEvent(new CustomEvent("telau-senior-open", { detail: "hablar" })));
  await expect.poll(() => said(page)).toEqual(["Dime, te escucho."]);
});

test("a sentence whose audio doesn't come is spoken by the browser's voice", async ({ page, backend }) => {
  const speech = backend.hold(SPEECH);
  await page.clock.install();
  // Stands still, or a busy machine would use the ten seconds up.
  await page.clock.pauseAt(Date.now() + 60_000);
  await Promise.all([backend.nextAsked(SPEECH), talk(page)]);
  // After 9 seconds the audio may still come; 1.5 more pass the limit of ten, and the browser's
  // voice takes over.
  await page.clock.runFor(9000);
  expect(await said(page)).toEqual([]);
  await page.clock.runFor(1500);
  await expect.poll(async () => (await said(page))[0]).toMatch(/^Hola, Antonio/);
  speech.release();
});

test("the microphone is asked for once, and let go when it is granted after closing", async ({ page }) => {
  // The promise must be in place before the event opens the conversation. Its `grant` is kept on
  // the window so that the test can settle it after closing.
  await page.evaluate(() => {
    const permission = new Promise((grant) => Object.assign(window, { grant }));
    Object.assign(window, { permission });
    window.dispatchEvent(new CustomEvent("telau-senior-open", { detail: "hablar" }));
  });
  await expect.poll(() => microphones(page)).toEqual([true]);
  expect(await said(page)).toEqual(["Dime, te escucho."]);
  await button(page, IDLE).click();
  await button(page, "Cerrar").click();
  await page.evaluate(() => Reflect.get(window, "grant")());
  // Still a single entry: the press on the idle button during the wait didn't open a second
  // microphone.
  await expect.poll(() => microphones(page)).toEqual([false]);
});

test("silence is only remarked on after a press; a refused microphone is explained", async ({
  page,
  backend,
}) => {
  // This stream is live but carries no sound, and it bypasses the list of watched microphones.
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = async () =>
      new AudioContext().createMediaStreamDestination().stream;
  });
  await talk(page);
  await button(page, LISTENING).click();
  await expect(button(page, IDLE)).toBeVisible();
  await expect(page.getByText("No te he oído.")).toBeHidden();
  // The first time it listened by itself after greeting, so silence passed without remark. This
  // time he pressed to speak and is told that nothing was heard.
  await button(page, IDLE).click();
  await button(page, LISTENING).click();
  await expect(page.getByText("No te he oído.")).toBeVisible();
  expect(backend.asked(TRANSCRIBE)).toEqual([]);

  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException("", "NotAllowedError"));
  });
  await button(page, IDLE).click();
  await expect(page.getByText("No puedo usar el micrófono.")).toBeVisible();
});

test("when a relative calls, it neither listens, asks nor speaks until the next press", async ({
  page,
  backend,
  signIn,
}) => {
  const INCOMING = "GET /api/family/incoming-call";
  const ringing = page.getByRole("alertdialog", { name: "Antonio te llama desde su tableta" });
  // Holding the poll lets the test choose the moment at which the page learns of the call.
  let unheard = backend.hold(INCOMING);
  // The daughter's own phone, without senior mode.
  await page.evaluate(() => localStorage.clear());
  await signIn("family", "/paciente/chat");
  await button(page, /^Marta/).click();
  await button(page, "Conversar por voz con TELAU").click();

  // It rings while she is speaking.
  await ringFromTablet(backend);
  await expect(button(page, LISTENING)).toBeVisible();
  unheard.release();
  await expect(ringing).toBeVisible();
  expect((await microphones(page)).at(-1)).toBe(false);
  // The next poll is held, and waited for, before declining; otherwise it could slip through
  // before the second call is placed.
  unheard = backend.hold(INCOMING);
  const nextPoll = backend.nextAsked(INCOMING);
  await button(ringing, "Rechazar").click();
  await expect(button(page, IDLE)).toBeVisible();
  expect(backend.asked(TRANSCRIBE)).toEqual([]);

  // And again while her words are on their way.
  await nextPoll;
  await ringFromTablet(backend);
  // With the transcript held back, the call arrives between her words and the question to the
  // chat. The transcript that comes afterwards must go no further.
  const transcript = backend.hold(TRANSCRIBE);
  await Promise.all([backend.nextAsked(TRANSCRIBE), button(page, IDLE).click()]);
  unheard.release();
  await expect(ringing).toBeVisible();
  transcript.release();
  await button(ringing, "Rechazar").click();
  await expect(button(page, IDLE)).toBeVisible();
  expect(backend.asked(CHAT)).toEqual([]);
});

test("with reduced motion her head stays still, and her lips still move", async ({ page, backend }) => {
  // The movement is applied to the parent of the base part, hence the step up. The first check
  // proves that a transform is there without reduced motion; without it, the last one could pass
  // for the wrong reason.
  const head = (within: Pick<Page, "locator">) => within.locator('[data-part="base"]').last().locator("..");
  await expect(head(page.locator("main"))).not.toHaveCSS("transform", "none");
  await page.emulateMedia({ reducedMotion: "reduce" });
  backend.answer(SPEECH, () => sound(20));
  await talk(page);
  await expect.poll(() => mouthOpening(page)).toBeGreaterThan(0.5);
  await expect(head(page.getByRole("dialog"))).toHaveCSS("transform", "none");
});

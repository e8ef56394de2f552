/*
 * Measures how smoothly the chat page shows a long streamed answer, under a short conversation and
 * under a long one. It builds the site and the backend, runs the backend in this process with the
 * chat endpoint intercepted, and drives Chromium through one question for each length.
 * `answerInPieces` deals out the same prepared text each time, while `watchAnswer` traces the page
 * and `pageTasks` turns the trace into task lengths for the table.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { requireChromium } from "./chromium.mjs";
import { installPackages } from "./packages.mjs";

const PIECES = 4000;
const LETTERS = 20_000;
const CONVERSATIONS = [2, 200];
/** Milliseconds: from here on somebody who writes or scrolls would notice. */
const LONG_TASK = 50;

// Must come before the imports below: a static import of Playwright would be resolved before this
// had run.
installPackages();
const { chromium } = await import("@playwright/test");
const { backend: bundle, buildBackend, buildSite, site } = await import("./build.mjs");
await buildSite();
await buildBackend();
/**
 * Imported only now because `buildBackend` has just written the bundle.
 */
const { createBackend } = await import(pathToFileURL(join(bundle, "server.js")).href);

const block = (number) => `### ${number}. Qué conviene saber

Los valores de una analítica se leen **juntos y con tu historia**: uno solo fuera de rango dice poco.

- **Ferritina**: las reservas de hierro. Más en [MedlinePlus](https://medlineplus.gov/spanish/).
- **Hemoglobina**: lleva el oxígeno por la sangre.

| Prueba | Valor | Rango |
|---|---|---|
| Hierro | 44 µg/dL | 50-170 |

`;
/**
 * Eighty blocks run past 20,000 characters, so the cut gives exactly that many. With too few
 * blocks the last pieces would be empty.
 */
const answer = Array.from({ length: 80 }, (_, number) => block(number + 1))
  .join("")
  .slice(0, LETTERS);

const backend = createBackend({ site, intercept: answerInPieces });
const address = `http://telau.localhost:${await backend.listen(0)}`;
const browser = await chromium.launch({ executablePath: requireChromium() });
const figures = {};
for (const messages of CONVERSATIONS) figures[`under ${messages} messages`] = await watchAnswer(messages);
await browser.close();
await backend.close();

console.log(`An answer of ${LETTERS} characters in ${PIECES} pieces:`);
console.table(figures);

async function answerInPieces(request, proceed) {
  if (new URL(request.url).pathname !== "/api/chat/general") return proceed();
  const encoder = new TextEncoder();
  const size = LETTERS / PIECES;
  let sent = 0;
  const body = new ReadableStream({
    async pull(controller) {
      if (sent === PIECES) return controller.close();
      // Each piece leaves by itself.
      await new Promise((resolve) => setTimeout(resolve, 1));
      // The start is read before `++sent` moves on: with five characters a piece, the first call
      // takes 0 to 5 and leaves `sent` at 1.
      controller.enqueue(encoder.encode(answer.slice(sent * size, ++sent * size)));
    },
  });
  return new Response(body, { headers: { "X-Session-ID": "bench" } });
}

/** Asks under a conversation of so many messages, and watches the page until the answer is complete. */
async function watchAnswer(messages) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // Any page of this origin will do: storage can be filled only there, and it has to be filled
  // before the application starts and reads it. The session storage belongs to this tab, so the
  // same page goes on to the chat.
  await page.goto(`${address}/robots.txt`);
  const conversation = Array.from({ length: messages }, (_, position) =>
    position % 2 ? { type: "ai", text: block(position) } : { type: "user", text: "¿Y esto qué significa?" },
  );
  const token = backend.people.tokenFor(backend.people.byEmail("patient@demo.test"));
  await page.evaluate(
    ([token, conversation]) => {
      localStorage.setItem("vostrel_lang", "es");
      sessionStorage.setItem("med_token", token);
      sessionStorage.setItem("telau_active_profile", "{}");
      sessionStorage.setItem("chatMessages", JSON.stringify(conversation));
    },
    [token, conversation],
  );
  await page.goto(`${address}/paciente/chat`);
  const question = page.locator("form textarea");
  await question.fill("Explícamelo todo");
  // Lets the work of loading the conversation settle, so that it stays out of the trace.
  await page.waitForTimeout(1000);

  await page.evaluate(() => {
    window.updates = 0;
    // Counts callbacks, not changes: one callback may cover several pieces, so the figure can lie
    // well below 4,000 when the page gathers them.
    new MutationObserver(() => window.updates++).observe(document.querySelector("[role=log]"), {
      subtree: true,
      childList: true,
      characterData: true,
    });
  });
  await browser.startTracing(page, { categories: ["toplevel"] });
  const begun = Date.now();
  await question.press("Enter");
  // The field is disabled while the answer arrives. Looking every 200 ms spares the page a check
  // on every frame, but makes the seconds only that exact.
  await page.waitForFunction(() => !document.querySelector("form textarea").disabled, undefined, {
    timeout: 120_000,
    polling: 200,
  });
  const seconds = (Date.now() - begun) / 1000;
  const tasks = pageTasks(await browser.stopTracing());
  const updates = await page.evaluate(() => window.updates);
  await context.close();
  return {
    "seconds until complete": round(seconds),
    "times the text grew": updates,
    "work for a piece (ms)": round(tasks.reduce((sum, task) => sum + task, 0) / PIECES),
    "longest task (ms)": round(Math.max(...tasks)),
    [`tasks above ${LONG_TASK} ms`]: tasks.filter((task) => task > LONG_TASK).length,
  };
}

/** The tasks of the page's main thread, in milliseconds of its own time: a busy machine does not count. */
function pageTasks(trace) {
  const { traceEvents } = JSON.parse(trace.toString());
  const threads = traceEvents.filter(
    ({ name, args }) => name === "thread_name" && args.name === "CrRendererMain",
  );
  // Thread ids are matched together with their process. `tdur` is processor time in microseconds,
  // so 52,000 becomes 52 ms and counts as a long task; an event without it counts as 0.
  const tasksOf = ({ pid, tid }) =>
    traceEvents
      .filter((event) => event.pid === pid && event.tid === tid && event.name.endsWith("::RunTask"))
      .map(({ tdur = 0 }) => tdur / 1000);
  // The browser keeps a spare page ready, which has next to nothing to do.
  return threads.map(tasksOf).sort((one, other) => other.length - one.length)[0];
}

function round(value) {
  return Math.round(value * 100) / 100;
}

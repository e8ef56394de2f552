import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { requireChromium } from "./chromium.mjs";
import { installPackages } from "./packages.mjs";

const PIECES = 4000;
const LETTERS = 20_000;
const CONVERSATIONS = [2, 200];
/** Milliseconds; from here on somebody who writes or scrolls would notice. */
const LONG_TASK = 50;

installPackages();
const { chromium } = await import("@playwright/test");
const { backend: bundle, buildBackend, buildSite, site } = await import("./build.mjs");
await buildSite();
await buildBackend();
const { createBackend } = await import(pathToFileURL(join(bundle, "server.js")).href);

const block = (number) => `### ${number}. Qué conviene saber

Los valores de una analítica se leen **juntos y con tu historia**: uno solo fuera de rango dice poco.

- **Ferritina**: las reservas de hierro. Más en [MedlinePlus](https://medlineplus.gov/spanish/).
- **Hemoglobina**: lleva el oxígeno por la sangre.

| Prueba | Valor | Rango |
|---|---|---|
| Hierro | 44 µg/dL | 50-170 |

`;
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
      controller.enqueue(encoder.encode(answer.slice(sent * size, ++sent * size)));
    },
  });
  return new Response(body, { headers: { "X-Session-ID": "bench" } });
}

/** Asks under a conversation of so many messages, and watches the page until the answer is complete. */
async function watchAnswer(messages) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  // The page's own time, however busy the machine is.
  await devtools.send("Performance.enable", { timeDomain: "threadTicks" });
  const busy = async () => {
    const { metrics } = await devtools.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration").value * 1000;
  };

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
  await page.waitForTimeout(1000);

  await page.evaluate(() => {
    const seen = { long: [], gap: 0, firstWords: 0, updates: 0 };
    window.seen = seen;
    const begun = performance.now();
    new PerformanceObserver((list) => {
      seen.long.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: "longtask" });
    let before = begun;
    const look = (now) => {
      seen.gap = Math.max(seen.gap, now - before);
      before = now;
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
    new MutationObserver(() => seen.updates++).observe(document.querySelector("[role=log]"), {
      subtree: true,
      childList: true,
      characterData: true,
    });
  });
  const busyBefore = await busy();
  const begun = Date.now();
  await question.press("Enter");
  await page.waitForFunction(() => !document.querySelector("form textarea").disabled, undefined, {
    timeout: 120_000,
    polling: 200,
  });
  const seconds = (Date.now() - begun) / 1000;
  const milliseconds = (await busy()) - busyBefore;
  const seen = await page.evaluate(() => window.seen);
  await context.close();
  return {
    "seconds until complete": round(seconds),
    "times the text grew on screen": seen.updates,
    "work for a piece (ms)": round(milliseconds / PIECES),
    "longest wait between frames (ms)": round(seen.gap),
    [`tasks above ${LONG_TASK} ms`]: seen.long.length,
    "longest of them (ms)": round(Math.max(0, ...seen.long)),
  };
}

function round(value) {
  return Math.round(value * 100) / 100;
}

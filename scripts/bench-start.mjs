import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { requireChromium } from "./chromium.mjs";
import { installPackages } from "./packages.mjs";
import { screenSizes } from "./screenSizes.mjs";

const RUNS = 5;
const SLOW_PHONE = { cpu: 4, bitsPerSecond: 1_600_000, roundTrip: 150 };
const TARGETS = { seconds: 2.3, kilobytes: 200, screenKilobytes: 60 };

installPackages();
const { chromium } = await import("@playwright/test");
const { backend: bundle, buildBackend, buildSite, site } = await import("./build.mjs");
await buildSite();
await buildBackend();
const { createBackend } = await import(pathToFileURL(join(bundle, "server.js")).href);

const backend = createBackend({ site });
const address = `http://telau.localhost:${await backend.listen(0)}`;
const browser = await chromium.launch({ executablePath: requireChromium() });
const runs = [];
for (let run = 0; run < RUNS; run++) runs.push(await firstVisit());
await browser.close();
await backend.close();

const median = (name) => runs.map((run) => run[name]).sort((a, b) => a - b)[Math.floor(RUNS / 2)];
console.log(`First visit on a slow phone, median of ${RUNS}:`);
console.table({
  "sign-in usable (s)": { measured: round(median("seconds")), "at most": TARGETS.seconds },
  "scripts transferred (KB)": { measured: round(median("kilobytes")), "at most": TARGETS.kilobytes },
});

const later = screenSizes(site);
console.log(`The largest of the ${later.length} screens, sheets and catalogs that are fetched later (KB):`);
console.table(
  Object.fromEntries(
    later
      .slice(0, 5)
      .map(({ name, kilobytes }) => [
        name,
        { measured: round(kilobytes), "at most": TARGETS.screenKilobytes },
      ]),
  ),
);

/** Opens the sign-in screen with an empty cache, until its first field or button can be used. */
async function firstVisit() {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    serviceWorkers: "block",
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send("Network.enable");
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: SLOW_PHONE.cpu });
  await devtools.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: SLOW_PHONE.roundTrip,
    downloadThroughput: SLOW_PHONE.bitsPerSecond / 8,
    uploadThroughput: SLOW_PHONE.bitsPerSecond / 8,
  });

  const scripts = new Set();
  let bytes = 0;
  devtools.on("Network.responseReceived", ({ requestId, response }) => {
    if (response.mimeType.endsWith("javascript")) scripts.add(requestId);
  });
  devtools.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });

  await page.goto(address, { waitUntil: "commit" });
  const usable = await page.waitForFunction(
    () => document.querySelector("input, button") && performance.now(),
    undefined,
    { polling: "raf" },
  );
  const milliseconds = await usable.jsonValue();
  await page.waitForLoadState("load");
  await context.close();
  return { seconds: milliseconds / 1000, kilobytes: bytes / 1000 };
}

function round(value) {
  return Math.round(value * 100) / 100;
}

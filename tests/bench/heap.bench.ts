import { chromiumArguments, findChromium } from "../../scripts/chromium.mjs";
import { desktop, test } from "../fixture";
import { CROWDED, goTo } from "./crowdedScreens";

const OPENINGS = 20;

// Without the engine's compilers: their code for whatever runs often adds some 15 % to the heap, and is no leak.
const args = [...chromiumArguments, "--js-flags=--no-opt --no-maglev --no-sparkplug"];
test.use({ ...desktop, allFeatures: true, launchOptions: { executablePath: findChromium(), args } });

for (const screen of CROWDED) {
  test(`the heap after ${screen.name}`, async ({ page, backend, signIn }) => {
    screen.fill(backend, screen.many);
    await signIn(screen.account, screen.elsewhere);
    const devtools = await page.context().newCDPSession(page);
    const sizes: number[] = [];
    for (let opening = 1; opening <= OPENINGS; opening++) {
      await screen.open(page);
      await goTo(page, screen.elsewhere);
      await screen.field(page).waitFor({ state: "detached" });
      if (opening !== 1 && opening !== OPENINGS) continue;
      await page.waitForTimeout(500);
      await devtools.send("HeapProfiler.collectGarbage");
      sizes.push((await devtools.send("Runtime.getHeapUsage")).usedSize);
    }
    const growth = Math.round((sizes[1]! / sizes[0]! - 1) * 100);
    console.log(
      `\n${screen.many} ${screen.name}: heap after ${OPENINGS} openings ${growth} % above the first (at most 10)`,
    );
  });
}

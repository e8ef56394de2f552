import type { Page } from "@playwright/test";
import { desktop, test } from "../fixture";
import { CROWDED } from "./crowdedScreens";

const FEW = 20;
const SLOWER = 4;

test.use({ ...desktop, allFeatures: true });

for (const screen of CROWDED) {
  for (const count of [FEW, screen.many]) {
    test(`${count} ${screen.name}`, async ({ page, backend, signIn }) => {
      screen.fill(backend, count);
      await signIn(screen.account, screen.elsewhere);
      await screen.open(page);

      const devtools = await page.context().newCDPSession(page);
      await devtools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
      const field = screen.field(page);
      await field.click();
      const letters = await untilPainted(
        page,
        [...screen.typed].map((letter) => () => page.keyboard.press(letter)),
      );
      await field.clear();
      const views = await untilPainted(page, screen.views(page));
      console.log(`\n${count} ${screen.name}: letter ${letters} (at most 100), view ${views} (at most 200)`);
    });
  }
}

/** From each input to the next paint, as the browser itself times it. It reports nothing below 16 ms. */
async function untilPainted(page: Page, inputs: (() => Promise<unknown>)[]): Promise<string> {
  const durations = await page.evaluateHandle(() => {
    const seen: number[] = [];
    const observer = new PerformanceObserver((list) => {
      for (const { name, duration } of list.getEntries())
        if (/^(key|input|click)/.test(name)) seen.push(duration);
    });
    observer.observe({ type: "event", durationThreshold: 16 } as PerformanceObserverInit);
    return seen;
  });
  const times: number[] = [];
  for (const input of inputs) {
    await page.waitForTimeout(600);
    await durations.evaluate((seen) => seen.splice(0));
    await input();
    await page.waitForTimeout(600);
    times.push(await durations.evaluate((seen) => Math.max(16, ...seen)));
  }
  times.sort((one, other) => one - other);
  return `${times[Math.floor(times.length / 2)]} ms, worst ${times.at(-1)}`;
}

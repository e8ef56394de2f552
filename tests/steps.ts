import { readFile } from "node:fs/promises";
import type { Locator, Page } from "@playwright/test";

type Within = Pick<Page, "getByRole">;

export const button = (within: Within, name: string | RegExp) =>
  within.getByRole("button", { name, exact: true });

export const press = (within: Within, name: string | RegExp) => button(within, name).click();

/** As a trembling finger does: it presses the same place again as soon as something else is there. */
export async function pressTwice(page: Page, target: Locator) {
  await target.evaluate((pressed) => {
    const label = pressed.textContent;
    const second = new Promise<void>((done) => {
      function pressAgain(first: MouseEvent) {
        if (pressed.isConnected && pressed.textContent === label) {
          requestAnimationFrame(() => pressAgain(first));
          return;
        }
        // A page that has become shorter moves with the next frame.
        requestAnimationFrame(() => {
          const press = new MouseEvent("click", { bubbles: true, cancelable: true });
          document.elementFromPoint(first.clientX, first.clientY)?.dispatchEvent(press);
          done();
        });
      }
      addEventListener("click", pressAgain, { capture: true, once: true });
    });
    Object.assign(window, { second });
  });
  await target.click();
  await page.evaluate(() => Reflect.get(window, "second"));
}

export const comeBackToPage = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));

export const clipboard = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

/** The browser has to ask before the page goes; it is kept. */
export async function refuseReload(page: Page) {
  const asked = page.waitForEvent("dialog");
  const reloaded = page.evaluate(() => location.reload());
  await (await asked).dismiss();
  await reloaded;
}

/** The file that the browser saves after this step. */
export async function downloaded(page: Page, start: () => Promise<unknown>) {
  const [download] = await Promise.all([page.waitForEvent("download"), start()]);
  return { name: download.suggestedFilename(), bytes: await readFile(await download.path()) };
}

/** Notes the addresses that the page opens in other windows. As in Safari, only a press opens one. */
export async function watchWindows(page: Page): Promise<string[]> {
  const opened: string[] = [];
  await page.exposeFunction("noteWindow", (address: string) => opened.push(decodeURIComponent(address)));
  await page.evaluate(() => {
    const note: (address: string) => void = Reflect.get(window, "noteWindow");
    let pressed = false;
    const press = () => {
      pressed = true;
      setTimeout(() => (pressed = false));
    };
    addEventListener("click", press, { capture: true });
    window.open = (address) => {
      if (!pressed) return null;
      if (address) note(String(address));
      const link = { href: "", click: () => note(link.href) };
      return { document: { createElement: () => link }, close: () => note("closed") } as unknown as Window;
    };
  });
  return opened;
}

/** For expecting that a released answer changes nothing: a later request has been answered, and the page drawn. */
export const afterLateAnswers = (page: Page) =>
  page.evaluate(async () => {
    await (await fetch("/robots.txt", { cache: "no-store" })).text();
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  });

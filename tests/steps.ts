import { readFile } from "node:fs/promises";
import type { Page } from "@playwright/test";

type Within = Pick<Page, "getByRole">;

export const button = (within: Within, name: string | RegExp) =>
  within.getByRole("button", { name, exact: true });

export const press = (within: Within, name: string | RegExp) => button(within, name).click();

export const comeBackToPage = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));

export const clipboard = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

/** The file that the browser saves after this step. */
export async function downloaded(page: Page, start: () => Promise<unknown>) {
  const [download] = await Promise.all([page.waitForEvent("download"), start()]);
  return { name: download.suggestedFilename(), bytes: await readFile(await download.path()) };
}

/** Notes the addresses that the page opens in other windows, and opens none. */
export async function watchWindows(page: Page): Promise<string[]> {
  const opened: string[] = [];
  await page.exposeFunction("noteWindow", (address: string) => opened.push(decodeURIComponent(address)));
  await page.evaluate(() => Object.assign(window, { open: Reflect.get(window, "noteWindow") }));
  return opened;
}

/** For expecting that a released answer changes nothing: a later request has been answered, and the page drawn. */
export const afterLateAnswers = (page: Page) =>
  page.evaluate(async () => {
    await (await fetch("/robots.txt", { cache: "no-store" })).text();
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  });

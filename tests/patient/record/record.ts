import type { Page } from "@playwright/test";
import jsQR from "jsqr";
import { PNG } from "pngjs";
import type { TestBackend } from "../../backend";

export const FATHER_PIN = "1234";
export const prescription = { name: "receta.png", mimeType: "image/png", buffer: Buffer.from("receta") };

async function askAs(backend: TestBackend, account: string, path: string, method = "GET") {
  const headers = { Authorization: `Bearer ${backend.tokenFor(`${account}@demo.test`)}` };
  return (await fetch(backend.addressForNode + path, { method, headers })).json();
}

export const emergencyPath = async (backend: TestBackend, account: string) =>
  new URL((await askAs(backend, account, "/api/patient/profile")).emergency_url).pathname;

/** A new link to the father's follow-up. */
export const followUpPath = async (backend: TestBackend) =>
  new URL((await askAs(backend, "antonio", "/api/followup/links", "POST")).url).pathname;

/** What a camera reads in this picture. */
export function scan(png: Buffer): string | undefined {
  const { data, width, height } = PNG.sync.read(png);
  return jsQR(new Uint8ClampedArray(data), width, height)?.data;
}

/** Keeps windows from opening, and answers the addresses that were asked for. */
export async function watchWindows(page: Page): Promise<() => Promise<string[]>> {
  await page.evaluate(() => {
    const opened: string[] = [];
    Object.assign(window, {
      opened,
      open: (address: string) => void opened.push(decodeURIComponent(address)),
    });
  });
  return () => page.evaluate(() => Reflect.get(window, "opened"));
}

/** The page that a press hands to the printer. */
export async function printedBy(page: Page, button: string): Promise<Page> {
  const opening = page.waitForEvent("popup");
  await page.getByRole("button", { name: button }).click();
  return opening;
}

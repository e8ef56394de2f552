import type { Page } from "@playwright/test";
import jsQR from "jsqr";
import { PNG } from "pngjs";
import type { TestBackend } from "../../backend";

export const FATHER_PIN = "1234";
export const prescription = { name: "receta.png", mimeType: "image/png", buffer: Buffer.from("receta") };

export const emergencyPath = async (backend: TestBackend, account: string) =>
  new URL((await backend.askAs(account, "GET /api/patient/profile")).emergency_url).pathname;

/** A new link to the father's follow-up. */
export const followUpPath = async (backend: TestBackend) =>
  new URL((await backend.askAs("antonio", "POST /api/followup/links")).url).pathname;

/** What a camera reads in this picture. */
export function scan(png: Buffer): string | undefined {
  const { data, width, height } = PNG.sync.read(png);
  return jsQR(new Uint8ClampedArray(data), width, height)?.data;
}

/** The page that a press hands to the printer. */
export async function printedBy(page: Page, button: string): Promise<Page> {
  const opening = page.waitForEvent("popup");
  await page.getByRole("button", { name: button }).click();
  return opening;
}

import { readFileSync } from "node:fs";
import { expect, type Page } from "@playwright/test";
import type { TestBackend } from "../backend";
import { button } from "../steps";

export const FATHER = "pac-antonio";
export const MOTHER = "pac-carmen";
export const PANEL = "GET /api/family/panel";
export const PROFILE = "GET /api/patient/profile";
export const TARGET = "x-target-patient-id";

export const photo = (name = "jardin.jpg") => ({
  name,
  mimeType: "image/jpeg",
  buffer: readFileSync("public/images/abstract_woman_bg.jpg"),
});

/** The father calls his daughter from his tablet. */
export const ringFromTablet = (backend: TestBackend): Promise<{ id: number }> =>
  backend.askAs("antonio", "POST /api/family/calls/pac-marta");

/** Moves the page's clock and the backend's on together. The page needs `page.clock.install()` first. */
export async function pass(page: Page, backend: TestBackend, milliseconds: number) {
  backend.setClock(new Date((await page.evaluate(() => Date.now())) + milliseconds));
  await page.clock.fastForward(milliseconds);
}

/** The father's overview is on screen, and his profile was refused. */
export async function expectAllergiesAtSecondTry(page: Page, backend: TestBackend) {
  const allergies = page.locator("#sh-allergies");
  await expect(allergies).toContainText("No se pudieron cargar los datos");
  backend.answer(PROFILE, { allergies: "Látex" });
  await button(allergies, "Reintentar").click();
  await expect(allergies).toContainText("Látex");
}

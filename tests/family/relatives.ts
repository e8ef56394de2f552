import { readFileSync } from "node:fs";
import { expect, type Page } from "@playwright/test";
import type { Route, TestBackend } from "../backend";

export const FATHER = "pac-antonio";
export const MOTHER = "pac-carmen";
export const PANEL = "GET /api/family/panel";
export const PROFILE = "GET /api/patient/profile";
export const TARGET = "x-target-patient-id";

export const button = (within: Pick<Page, "getByRole">, name: string | RegExp) =>
  within.getByRole("button", { name, exact: true });

export const photo = (name = "jardin.jpg") => ({
  name,
  mimeType: "image/jpeg",
  buffer: readFileSync("public/images/abstract_woman_bg.jpg"),
});

/** The father calls his daughter from his tablet. */
export async function ringFromTablet(backend: TestBackend): Promise<{ id: number }> {
  const answer = await fetch(`${backend.addressForNode}/api/family/calls/pac-marta`, {
    method: "POST",
    headers: { Authorization: `Bearer ${backend.tokenFor("antonio@demo.test")}` },
  });
  return answer.json();
}

/** Moves the page's clock and the backend's on together. The page needs `page.clock.install()` first. */
export async function pass(page: Page, backend: TestBackend, milliseconds: number) {
  backend.setClock(new Date((await page.evaluate(() => Date.now())) + milliseconds));
  await page.clock.fastForward(milliseconds);
}

/** Notes the addresses that the page opens in other windows, and opens none. */
export async function watchWindows(page: Page) {
  const opened: string[] = [];
  await page.exposeFunction("noteWindow", (address: string) => opened.push(decodeURIComponent(address)));
  await page.evaluate(() => Object.assign(window, { open: Reflect.get(window, "noteWindow") }));
  return opened;
}

export const bodiesOf = (backend: TestBackend, route: Route) => backend.asked(route).map(({ body }) => body);

/** Lets a route that was refused or replaced answer as usual again. */
export const restore = (backend: TestBackend, route: Route) =>
  backend.answer(route, (_asked, proceed) => proceed());

/** The father's overview is on screen, and his profile was refused. */
export async function expectAllergiesAtSecondTry(page: Page, backend: TestBackend) {
  const allergies = page.locator("#sh-allergies");
  await expect(allergies).toContainText("No se pudieron cargar los datos");
  backend.answer(PROFILE, { allergies: "Látex" });
  await button(allergies, "Reintentar").click();
  await expect(allergies).toContainText("Látex");
}

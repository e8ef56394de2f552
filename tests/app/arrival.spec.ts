/*
 * Follows the keyboard focus and the tab title as patients and a doctor move between screens. Each
 * step presses something, then expects the focus on the heading of what opened, or on the button
 * that had opened what was just closed. Titles are checked alongside, since they may name a screen
 * but not an analysis or a patient. The doctor is tested in both layouts, because the desktop one
 * keeps the list and the record under one title.
 */
import { desktop, expect, test } from "../fixture";

test("a new screen and a page take the focus to their heading and name the tab", async ({ page, signIn }) => {
  const heading = (name: string | RegExp) => page.getByRole("heading", { level: 1, name });
  await signIn("patient");
  await expect(heading(/Tu salud/)).toBeFocused();
  await expect(page).toHaveTitle("Inicio · TELAU");

  await page.getByRole("navigation").getByRole("button", { name: "Mi cuenta" }).click();
  await expect(heading("Más Opciones")).toBeFocused();
  const entry = page.getByRole("button", { name: /Cambiar contraseña/ });
  await page.getByRole("button", { name: /Mis datos/i }).click();
  await expect(heading("Mis datos")).toBeFocused();
  await expect(page).toHaveTitle("Mis datos · TELAU");

  await page.keyboard.press("Escape");
  await expect(page.getByRole("button", { name: /Mis datos/i })).toBeFocused();
  await expect(page).toHaveTitle("Más opciones · TELAU");

  // Just in the window, but behind the tab bar.
  await entry.evaluate((button) => scrollBy(0, button.getBoundingClientRect().bottom - innerHeight));
  // The scroll before this puts the button's lower edge exactly on the window's: with its bottom
  // at 900 in a window 800 high, it scrolls by 100. The browser counts that as visible, yet the
  // tab bar covers it, so focusing must move it further up.
  await entry.focus();
  const [{ y, height }, bar] = [
    (await entry.boundingBox())!,
    (await page.getByRole("navigation").boundingBox())!,
  ];
  expect(y + height).toBeLessThanOrEqual(bar.y);
});

test("an analysis that opens takes the focus, and keeps its name out of the tab", async ({
  page,
  signIn,
}) => {
  await signIn("patient", "/paciente/documentos");
  await page.getByRole("button", { name: /^Analítica general/ }).click();
  await expect(page.getByRole("heading", { level: 1, name: "Analítica general" })).toBeFocused();
  await expect(page).toHaveTitle("Mis documentos · TELAU");
});

test.describe("on a computer", () => {
  test.use(desktop);

  test("the focus leaves the doctor's bar for the heading, and the tab names no patient", async ({
    page,
    signIn,
  }) => {
    await signIn("doctor");
    await page.getByRole("navigation").getByRole("button", { name: "Mis pacientes" }).click();
    await expect(page.getByRole("heading", { level: 1, name: /pacientes/i })).toBeFocused();
    await page.getByRole("button", { name: "Isabel Torres Luna" }).click();
    await expect(page.getByRole("main").getByRole("heading", { name: "Isabel Torres Luna" })).toBeVisible();
    // The title is still the list's, although the record's heading is showing.
    await expect(page).toHaveTitle("Mis pacientes · TELAU");
  });
});

test("on a phone the focus follows the doctor into a record and back", async ({ page, signIn }) => {
  await signIn("doctor");
  await page.getByRole("navigation").getByRole("button", { name: "Pacientes" }).click();
  await page.getByRole("button", { name: "Isabel Torres Luna" }).click();
  await expect(page.getByRole("heading", { name: "Isabel Torres Luna" })).toBeFocused();
  await page.getByRole("button", { name: "Base de pacientes" }).click();
  await expect(page.getByRole("heading", { name: /Mis pacientes/ })).toBeFocused();
});

test("a screen that focuses a field keeps it", async ({ page }) => {
  await page.goto("/restablecer?token=abc");
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  // The keys go to whatever has the focus, not to a chosen field. The 20 ms between them give a
  // late move to the heading time to swallow letters, which the value below would then lack.
  await page.keyboard.type("otra clave", { delay: 20 });
  await expect(page.getByLabel("Contraseña nueva")).toHaveValue("otra clave");
});

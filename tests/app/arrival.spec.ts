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
  test.use({ ...desktop, hasTouch: false });

  test("the focus leaves the doctor's bar for the heading, and the tab names no patient", async ({
    page,
    signIn,
  }) => {
    await signIn("doctor");
    await page.getByRole("navigation").getByRole("button", { name: "Mis pacientes" }).click();
    await expect(page.getByRole("heading", { level: 1, name: /pacientes/i })).toBeFocused();
    await page.getByRole("button", { name: "Isabel Torres Luna" }).click();
    await expect(page.getByRole("main").getByRole("heading", { name: "Isabel Torres Luna" })).toBeVisible();
    await expect(page).toHaveTitle("Mis pacientes · TELAU");
  });

  test("a screen that focuses a field keeps it", async ({ page, signIn }) => {
    await signIn("patient");
    await page
      .getByRole("main")
      .getByRole("button", { name: /^Pregunta a TELAU/ })
      .click();
    await expect(page).toHaveTitle("Pregunta a TELAU");
    await expect(page.getByRole("heading", { level: 1, name: /Hola/ })).toBeVisible();
    await page.keyboard.type("Hola", { delay: 20 });
    await expect(page.getByRole("textbox", { name: /Escribe tu mensaje/ })).toHaveValue("Hola");
  });
});

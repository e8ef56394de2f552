import type { Page } from "@playwright/test";
import { expect, test } from "../../fixture";
import { downloaded, watchWindows } from "../../steps";
import { cutText } from "../../walk/cutText";
import { emergencyPath, printedBy, scan } from "./record";

const button = (page: Page, name: string) => page.getByRole("button", { name });
const code = (page: Page) => page.getByAltText("QR Code Emergencia");
const smallPhone = { viewport: { width: 360, height: 640 } };

test.describe("the emergency code", () => {
  test.use({ expectedError: /404.*api\/public\/emergency/ });
  test.beforeEach(async ({ page, signIn }) => {
    await page.route("**/telau_emblem_lg.webp", (route) => route.fulfill({ body: "no picture" }));
    await signIn("antonio@demo.test", "/paciente/historial");
    await button(page, "PLACA DE EMERGENCIA QR").click();
  });

  test("on the sheet and on the lock screen shows a stranger what matters at a glance", async ({
    page,
    secondPerson,
  }) => {
    const address = scan(await code(page).screenshot());
    const card = await downloaded(page, () => button(page, "Descargar Tarjeta").click());
    expect(card.name).toBe("chapa_militar_pantalla_bloqueo_Antonio_Ruiz_Serrano.png");
    expect(scan(card.bytes)).toBe(address);

    const stranger = await secondPerson(null, address, smallPhone);
    for (const text of ["O-", "Lleva audífono", "Contrastes yodados"]) {
      await expect(stranger.getByText(text, { exact: text === "O-" })).toBeInViewport({ ratio: 1 });
    }
    await expect(stranger.getByRole("link", { name: "Llamar" })).toHaveAttribute("href", "tel:600333444");
  });

  test("opens nothing once it is replaced or switched off", async ({ page, backend, secondPerson }) => {
    const old = scan(await code(page).screenshot())!;
    backend.refuse("POST /api/me/emergency-link/new", 500);
    await button(page, "Crear un código nuevo").click();
    await button(page, "Sí, crear código nuevo").click();
    await expect(page.getByRole("alert")).toContainText("No se pudo guardar");

    // The sheet is closed before the answer comes: the dead code must not stay on the screen beneath.
    const answer = backend.hold("POST /api/me/emergency-link/new");
    await button(page, "Sí, crear código nuevo").click();
    await button(page, "Volver").click();
    answer.release();
    await button(page, "PLACA DE EMERGENCIA QR").click();
    await expect(page.getByText(old)).toBeHidden();
    const fresh = scan(await code(page).screenshot())!;

    const stranger = await secondPerson(null, old);
    await expect(stranger.getByRole("alert")).toContainText("No se encontró la ficha");
    await stranger.goto(fresh);
    await expect(stranger.getByText("Antonio Ruiz Serrano")).toBeVisible();

    await button(page, "Desactivar el enlace").click();
    await expect(code(page)).toBeHidden();
    for (const name of ["Copiar", "Compartir ficha de rescate", "Descargar Tarjeta"])
      await expect(button(page, name)).toBeDisabled();
    await stranger.reload();
    await expect(stranger.getByRole("alert")).toContainText("No se encontró la ficha");
  });

  test("is the new one also when only the answer was lost", async ({ page, backend }) => {
    const old = scan(await code(page).screenshot());
    backend.loseAnswer("POST /api/me/emergency-link/new");
    await button(page, "Crear un código nuevo").click();
    await button(page, "Sí, crear código nuevo").click();
    await expect(page.getByRole("alert")).toContainText("No se pudo guardar");
    await expect(page.getByText(old!)).toBeHidden();
    expect(new URL(scan(await code(page).screenshot())!).pathname).toBe(
      await emergencyPath(backend, "antonio"),
    );
  });

  test("is printed with the record, and without what fails to load", async ({ page, backend }) => {
    backend.refuse("GET /api/medications", 500);
    const sheet = await printedBy(page, "Imprimir Ficha PDF");
    await expect(sheet).toHaveTitle("Pasaporte Médico - Antonio Ruiz Serrano");
    await expect(sheet.locator("body")).toContainText(/Medicación Activa.*Apixabán 5 mg.*Tensión arterial/s);
    await expect(sheet.locator("img")).toHaveCount(0);
    // A phone shows it in a tab of its own.
    expect(await sheet.evaluate(cutText)).toEqual([]);
    await expect(code(page)).toBeHidden();
  });
});

test("the passport's window opens within the press, where Safari allows it, and closes if nothing comes", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("patient", "/paciente/historial");
  const records = backend.hold("GET /api/medications");
  const first = await printedBy(page, "Exportar pasaporte");
  const second = await printedBy(page, "Exportar pasaporte");
  await expect.poll(() => first.isClosed()).toBe(true);
  records.release();
  await expect(second.getByRole("heading", { name: "Lucía Fernández Ortega" })).toBeVisible();
  // On a phone too, a file's name stands whole beside its date or above it.
  expect((await second.getByText("analitica_revision_anual.pdf").boundingBox())!.height).toBeLessThan(30);
});

test("without a window the printed page waits in a frame, until the next one or another person", async ({
  page,
  signIn,
}) => {
  await page.clock.install();
  await signIn("family");
  await button(page, "Antonio").click();
  await page.goto("/paciente/historial");
  await page.evaluate(() => (window.open = () => null));
  const printed = page.frameLocator("#printout");
  for (const _time of ["first", "second"]) {
    await button(page, "Exportar pasaporte").click();
    await expect(printed.getByText("Antonio Ruiz Serrano")).toBeAttached();
    await page.clock.runFor(60_000);
    await expect(page.locator("iframe")).toHaveCount(1);
  }
  await page.getByRole("status").getByRole("button", { name: "Cambiar" }).click();
  await expect(page.locator("iframe")).toHaveCount(0);
});

test("the public page claims nothing while it has no record, and never sends a stored token", async ({
  page,
  backend,
  signIn,
}) => {
  const RECORD = "GET /api/public/emergency/:id";
  backend.refuse(RECORD, 503);
  await signIn("doctor", await emergencyPath(backend, "patient"));
  await expect(page.getByRole("alert")).toContainText("Error del servidor (503)");
  const opened = await watchWindows(page);
  await button(page, "WhatsApp").click();
  await expect.poll(() => opened[0]).toMatch(/TELAU\*\n🔗.*\nhttp.*\/emergencia\/[\w-]+$/);

  backend.answer(RECORD, {
    full_name: null,
    age: null,
    allergies: " Ninguna ",
    emergency_contact: "Eva (+34) 600-111-222; Luis",
  });
  await button(page, "Reintentar").click();
  await expect(page.getByText("Sin alergias conocidas reportadas")).toBeVisible();
  await expect(page.getByRole("main")).not.toContainText(/null|undefined|NaN|apuntó/);
  await expect(page.getByRole("link", { name: "WhatsApp" })).toHaveAttribute(
    "href",
    /^https:\/\/wa.me\/34600111222\?text=Aviso/,
  );

  backend.refuse(`${RECORD}/full`, 429, { code: "no_pin" });
  await page.getByLabel("PIN de 4 cifras").fill("1234");
  await button(page, "Ver el historial").click();
  await expect(page.getByText("La persona aún no ha activado el historial")).toBeVisible();
  await expect(page.getByLabel("PIN de 4 cifras")).toBeHidden();
  expect(
    [...backend.asked(RECORD), ...backend.asked(`${RECORD}/full`)].filter(
      ({ headers }) => headers.authorization,
    ),
  ).toEqual([]);

  await page.goto("/emergencia/");
  await expect(page.getByRole("alert")).toContainText("Identificador de paciente no proporcionado");
});

import type { Page } from "@playwright/test";
import { type Account, desktop, expect, test } from "../fixture";
import { press } from "../steps";

const DOCTOR = "laura@example.com";
const NAME = "Laura Gómez Ruiz";
/** A Monday, and the Tuesday after it when her first hour is over. */
const NOW = "2031-05-05T08:00:00+02:00";
const AFTERWARDS = "2031-05-06T11:00:00+02:00";

const pressInMain = (page: Page, name: string | RegExp) => press(page.getByRole("main"), name);

// Until she is approved and has a listing, the backend says so.
test.use({ expectedError: /status of 40[34]/ });

test("from a doctor's registration to her answer to the first review", async ({
  page,
  backend,
  signIn,
  secondPerson,
}) => {
  test.slow();
  backend.setClock(NOW);
  await page.clock.install({ time: NOW });
  async function device(account: Account | null, path: string) {
    const other = await secondPerson(account, "/robots.txt", desktop);
    await other.clock.install({ time: NOW });
    await other.goto(path);
    return other;
  }

  await test.step("she registers", async () => {
    await page.goto("/registro/medico");
    await page.getByLabel("Nombre", { exact: true }).fill("Laura");
    await page.getByLabel("Apellidos").fill("Gómez Ruiz");
    await page.getByLabel("Correo electrónico").fill(DOCTOR);
    await page.getByLabel("Crea una contraseña segura").fill("Secreta-123");
    await page.getByLabel("Confirma tu contraseña").fill("Secreta-123");
    await page.getByRole("checkbox").nth(0).check();
    await page.getByRole("checkbox").nth(1).check();
    await press(page, "Continuar");
    await page.getByLabel("Especialidad principal").fill("Cardiología");
    await page.getByLabel("Años de experiencia").fill("12");
    for (const step of [
      "Continuar",
      "Confirmar y continuar",
      "Omitir y continuar",
      "Ingresar al portal médico",
    ]) {
      await press(page, step);
    }
  });

  await test.step("the verifier approves", async () => {
    const verifier = await device("verifier", "/verificador");
    await expect(verifier.getByRole("heading", { name: NAME })).toBeVisible();
    await press(verifier, "Aprobar médico");
    await expect(verifier.getByText("ha sido APROBADO")).toBeVisible();
  });

  await test.step("she publishes listing, schedule and fee", async () => {
    await signIn(DOCTOR, "/medico");
    await press(page, "Completar perfil público");
    await page.getByLabel("Nombre completo").fill(NAME);
    await page.getByLabel("Modalidad").selectOption("video");
    await page.getByLabel("Buscar especialidad").fill("cardio");
    await page.getByLabel("Cardiología").check();
    await press(page, "Español");
    await press(page, "Crear mi perfil");
    await expect(page.getByText("Perfil creado correctamente")).toBeVisible();
    await expect(page.getByRole("heading", { level: 1, name: NAME })).toBeVisible();
    await expect(page.getByRole("button", { name: "Completar perfil público" })).toBeHidden();

    await page.goto("/medico/horarios");
    const tuesday = page.getByRole("listitem").filter({ has: page.getByRole("heading", { name: "Martes" }) });
    await tuesday.getByRole("button", { name: "Agregar franja" }).click();
    await press(page, "Listo");
    const saved = page.waitForResponse((answer) => answer.status() === 201);
    await press(page, "Guardar cambios");
    await saved;
    await press(page, "Nueva tarifa");
    await page.getByLabel("Moneda").selectOption("EUR");
    await page.getByLabel("Precio").fill("65");
    await press(page, "Guardar tarifa");
    await expect(page.getByRole("button", { name: "Eliminar tarifa" })).toBeVisible();
  });

  const patient = await device("patient", "/paciente/especialistas/video");
  await test.step("a patient finds her and books", async () => {
    const card = patient.getByRole("listitem").filter({ hasText: NAME });
    await card.getByRole("button", { name: /^(Reservar|Agendar|Pedir)/ }).click();
    await press(patient, "martes, 6 de mayo");
    await press(patient, /^0?9:00$/);
    await expect(patient.getByText(/65\s€/).first()).toBeVisible();
    await patient.getByPlaceholder(/Cuéntale brevemente/).fill("Palpitaciones");
    const booked = patient.waitForResponse((answer) => answer.status() === 201);
    await press(patient, "Confirmar cita");
    await booked;
  });

  await test.step("she confirms, and completes once it has begun", async () => {
    await page.goto("/doctor/appointments");
    await pressInMain(page, "Confirmar");
    await expect(page.getByRole("button", { name: "Atendida", exact: true })).toBeDisabled();
    backend.setClock(AFTERWARDS);
    for (const each of [page, patient]) await each.clock.setSystemTime(AFTERWARDS);
    await pressInMain(page, "Actualizar");
    await pressInMain(page, "Atendida");
    await expect(page.getByText(/Cita marcada como «(Atendida|Completada)»/)).toBeVisible();
  });

  await test.step("the patient rates, and she answers", async () => {
    await patient.goto("/paciente/citas");
    await patient.getByRole("tab", { name: "Pasadas" }).click();
    await patient
      .getByRole("listitem")
      .filter({ hasText: NAME })
      .getByRole("button", { name: "Valorar" })
      .click();
    await press(patient, "5/5");
    await patient.getByRole("textbox").fill("Me lo explicó todo.");
    await press(patient, "Enviar valoración");
    await expect(patient.getByRole("listitem").filter({ hasText: NAME })).toContainText("Valorada");

    await page.getByRole("button", { name: "Más", exact: true }).click();
    await page.getByRole("button", { name: "Reseñas de pacientes" }).click();
    await pressInMain(page, "Responder");
    await page.getByRole("textbox").fill("Gracias, Lucía.");
    await pressInMain(page, "Publicar respuesta");
    await expect(page.getByText("sin responder")).toBeHidden();
  });

  const visitor = await device(null, "/dr/laura-gomez-ruiz");
  await expect(visitor.getByRole("listitem").filter({ hasText: "Me lo explicó todo." })).toContainText(
    "Gracias, Lucía.",
  );
});

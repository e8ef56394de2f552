import type { Page } from "@playwright/test";
import { picture } from "../files";
import { desktop, expect, test } from "../fixture";

const SAVE = "POST /api/doctors/google-profile/external";
const LIST = "GET /api/doctors/google-profile/external";
const LINK = "https://www.google.com/maps/place/Dr.+Mateo+Lasarte/@40.4201,-3.7009,17z";

const name = (page: Page) => page.getByRole("textbox", { name: /^Nombre/ });
const save = (page: Page) =>
  page
    .getByRole("button", { name: /^(Guardar|Actualizar) médico$/ })
    .last()
    .click();
const card = (page: Page, text: string) => page.getByRole("listitem").filter({ hasText: text });

test.use(desktop);
test.beforeEach(({ signIn }) => signIn("verifier", "/verificador/cargar-medicos"));

test("a doctor is loaded from a link, with photos, is saved once, and patients find him", async ({
  page,
  backend,
  secondPerson,
}) => {
  const link = page.getByRole("textbox", { name: "Extraer datos desde Google Maps" });
  await link.fill(LINK);
  await link.press("Enter");
  await expect(name(page)).toHaveValue("Dr. Mateo Lasarte");
  await expect(page.getByText("Lat: 40.42010")).toBeVisible();
  await page.getByLabel("Especialidad", { exact: true }).fill("Cardiología");
  await page.getByLabel("Dirección").fill("Gran Vía 30, Madrid");
  await page.locator("input[type=file]").first().setInputFiles(picture("sala.png"));
  await page.getByRole("textbox", { name: /^Foto #3/ }).fill("fachada.png");

  await save(page);
  await expect(page.getByRole("alert")).toContainText("El enlace debe empezar por https://");
  await page.getByRole("textbox", { name: /^Foto #3/ }).fill("https://fotos.example/fachada.png");
  await save(page);
  await expect(page.getByText("Médico externo actualizado.")).toBeInViewport();
  await expect(page.getByText("Guardada en TELAU")).toHaveCount(2);
  await expect(card(page, "Dr. Mateo Lasarte")).toHaveCount(1);
  expect(backend.asked(SAVE).map(({ query }) => query.profile_id)).toEqual([undefined, expect.any(String)]);

  await page.locator("input[type=file]").first().setInputFiles(picture("otra.png"));
  await page.getByRole("button", { name: "Quitar foto" }).first().dblclick();
  await expect(card(page, "Posición #1")).toContainText("Guardada en TELAU");
  await page.getByRole("button", { name: "Quitar foto" }).first().click();
  await expect(card(page, "Posición #1")).toContainText("Slot disponible");
  await expect(card(page, "Posición #3")).toContainText("Guardada en TELAU");

  const patient = await secondPerson("patient", "/paciente/especialistas/presencial", desktop);
  const locality = patient.getByPlaceholder("Ciudad, pueblo o barrio");
  await locality.fill("Madrid");
  await locality.press("Enter");
  await expect(patient.getByText("Dr. Mateo Lasarte").first()).toBeAttached();
});

test("a doctor whose answer was lost is published once, and the next link begins a record of its own", async ({
  page,
  backend,
}) => {
  const link = page.getByRole("textbox", { name: "Extraer datos desde Google Maps" });
  const phone = page.getByLabel("Teléfono");
  await link.fill(LINK);
  await link.press("Enter");
  await expect(name(page)).toHaveValue("Dr. Mateo Lasarte");
  // The line is gone just after it was stored, and back for the next press.
  backend.answer(SAVE, async (_request, proceed) => {
    backend.refuse(LIST, 504);
    await proceed();
    return new Response(null, { status: 504 });
  });
  await save(page);
  await expect(page.getByRole("alert")).toContainText("No se pudo completar la operación.");
  backend.restore(LIST);
  backend.refuse(SAVE, 504);
  await phone.fill("910 000 111");
  await save(page);
  await expect(page.getByText("Modo edición")).toBeVisible();
  await expect(page.getByRole("alert")).toContainText("No se pudo completar la operación.");
  // Though not as typed, he is stored: the next doctor must not take his place.
  const next = LINK.replace("Dr.+Mateo+Lasarte", "Dra.+Berta+Sanz");
  await link.fill(next);
  await link.press("Enter");
  await page.getByRole("alertdialog").getByRole("button", { name: "Cancelar" }).click();
  backend.restore(SAVE);
  await save(page);
  await expect(card(page, "Dr. Mateo Lasarte")).toHaveCount(1);
  await expect(card(page, "Dr. Mateo Lasarte")).toContainText("910 000 111");

  // The same place fills the same record.
  await link.fill(LINK);
  await link.press("Enter");
  await expect(page.getByText("Datos extraídos del enlace.")).toBeVisible();
  await expect(phone).toHaveValue("910 000 111");
  await link.fill(next);
  await link.press("Enter");
  await expect(name(page)).toHaveValue("Dra. Berta Sanz");
  await expect(phone).toHaveValue("");
  await save(page);
  await expect(card(page, "Dra. Berta Sanz")).toHaveCount(1);
  await expect(card(page, "Dr. Mateo Lasarte")).toContainText("910 000 111");
});

test("what was typed of one doctor is asked about before another takes its place, and before leaving", async ({
  page,
}) => {
  const question = page.getByRole("alertdialog", { name: "Cambios sin guardar" });
  const answer = (label: string) => question.getByRole("button", { name: label, exact: true }).click();
  const edit = () => card(page, "Dr. Tomás Eguren").getByRole("button", { name: "Editar" }).click();
  await name(page).fill("Dra. Berta Sanz");
  for (const leave of [edit, () => page.getByRole("navigation").getByText("Boletines").click()]) {
    await leave();
    await answer("Cancelar");
    await expect(name(page)).toHaveValue("Dra. Berta Sanz");
  }
  await edit();
  await answer("Salir");
  await expect(name(page)).toHaveValue("Dr. Tomás Eguren Sala");

  await page.getByLabel("Teléfono").fill("910 000 111");
  await page.getByRole("button", { name: "Cargar nuevo" }).click();
  await answer("Cancelar");
  await save(page);
  await expect(card(page, "Dr. Tomás Eguren")).toContainText("910 000 111");

  // The link to the other one is not saved with him, who has none.
  await page.getByLabel("Teléfono").fill("910 000 222");
  const link = page.getByRole("textbox", { name: "Extraer datos desde Google Maps" });
  await link.fill(LINK);
  await link.press("Enter");
  await answer("Cancelar");
  await save(page);
  await expect(card(page, "Dr. Tomás Eguren")).toContainText("910 000 222");
  const place = card(page, "Dr. Tomás Eguren").getByRole("link", { name: "Ver en Maps" });
  await expect(place).toBeHidden();
  // One of his own, saved as it was typed, stays his.
  const own = LINK.replace("Dr.+Mateo+Lasarte", "Dr.+Tomás+Eguren");
  await link.fill(own);
  await save(page);
  await expect(place).toHaveAttribute("href", encodeURI(own));
  await page.getByLabel("Teléfono").fill("910 000 333");
  await link.fill(LINK);
  await link.press("Enter");
  await answer("Cancelar");
  await save(page);
  await expect(card(page, "Dr. Tomás Eguren")).toContainText("910 000 333");
  await expect(place).toHaveAttribute("href", encodeURI(own));

  await page.getByRole("button", { name: "Cargar nuevo" }).click();
  await expect(name(page)).toBeEmpty();
  await edit();
  await page.getByLabel("Teléfono").fill("910 000 222");
  await page.getByRole("button", { name: "Cancelar edición" }).click();
  await expect(name(page)).toBeEmpty();
});

test("a record is edited as it is stored by now", async ({ page, backend }) => {
  await expect(card(page, "Dr. Tomás Eguren")).toBeVisible();
  const records = await backend.askAs("verifier", "GET /api/doctors/google-profile/external");
  const stored = records.find(({ business_name }: { business_name: string }) => /Eguren/.test(business_name));
  await backend.askAs("verifier", `${SAVE}?profile_id=${stored.id}`, {
    ...stored,
    phone_number: "910 999 999",
  });
  await card(page, "Dr. Tomás Eguren").getByRole("button", { name: "Editar" }).click();
  await expect(page.getByLabel("Teléfono")).toHaveValue("910 999 999");
});

test("after a photo that failed, the list has the record as it was saved", async ({ page, backend }) => {
  backend.refuse(`${SAVE}/:id/photos/:position`, 500);
  await card(page, "Dr. Tomás Eguren").getByRole("button", { name: "Editar" }).click();
  await page.getByLabel("Dirección").fill("Calle Nueva 7");
  await page.locator("input[type=file]").first().setInputFiles(picture("sala.png"));
  await save(page);
  await expect(page.getByRole("alert")).toContainText("No se pudo completar la operación.");
  await expect(card(page, "Dr. Tomás Eguren")).toContainText("Calle Nueva 7");
});

test("while one is saved no other can be opened; deleting the record in the form empties it", async ({
  page,
  backend,
}) => {
  const saving = backend.hold(SAVE);
  await name(page).fill("Centro Nuevo");
  await save(page);
  const edit = card(page, "Dr. Tomás Eguren").getByRole("button", { name: "Editar" });
  await expect(edit).toBeDisabled();
  saving.release();
  await expect(card(page, "Centro Nuevo")).toContainText("Sin ubicación: no sale en el buscador");
  await edit.click();
  await expect(name(page)).toHaveValue("Dr. Tomás Eguren Sala");
  const reviews = page.getByLabel("Número de reseñas");
  const stored = await reviews.inputValue();
  await reviews.pressSequentially("?");
  await edit.click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Salir" }).click();
  await expect(reviews).toHaveValue(stored);

  await page.getByRole("searchbox").fill(" urolog");
  await expect(page.getByText("1 registrados")).toBeVisible();
  await page.getByRole("button", { name: "Eliminar" }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Eliminar" }).click();
  await expect(page.getByText("«Dr. Tomás Eguren Sala» se ha eliminado.")).toBeVisible();
  await expect(name(page)).toBeEmpty();
  await expect(page.getByText("0 registrados")).toBeVisible();
});

import { picture } from "../../files";
import { expect, test } from "../../fixture";
import { button } from "../../steps";
import { watchGeocoder } from "./steps";

const ADDRESS = "/medico/perfil-publico";

test.describe(() => {
  // A new doctor has no listing and no patients yet.
  test.use({ expectedError: /status of 40[34]/ });

  test("a new doctor creates the listing, which the schedule was waiting for", async ({
    page,
    backend,
    signIn,
  }) => {
    await page.clock.install();
    const searched = watchGeocoder(page);
    await signIn("pending", "/medico/horarios");
    await button(page, "Completar perfil público").click();
    await page.getByLabel("Nombre completo").fill("Javier Campos Rey");
    await page.getByLabel("Modalidad").selectOption("both");
    const refusedWith = async (text: string) => {
      await button(page, "Crear mi perfil").click();
      await expect(page.getByText(text)).toBeInViewport();
    };
    await refusedWith("Elige al menos una especialidad.");
    await page.getByLabel("Buscar especialidad").fill("cardio");
    await page.getByLabel("Cardiología").check();
    await button(page, "Español").click();
    await refusedWith("Un médico presencial necesita dirección");

    const lookup = backend.hold("POST /api/doctors/google-profile/preview");
    await page.getByLabel("Importar desde Google Maps").fill("https://maps.app.goo.gl/abc");
    await page.keyboard.press("Enter");
    await page.getByRole("textbox", { name: "Aseguradoras" }).fill("bris");
    await button(page, "Brisalud").click();
    await button(page, "Prefijo +34").click();
    await page.keyboard.type("portu");
    await button(page, "Portugal +351").click();
    await page.getByRole("textbox", { name: "Teléfono" }).fill("912-345-678");
    lookup.release();
    await expect(page.getByLabel("Nombre de la clínica")).toHaveValue("Clínica Alameda");
    await page.clock.runFor(2000);

    await button(page, "Crear mi perfil").click();
    await expect(page.getByText("Perfil creado correctamente")).toBeVisible();
    await expect(page.getByText("Perfil creado correctamente")).toBeHidden();
    await expect(button(page, "Guardar cambios")).toBeHidden();
    expect(searched).toEqual([]);
    expect(await backend.askAs("pending", "GET /api/doctors/me")).toMatchObject({
      specialties: [{ name: "Cardiology" }],
      insurance_companies: [{ name: "Brisalud" }],
      phone: "+351 912 345 678",
      lat: 40.4118,
    });
  });
});

test("an edit takes a telephone back, follows a new address, and tells what the backend refuses", async ({
  page,
  backend,
  signIn,
}) => {
  const searched = watchGeocoder(page);
  await signIn("doctor", ADDRESS);
  await page.getByRole("textbox", { name: "Teléfono" }).fill("");
  await page.getByLabel("Dirección *").fill("Puerta del Sol 1");
  await expect(page.getByText(/Ubicación aproximada/)).toBeVisible();
  expect(searched).toEqual(["Puerta del Sol 1"]);
  await page.locator("form input[type=file]").setInputFiles(picture("yo.png"));
  await expect(page.getByLabel("Foto de perfil")).toHaveValue(/\/api\/files\//);

  backend.refuse("PATCH /api/doctors/me", 422, [{ msg: "Uno" }, { msg: "Dos" }]);
  await button(page, "Guardar cambios").click();
  await expect(page.getByText("Uno; Dos")).toBeInViewport();
  backend.restore("PATCH /api/doctors/me");
  const reading = backend.hold("GET /api/doctors/me");
  await button(page, "Guardar cambios").click();
  await expect(page.getByText("Perfil actualizado")).toBeVisible();
  await expect(page.getByText("Perfil actualizado")).toBeHidden();

  // The next form begins with what was saved, however long that takes to be read again.
  await button(page, "Ver perfil del médico").click();
  await button(page, /^Perfil público/).click();
  await expect(page.getByRole("heading", { name: "Mi perfil profesional" })).toBeHidden();
  reading.release();
  await expect(page.getByLabel("Dirección *")).toHaveValue("Puerta del Sol 1");
  expect(await backend.askAs("doctor", "GET /api/doctors/me")).toMatchObject({
    phone: "",
    lat: 40.4168,
    avatar_url: expect.any(String),
  });
});

test("the form begins with what another device has saved meanwhile", async ({ page, backend, signIn }) => {
  await signIn("doctor", "/medico");
  await button(page, "Ver perfil del médico").click();
  const [phone, address] = ["+34 600 700 800", "Calle Nueva 7"];
  await backend.askAs("doctor", "PATCH /api/doctors/me", { phone, address });
  await button(page, /^Perfil público/).click();
  await page.getByLabel("Formación").fill("Universidad de Granada");
  const saved = backend.nextAsked("PATCH /api/doctors/me");
  await button(page, "Guardar cambios").click();
  expect((await saved).body).toMatchObject({ phone, address, education: "Universidad de Granada" });
});

test("specialties that could not be loaded are told, and another try keeps what was typed", async ({
  page,
  backend,
  signIn,
}) => {
  backend.refuse("GET /api/specialties", 503);
  await signIn("doctor", ADDRESS);
  await page.getByLabel("Nombre de la clínica").fill("Clínica del Sur");
  await expect(page.getByText("Error de conexión con el servidor.")).toBeVisible();
  backend.answer("GET /api/specialties", [
    { id: 1, name: null },
    { id: 2, name: "Cardiología" },
  ]);
  await button(page, "Reintentar").click();
  await expect(page.getByLabel("Cardiología")).toBeVisible();
  await expect(page.getByText("Error de conexión con el servidor.")).toBeHidden();
  await expect(page.getByLabel("Nombre de la clínica")).toHaveValue("Clínica del Sur");
});

test("a new address is not saved with the former one's point, which comes back with its address", async ({
  page,
  backend,
  signIn,
}) => {
  await page.route(/nominatim/, (route) => route.fulfill({ json: [] }));
  const { address, lat } = await backend.askAs("doctor", "GET /api/doctors/me");
  await signIn("doctor", ADDRESS);
  await page.getByLabel("Dirección *").fill("Calle que no existe 1");
  await button(page, "Guardar cambios").click();
  await expect(page.getByText("Un médico presencial necesita dirección")).toBeVisible();

  await page.getByLabel("Dirección *").fill(address);
  const saved = backend.nextAsked("PATCH /api/doctors/me");
  await button(page, "Guardar cambios").click();
  expect((await saved).body).toMatchObject({ address, lat });
});

import jsQR from "jsqr";
import { PNG } from "pngjs";
import { expect } from "../../fixture";
import { button, downloaded } from "../../steps";
import { press } from "../steps";
import { test } from "./steps";

test.use({ expectedError: /status of 422.+\/link$/ });

const LINK = "GET /api/doctors/me/link";
const RECEIVED = "GET /api/reviews/mine/received";

test("the changed link and its QR code lead to the page that shows the doctor's answer", async ({
  page,
  open,
  backend,
  secondPerson,
}) => {
  await open("Más", "Tu enlace de reserva");
  await press(page, "Cambiar enlace");
  const field = page.getByRole("textbox", { name: "Tu enlace de reserva" });
  await field.fill("mi consulta");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("alert")).toContainText("Usa solo letras sin tildes");
  backend.refuse("PUT /api/doctors/me/link", 409);
  await field.fill("  Mi-Consulta ");
  await press(page, "Guardar enlace");
  await expect(page.getByRole("alert")).toHaveText("Ese enlace ya lo usa otro médico");
  await expect(page.getByRole("link", { name: "Descargar QR" })).toHaveAttribute("download", /elena/);
  backend.restore("PUT /api/doctors/me/link");
  await press(page, "Guardar enlace");

  const url = `${backend.address}/dr/mi-consulta`;
  await expect(page.getByRole("link", { name: "Abrir mi ficha" })).toHaveAttribute("href", url);
  const shared = new URL((await page.getByRole("link", { name: "WhatsApp" }).getAttribute("href"))!);
  expect(shared.searchParams.get("text")).toBe(`Reserva tu cita conmigo en TELAU: ${url}`);
  const code = await downloaded(page, () => page.getByRole("link", { name: "Descargar QR" }).click());
  const { data, width, height } = PNG.sync.read(code.bytes);
  expect([code.name, jsQR(new Uint8ClampedArray(data), width, height)?.data]).toEqual([
    "telau-mi-consulta-qr.png",
    url,
  ]);

  await page.goBack();
  await page.getByRole("button", { name: "Reseñas de pacientes" }).click();
  await press(page, "Borrar respuesta");
  await press(page.getByRole("alertdialog"), "Borrar respuesta");
  await expect(page.getByText("4 sin responder")).toBeVisible();
  await press(page.getByRole("article").first(), "Responder");
  await page.getByRole("textbox").fill("  ");
  await expect(button(page, "Publicar respuesta")).toBeDisabled();
  await page.getByRole("textbox").fill(" Un placer atenderte. ");
  await press(page, "Publicar respuesta");
  await expect(page.getByText("3 sin responder")).toBeVisible();
  expect(backend.asked(RECEIVED)).toHaveLength(1);

  const visitor = await secondPerson(null, url);
  await expect(visitor.getByText("Un placer atenderte.")).toBeVisible();
});

test("a doctor without a public profile is led to it; a failure is no such thing", async ({
  page,
  open,
  backend,
}) => {
  backend.refuse(LINK, 500);
  await open("Más", "Tu enlace de reserva");
  await expect(page.getByRole("alert")).toHaveText("No se pudo cargar tu enlace");
  backend.answer(LINK, async (_asked, proceed) =>
    Response.json({ ...(await (await proceed()).json()), url: null }),
  );
  await page.reload();
  await press(page, "Cambiar enlace");
  await expect(page.getByRole("textbox")).toHaveValue(/elena/);
  backend.refuse(LINK, 404);
  await page.reload();
  await expect(button(page, "Completar perfil público")).toBeVisible();
  await expect(page.getByRole("alert")).toHaveCount(0);
});

test("an answer that fails stays as typed, and one that succeeds merges into its review", async ({
  page,
  open,
  backend,
}) => {
  backend.answer(RECEIVED, {
    total_reviews: 7,
    average_rating: 4.25,
    reviews: [
      { id: 1, patient_name: "Inés V.", rating: 5, comment: null, created_at: null, doctor_reply: null },
      { id: "b", patient_name: "Tomás R.", rating: 4, comment: "Bien", doctor_reply: "Gracias" },
    ],
  });
  backend.refuse("PUT /api/reviews/:id/reply", 500);
  backend.refuse("DELETE /api/reviews/:id/reply", 409);
  await open("Más", "Reseñas de pacientes");
  await expect(page.getByRole("main")).toContainText("4.37 reseñas1 sin responder");
  await press(page, "Editar respuesta");
  await expect(page.getByRole("textbox")).toHaveValue("Gracias");
  await press(page, "Responder");
  await expect(page.getByRole("textbox")).toHaveValue("");
  await page.getByRole("textbox").fill("Hasta pronto");
  await press(page, "Publicar respuesta");
  await expect(page.getByText("No se pudo guardar la respuesta")).toBeVisible();

  backend.answer("PUT /api/reviews/:id/reply", { id: 1, doctor_reply: "Hasta pronto" });
  await press(page, "Publicar respuesta");
  await press(page.getByRole("article").last(), "Borrar respuesta");
  await press(page.getByRole("alertdialog"), "Borrar respuesta");
  await expect(page.getByRole("alertdialog")).toBeHidden();
  await expect(page.getByRole("article")).toHaveText([
    "Inés V.Sin comentario, solo la puntuación.Tu respuestaHasta pronto",
    "Tomás R.BienTu respuestaGracias",
  ]);
});

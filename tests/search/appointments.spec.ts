import { expect, test } from "../fixture";
import { button, comeBackToPage } from "../steps";

const CITAS = "/paciente/citas";
const LIST = "GET /api/appointments/me";
const CANCEL = "PATCH /api/appointments/:id/cancel";

test("a cancellation needs the policy accepted, tells of a refusal, and starts empty each time", async ({
  page,
  signIn,
  backend,
}) => {
  backend.refuse(CANCEL, 409, "Falta menos de un día.");
  await signIn("patient", CITAS);
  const doctors = page.getByRole("main").getByRole("heading", { level: 2 });
  const [reason, policy] = [page.getByLabel("Motivo (opcional)"), page.getByRole("checkbox")];

  await button(page, "Cancelar").first().click();
  await reason.fill(" De viaje ");
  await policy.check();
  await button(page, "Cancelar cita").click();
  await expect(page.getByText("Falta menos de un día.")).toBeVisible();
  await expect(doctors).toHaveCount(2);

  backend.restore(CANCEL);
  await button(page, "Cancelar").first().click();
  await expect(reason).toHaveValue("");
  await expect(button(page, "Cancelar cita")).toBeDisabled();
  await policy.check();
  await button(page, "Cancelar cita").click();
  await expect(doctors).toHaveText(["Nadia Benali Romero"]);
  expect(backend.bodies(CANCEL)).toEqual([
    { cancellation_reason: "De viaje" },
    { cancellation_reason: null },
  ]);
  await page.getByRole("tab", { name: "Canceladas" }).click();
  await expect(doctors).toHaveText(["Rosa Iglesias Pardo", "Elena Martín Soler"]);
});

test("a visit whose cancellation was not answered no longer shows as confirmed", async ({
  page,
  signIn,
  backend,
}) => {
  backend.loseAnswer(CANCEL);
  await signIn("patient", CITAS);
  const doctors = page.getByRole("main").getByRole("heading", { level: 2 });
  await expect(doctors).toHaveCount(2);
  await button(page, "Cancelar").first().click();
  await page.getByRole("checkbox").check();
  await button(page, "Cancelar cita").click();
  await expect(doctors).toHaveCount(1);
});

test("a visit cancelled meanwhile shows as such soon after the return, also when the first reading fails", async ({
  page,
  signIn,
  backend,
}) => {
  await page.clock.install();
  await signIn("patient", CITAS);
  const doctors = page.getByRole("main").getByRole("heading", { level: 2 });
  await expect(doctors).toHaveCount(2);
  await page.waitForLoadState("networkidle");
  const [first] = await backend.askAs("patient", `${LIST}?when=upcoming`);
  await backend.askAs("patient", `PATCH /api/appointments/${first.id}/cancel`, {});
  backend.refuse(LIST, 503);
  await comeBackToPage(page);
  // The address and the hour of a visit are of use without a connection too.
  await expect(page.getByRole("alert")).toContainText("No se pudieron cargar las citas.");
  await expect(doctors).toHaveCount(2);

  backend.restore(LIST);
  await page.clock.runFor(61_000);
  await expect(doctors).toHaveCount(1);
  await expect(page.getByRole("alert")).toBeHidden();
  const asked = backend.asked(LIST).length;
  await page.clock.runFor(300_000);
  expect(backend.asked(LIST)).toHaveLength(asked);
});

test("a rating needs its stars, survives a refusal, and then stands on the doctor's page", async ({
  page,
  signIn,
  backend,
}) => {
  backend.refuse("POST /api/reviews", 500);
  await signIn("patient", CITAS);
  await page.getByRole("tab", { name: "Pasadas" }).click();
  await button(page, "Valorar").click();
  await button(page, "Enviar valoración").click();
  await expect(page.getByRole("alert")).toHaveText("Elige de 1 a 5 estrellas");
  await button(page, "4/5").click();
  await page.getByRole("textbox").fill("Muy atenta");
  await button(page, "Enviar valoración").click();
  await expect(page.getByRole("alert")).toHaveText("No se pudo enviar la valoración");

  backend.restore("POST /api/reviews");
  await button(page, "Enviar valoración").click();
  await expect(page.getByText("Valorada")).toBeVisible();
  expect(backend.asked("POST /api/reviews")).toHaveLength(2);
  // The closed page gives its entry in the history back, which would cut the next address short.
  await page.waitForFunction(() => !history.state?.telauPage);
  await page.goto("/dr/elena-martin-soler");
  const review = page.getByRole("listitem").filter({ hasText: "Muy atenta" });
  await expect(review).toContainText("Lucía F.");
  await expect(review.getByRole("img", { name: "4/5" })).toBeVisible();
});

test("a failed list doesn't read as empty, and each appointment offers what can still be done", async ({
  page,
  signIn,
  backend,
}) => {
  backend.refuse(LIST, 500);
  backend.answer("GET /api/reviews/mine/appointments", ["1"]);
  backend.answer("GET /api/reviews/mine/unavailable", [2]);
  await signIn("patient", CITAS);
  await expect(page.getByRole("alert")).toContainText("No se pudieron cargar las citas.");
  await expect(page.getByText("No tienes citas")).toBeHidden();

  const past = { scheduled_at: "2020-01-06T09:00:00", doctor: null };
  backend.answer(LIST, [
    { ...past, id: 1, status: "completed" },
    { ...past, id: "2", status: "completed" },
    { ...past, id: 3, status: "confirmed" },
    { id: 4, status: "moved", scheduled_at: null },
  ]);
  await button(page, "Reintentar").click();
  await expect(page.getByRole("main").getByRole("listitem")).toHaveText([
    /^—Lun, 6 ene, 10:00.*CompletadaValorada$/,
    /Completada$/,
    /Confirmada$/,
    /^——.*moved$/,
  ]);
});

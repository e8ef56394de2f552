import { desktop, expect, test } from "../../fixture";
import { button, pressTwice } from "../../steps";
import { press } from "../steps";

const CREATE = "POST /api/medical/notifications";
const RESULTS = "GET /api/medical/notifications/results";

test.use({ ...desktop, allFeatures: true });

test("an alert is made from the search, switched off, and its result is read", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("doctor", "/search");
  await page.getByRole("button", { name: "Crear alerta médica" }).click();
  await press(page, "Crear nueva alerta");
  await page.getByLabel("Nombre de la alerta").fill("Ayuno");
  await page.getByLabel("Tema o condición médica").fill(" ayuno intermitente");
  for (const type of ["Tratamientos", "Diagnóstico", "Estudios clínicos"])
    await page.getByRole("checkbox", { name: type }).click();
  await page.getByLabel("Frecuencia").selectOption({ label: "Resumen semanal" });
  backend.refuse(CREATE, 500);
  await press(page, "Crear alerta");
  await expect(page.getByRole("alert")).toHaveText("No se pudo guardar la alerta.");

  backend.restore(CREATE);
  await press(page, "Crear alerta");
  await expect(page.getByRole("region", { name: "Resumen de tu alerta" })).toContainText("Resumen semanal");
  expect(backend.asked(CREATE)[1]?.body).toEqual({
    name: "Ayuno",
    topic: " ayuno intermitente",
    info_type: "Tratamientos,Diagnóstico,Estudios clínicos",
    frequency: "Semanal",
    source: "all",
    is_active: true,
  });

  await press(page, "Ver mis alertas");
  await page.getByRole("tab", { name: "Activadas (3)" }).click();
  await pressTwice(page, page.getByRole("switch", { name: "Ayuno" }));
  await page.getByRole("tab", { name: "Inactivas (2)" }).click();
  await expect(page.getByText("Mostrando 2 de 4 alertas")).toBeVisible();
  await expect
    .poll(() => backend.asked("PATCH /api/medical/notifications/:id"))
    .toMatchObject([{ body: { is_active: false } }]);
  backend.refuse("PATCH /api/medical/notifications/:id", 500);
  await page.getByRole("switch", { name: "Nutrición y memoria" }).click();
  await expect(page.getByText("No se pudo guardar la alerta.")).toBeVisible();
  await expect(page.getByRole("switch", { name: "Nutrición y memoria" })).not.toBeChecked();

  await page.getByRole("tab", { name: "Últimos avances" }).click();
  const result = page.getByRole("article").filter({ hasText: "ayuno intermitente" });
  const marked = page.waitForResponse(/\/read$/);
  await press(result, "Marcar leído");
  await marked;
  await page.goto("/notifications");
  await page.getByRole("tab", { name: "Últimos avances" }).click();
  await expect(result).toContainText("Fuentes verificadas (5)");
  await expect(button(result, "Marcar leído")).toHaveCount(0);
});

test("unreadable references spoil nothing else, and only web addresses are links", async ({
  page,
  signIn,
  backend,
}) => {
  const references = JSON.stringify([
    { title: "Bueno", url: "https://a.example/", authors: "", source: "Revista" },
    { title: "Malo", url: "javascript:alert(1)" },
  ]);
  backend.answer(RESULTS, [
    { id: 1, topic: "Roto", summary: "Se lee igual.", references: "[{", created_at: null },
    { id: "b", topic: "Entero", references },
  ]);
  backend.refuse("PATCH /api/medical/notifications/results/:id/read", 500);
  await signIn("doctor", "/notifications");
  await expect(page.getByRole("article")).toHaveText([
    "RotoMarcar leídoSe lee igual.",
    /Fuentes verificadas \(2\).+Malo/,
  ]);
  await expect(page.getByRole("main").getByRole("link")).toHaveText(["1BuenoRevista"]);
  await press(page, "Marcar leído");
  await expect(page.getByText("No se pudo completar.")).toBeVisible();
  await expect(button(page, "Marcar leído")).toHaveCount(2);
});

test("an empty inbox leads on, and a list that failed to load says so", async ({ page, signIn, backend }) => {
  backend.answer(RESULTS, []);
  await signIn("doctor", "/notifications");
  await expect(page.getByText("Tienes 3 alerta(s) guardada(s).")).toBeVisible();

  backend.refuse("GET /api/medical/notifications", 500);
  await page.reload();
  await press(page, "Ver mis alertas");
  await expect(page.getByRole("alert")).toContainText("No se pudieron cargar las alertas.");

  backend.answer("GET /api/medical/notifications", []);
  await press(page, "Reintentar");
  await expect(page.getByText("No se encontraron alertas")).toBeVisible();
  await page.getByRole("tab", { name: "Últimos avances" }).click();
  await press(page, "Crear nueva alerta");
  await expect(page.getByLabel("Nombre de la alerta")).toBeVisible();
});

test("a new alert counts as made when only its answer was lost", async ({ page, signIn, backend }) => {
  await signIn("doctor", "/notifications");
  await page.getByRole("tab", { name: "Configuración" }).click();
  await press(page, "Crear nueva alerta");
  await page.getByLabel("Nombre de la alerta").fill("Ayuno");
  await page.getByLabel("Tema o condición médica").fill("ayuno intermitente");
  backend.loseAnswer(CREATE);
  await press(page, "Crear alerta");
  await press(page, "Ver mis alertas");
  await expect(page.getByRole("switch", { name: "Ayuno" })).toHaveCount(1);
});

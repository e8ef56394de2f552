import type { Page } from "@playwright/test";
import { desktop, expect, phone, test } from "../../fixture";
import { afterLateAnswers } from "../../steps";
import { press } from "../steps";

const RISK = "Calcular riesgo y brecha LDL";
const FALLS = "Evaluar riesgo global de caídas";

async function openFor(page: Page, patient: string) {
  await page.getByRole("listitem").getByRole("button", { name: patient }).click();
  await page.getByRole("main").getByRole("button", { name: "Calculadoras clínicas" }).click();
  await expect(page.getByText("Valores prellenados desde:")).toBeVisible();
}

test.use(desktop);

test.beforeEach(async ({ page, signIn }) => {
  await signIn("doctor", "/medico");
  await page.getByRole("navigation").getByRole("button", { name: "Mis pacientes" }).click();
});

test("the record fills the forms; a result outlasts closing, but neither other values nor another patient", async ({
  page,
  backend,
}) => {
  await openFor(page, "Teresa Gómez Blanco");
  await expect(page.getByLabel("Sexo biológico")).toHaveValue("female");
  await page.getByRole("tab", { name: "Función renal" }).click();
  await expect(page.getByLabel("Creatinina")).toHaveValue("1.52");
  await page.getByLabel("Edad").fill("80");
  await page.getByLabel("Creatinina").fill("1.52'");
  await press(page, "Calcular filtrado glomerular");
  await expect(page.getByLabel("Creatinina")).toBeFocused();
  await page.getByLabel("Creatinina").fill("");
  await page.getByLabel("Creatinina").pressSequentially("1,52");
  await press(page, "Calcular filtrado glomerular");
  await expect(page.getByText("Estadio G3b", { exact: true })).toBeVisible();
  expect(backend.asked("POST /api/calculators/ckd_epi")).toMatchObject([
    { query: { lang: "es-ES" }, body: { creatinine: 1.52, age: 80, gender: "female" } },
  ]);

  async function reopen() {
    const filled = page.waitForResponse(/auto_fill/);
    await press(page, "Cerrar");
    await openFor(page, "Teresa Gómez Blanco");
    await filled;
  }
  // What the record says has taken the place of the age that it was calculated from.
  await reopen();
  await expect(page.getByLabel("Edad")).not.toHaveValue("80");
  await expect(page.getByText("Estadio")).toHaveCount(0);
  await press(page, "Calcular filtrado glomerular");
  await expect(page.getByText("Estadio G3b", { exact: true })).toBeVisible();
  await reopen();
  await afterLateAnswers(page);
  await expect(page.getByText("Estadio G3b", { exact: true })).toBeVisible();

  // What was never measured is nobody's figure: nothing is calculated before somebody has typed it.
  await press(page, "Cerrar");
  const late = backend.hold("GET /api/calculators/auto_fill");
  await page.getByRole("listitem").getByRole("button", { name: "Antonio Ruiz" }).click();
  await page.getByRole("main").getByRole("button", { name: "Calculadoras clínicas" }).click();
  await page.getByRole("tab", { name: "Función renal" }).click();
  await page.getByLabel("Edad").fill("81");
  late.release();
  await expect(page.getByLabel("Sexo biológico")).toHaveValue("male");
  await expect(page.getByLabel("Edad")).toHaveValue("81");
  await expect(page.getByLabel("Creatinina")).toHaveValue("");
  await press(page, "Calcular filtrado glomerular");
  await expect(page.getByLabel("Creatinina")).toBeFocused();
  await expect(page.getByText("Estadio")).toHaveCount(0);
  expect(backend.asked("POST /api/calculators/ckd_epi")).toHaveLength(2);
});

test("a risk comes with its own LDL gap or alone, and a failure is told", async ({ page, backend }) => {
  await openFor(page, "Javier Moreno Prats");
  await page.getByLabel("Enfermedad cardiovascular previa").check();
  await press(page, RISK);
  await expect(page.getByText("Brecha a reducir: +87 mg/dL")).toBeVisible();
  await expect(page.getByText("Riesgo CV TELAU (Europeo ESC)")).toBeVisible();

  backend.refuse("POST /api/calculators/ldl_gap", 503);
  await page.getByLabel("c-LDL Actual").fill("99");
  await press(page, RISK);
  await expect(page.getByText("No se pudo completar.")).toBeVisible();
  await expect(page.getByText("Brecha a reducir")).toHaveCount(0);
  expect(backend.asked("POST /api/calculators/ldl_gap")[1]?.body).toEqual({
    current_ldl: 99,
    risk_category: expect.any(String),
    has_prior_ascvd: true,
  });

  await page.getByLabel("c-LDL Actual").fill("");
  const asked = page.waitForResponse(/score2/);
  await press(page, RISK);
  await asked;
  await expect(page.getByText("Riesgo CV TELAU (Europeo ESC)")).toBeVisible();

  backend.refuse("POST /api/calculators/score2", 422, "Edad fuera de rango.");
  await press(page, RISK);
  await expect(page.getByText("Edad fuera de rango.")).toBeVisible();
  expect(backend.asked("POST /api/calculators/ldl_gap")).toHaveLength(2);
});

test("the walk is timed by the clock, and the last stop is what counts", async ({ page, backend }) => {
  await openFor(page, "Teresa Gómez Blanco");
  await page.getByRole("tab", { name: "Fragilidad" }).click();
  const zero = Date.now();
  const at = (seconds: number) => page.clock.setFixedTime(zero + seconds * 1000);
  async function assessed() {
    const asked = backend.nextAsked("POST /api/calculators/fragility_tug");
    await press(page, FALLS);
    return (await asked).body;
  }

  await at(0);
  await press(page, "Iniciar Cronómetro");
  await at(12.34);
  await press(page, "Detener (Llegada)");
  await at(15);
  await press(page, "Iniciar Cronómetro");
  await at(24);
  await expect(page.getByRole("timer")).toHaveText("21.3 segundos");
  for (const item of ["Deambulación", "escaleras", "Traslado", "Vestido"])
    await page.getByLabel(item).selectOption("0");
  expect(await assessed()).toEqual({ tug_seconds: 12.3, barthel_score: 50, history_of_falls: false });
  await expect(page.getByText("Riesgo global de caídas: Alto")).toBeVisible();

  await press(page, "Cerrar");
  await openFor(page, "Teresa Gómez Blanco");
  expect(await assessed()).toMatchObject({ tug_seconds: 21.3 });
  await press(page, "Reiniciar");
  await page.getByLabel("Ha sufrido alguna caída").check();
  expect(await assessed()).toMatchObject({ tug_seconds: null, history_of_falls: true });
});

test("the calculators of a phone's home can be tried out with an example", async ({ page }) => {
  await page.getByRole("navigation").getByRole("button", { name: "Inicio" }).click();
  await page.setViewportSize(phone.viewport);
  await press(page, "Calculadoras & Cardio");
  await page.getByRole("tab", { name: "Función renal" }).click();
  await press(page, "Calcular filtrado glomerular");
  await expect(page.getByText(/Estadio G/)).toBeVisible();
});

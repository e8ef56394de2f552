import { expect, test } from "../../fixture";

const MENU = "/paciente/nutricion";
const GENERATE = "POST /api/patient/nutrition/generate";

test("the menu is written once for the tab, and a failed refresh keeps it", async ({
  page,
  backend,
  signIn,
}) => {
  const writing = backend.hold(GENERATE);
  await signIn("patient", MENU);
  await expect(page.getByRole("progressbar")).toBeVisible();
  writing.release();
  await expect(page.getByRole("heading", { name: "Domingo" })).toBeVisible();

  await page.reload();
  await page.getByRole("button", { name: "Compras" }).click();
  expect(backend.asked(GENERATE)).toHaveLength(1);
  backend.refuse(GENERATE, 503);
  await page.getByRole("button", { name: "Actualizar" }).click();
  await expect(page.getByText("No se pudo generar el menú")).toBeVisible();
  await expect(page.getByText("Lentejas", { exact: true })).toBeVisible();
});

test("a menu made for other allergies is not shown again", async ({ page, backend, signIn }) => {
  const PROFILE = "GET /api/patient/profile";
  let written = 0;
  backend.answer(GENERATE, () => Response.json({ patient_context: `Menú ${++written}` }));
  await signIn("patient", MENU);
  await expect(page.getByText("Menú 1")).toBeVisible();

  await backend.askAs("patient", "POST /api/patient/profile", { allergies: "Penicilina, frutos secos" });
  backend.refuse(PROFILE, 503);
  await page.reload();
  await expect(page.getByRole("alert")).toBeVisible();
  await expect(page.getByText("Menú 1")).toBeHidden();
  backend.restore(PROFILE);
  await page.getByRole("button", { name: "Reintentar" }).click();
  await expect(page.getByText("Menú 2")).toBeVisible();
  await page.reload();
  await expect(page.getByText("Menú 2")).toBeVisible();
  expect(backend.asked(GENERATE)).toHaveLength(2);
});

test("nobody gets the menu of another person in the same tab", async ({ page, backend, signIn }) => {
  let written = 0;
  backend.answer(GENERATE, () =>
    Response.json({ patient_context: `Menú ${++written}`, weekly_plan: [{ day: "Lunes", meals: null }] }),
  );
  await signIn("patient", MENU);
  await expect(page.getByText("Menú 1")).toBeVisible();
  await signIn("antonio@demo.test", MENU);
  await expect(page.getByText("Menú 2")).toBeVisible();

  await page.evaluate(() => sessionStorage.removeItem("telau_active_profile"));
  await signIn("family");
  await page.getByRole("button", { name: "Carmen" }).click();
  await page.goto(MENU);
  await expect(page.getByText("Menú 3")).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem("telau_diet_pac-carmen"))).toContain("Menú 3");
});

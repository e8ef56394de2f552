/*
 * Checks the preventive care calendar as patients see it and as doctors do, along with the
 * doctor's colonoscopy evaluation. The backend's answers are replaced, refused or held back before
 * the click that triggers the request, and the recorded requests show what was asked and for whom.
 * Several tests switch between two patients in the same sheet, where a late, failed or earlier
 * answer could otherwise appear under the wrong person.
 */
import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../../fixture";
import { afterLateAnswers } from "../../steps";

const CALENDAR = "GET /api/surveillance/calendar";
const EVALUATION = "POST /api/surveillance/digestive/evaluate";

/**
 * Screenings and vaccines share this shape. The status and its badge vary separately, because the
 * label shown is not settled by the status alone.
 */
const item = (id: number, title: string, status: string, status_badge: string) => ({
  id,
  title,
  description: "",
  status,
  status_badge,
  recommended_frequency: "Cada año",
  target_age_group: "desde 50 años",
});

const openOnPhone = (page: Page) => page.getByRole("button", { name: /Medicina preventiva/ }).click();

test("patients see what their age calls for, and no tool for doctors", async ({ page, backend, signIn }) => {
  // Each entry stands for one label. Mamografía and Gripe are both "pendiente", yet the amber
  // vaccine must read as a campaign and the green screening as pending.
  backend.answer(CALENDAR, {
    patient_gender: "Femenino",
    patient_age: 61,
    screenings: [item(1, "Mamografía", "pendiente", "green"), item(2, "Dentista", "otro", "blue")],
    vaccines: [item(3, "Gripe", "pendiente", "amber"), item(4, "Tétanos", "al_dia", "green")],
    general_recommendations: ["Camina cada día"],
  });
  await signIn("patient", "/paciente");
  await openOnPhone(page);
  await expect(page.getByText("Perfil evaluado: Femenino, 61 años")).toBeVisible();
  const statusOf = (title: string) => page.getByRole("article").filter({ hasText: title });
  await expect(statusOf("Mamografía")).toContainText("Pendiente");
  await expect(statusOf("Dentista")).toContainText("Recomendado");
  await expect(statusOf("Gripe")).toContainText("Campaña recomendada");
  await expect(statusOf("Tétanos")).toContainText("Al día");
  // A single tab means that the colonoscopy evaluation is not offered to patients.
  await expect(page.getByRole("tab")).toHaveCount(1);
  // The whole list is compared, so it also proves that the calendar was asked for once and that no
  // patient id was sent.
  expect(backend.asked(CALENDAR).map(({ query }) => query)).toEqual([{ lang: "es-ES" }]);
});

test("a calendar that can't be read does not look like an empty one", async ({ page, backend, signIn }) => {
  backend.refuse(CALENDAR, 500);
  await signIn("patient", "/paciente");
  await openOnPhone(page);
  await expect(page.getByText("No se pudieron cargar los datos")).toBeVisible();
  // This replaces the refusal, so the retry succeeds with a calendar that really is empty: the
  // profile line appears, and the vaccines heading stays away.
  backend.answer(CALENDAR, { patient_gender: "Femenino", patient_age: 61, screenings: [], vaccines: [] });
  await page.getByRole("button", { name: "Reintentar" }).click();
  await expect(page.getByText("Perfil evaluado")).toBeVisible();
  await expect(page.getByText("Inmunización y vacunación sénior")).toBeHidden();
});

test.describe("the doctor's sheet", () => {
  test.use(desktop);

  // The name becomes a pattern, so a first name is enough to find a button with a longer label.
  const choose = (page: Page, name: string) => page.getByRole("button", { name: new RegExp(name) }).click();
  const open = (page: Page) => page.getByRole("button", { name: "TELAU Prevención", exact: true }).click();

  test("shows the selected patient only, whichever answer comes first", async ({ page, backend, signIn }) => {
    // The first patient's calendar stays unanswered until slow.release() is called, after the
    // second one is already on the screen.
    const slow = backend.hold(CALENDAR);
    await signIn("doctor", "/medico");
    await page.getByRole("button", { name: "Pacientes" }).first().click();
    await choose(page, "Antonio");
    await open(page);
    // The first request must have gone out before the sheet is closed; otherwise there would be no
    // late answer to test.
    await expect.poll(() => backend.asked(CALENDAR).length).toBe(1);
    await page.keyboard.press("Escape");
    await choose(page, "Carmen");
    // Only new requests are answered again. The first one remains held, so the answers arrive in
    // the reverse order of the questions.
    backend.restore(CALENDAR);
    await open(page);
    await expect(page.getByText("Perfil evaluado: Femenino")).toBeVisible();
    slow.release();
    // Gives the late answer time to do harm; checking at once could pass before it arrived.
    await afterLateAnswers(page);
    await expect(page.getByText("Perfil evaluado: Femenino")).toBeVisible();
    expect(backend.asked(CALENDAR).map(({ query }) => query.patient_id)).toEqual([
      "pac-antonio",
      "pac-carmen",
    ]);

    await page.keyboard.press("Escape");
    await choose(page, "Antonio");
    // Carmen's calendar was the last one shown. If Antonio's fails, the error must stand alone,
    // without her profile above it.
    backend.refuse(CALENDAR, 500);
    await open(page);
    await expect(page.getByText("No se pudieron cargar los datos")).toBeVisible();
    await expect(page.getByText("Perfil evaluado")).toBeHidden();
  });

  test("names the interval for the findings on the screen, never for others", async ({
    page,
    backend,
    signIn,
  }) => {
    await signIn("doctor", "/medico");
    await page.getByRole("button", { name: "Pacientes" }).first().click();
    await choose(page, "Antonio");
    await open(page);
    await page.getByRole("tab", { name: /colonoscopia/ }).click();
    const evaluate = page.getByRole("button", { name: /Evaluar intervalo/ });
    await evaluate.click();
    await expect(page.getByText("10 años", { exact: true })).toBeVisible();
    // These are the form's initial values, sent untouched. The date is the current day in UTC, the
    // first ten characters of the ISO time.
    expect(backend.asked(EVALUATION)[0]!.body).toEqual({
      num_adenomas: 1,
      max_size_mm: 8,
      exam_date: new Date().toISOString().slice(0, 10),
      has_high_grade_dysplasia: false,
      has_serrated_ge_10mm: false,
      piecemeal_resection_ge_20mm: false,
      histology_type: "tubular",
    });

    const size = page.getByLabel("Tamaño del pólipo mayor");
    // One polyp is still entered, so an empty size is not accepted: the focus moves to the field
    // and nothing is sent.
    await size.fill("");
    await evaluate.click();
    await expect(size).toBeFocused();
    // That would be in centimetres.
    await size.pressSequentially("1,2");
    await evaluate.click();
    // The comma is rejected with an explanation instead of being dropped, which would turn 1,2
    // into 12.
    await expect(size).toHaveAccessibleDescription("Solo cifras, sin puntos ni comas");
    await size.fill("");

    await page.getByLabel("Número total de pólipos").fill("");
    await page.getByLabel(/Displasia de alto grado/).check();
    // Changing a finding must remove the old interval at once, before any new evaluation, because
    // it was worked out for other findings.
    await expect(page.getByText("10 años", { exact: true })).toBeHidden();
    await evaluate.click();
    await expect(page.getByText("3 años", { exact: true })).toBeVisible();
    // An empty count is sent as 0, and the empty size is then no obstacle. This being the second
    // request also proves that the two refused attempts sent none.
    expect(backend.asked(EVALUATION)[1]!.body).toMatchObject({
      num_adenomas: 0,
      has_high_grade_dysplasia: true,
    });

    // The findings are unchanged since the last answer, so its interval stays valid beside the
    // error message.
    backend.refuse(EVALUATION, 500);
    await evaluate.click();
    await expect(page.getByRole("status").getByText("No se pudieron cargar los datos")).toBeVisible();
    await expect(page.getByText("3 años", { exact: true })).toBeVisible();
    // Now the findings differ and the evaluation still fails, so the earlier interval has to
    // disappear even though nothing replaces it.
    await page.getByLabel(/Displasia de alto grado/).uncheck();
    await evaluate.click();
    await expect(page.getByText("3 años", { exact: true })).toBeHidden();
  });

  test("keeps one patient's colonoscopy from answering for the next one's", async ({ page, signIn }) => {
    await signIn("doctor", "/medico");
    await page.getByRole("button", { name: "Pacientes" }).first().click();
    await choose(page, "Antonio");
    await open(page);
    await page.getByRole("tab", { name: /colonoscopia/ }).click();
    await page.getByLabel(/Displasia de alto grado/).check();
    await page.getByRole("button", { name: /Evaluar intervalo/ }).click();
    const interval = page.getByText("3 años", { exact: true });
    await expect(interval).toBeVisible();
    await page.keyboard.press("Escape");
    // Closing and reopening for the same patient keeps the tab, the findings and the result.
    await open(page);
    await expect(interval).toBeVisible();

    await page.keyboard.press("Escape");
    await choose(page, "Carmen");
    await open(page);
    // The tab has to be opened before the checks, since the interval would also be hidden on the
    // calendar's tab.
    await page.getByRole("tab", { name: /colonoscopia/ }).click();
    await expect(page.getByLabel(/Displasia de alto grado/)).not.toBeChecked();
    await expect(interval).toBeHidden();
  });
});

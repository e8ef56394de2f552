/*
 * Checks what a doctor sees of the readings and doses that patients keep, first in the list and
 * then in one patient's follow-up. The tests change the backend's answers between presses, so that
 * the same open screen meets data, nothing, a failure and an end of sharing in turn. Each refusal
 * or answer stands until the next one replaces it, so their order is part of the test.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { comeBackToPage } from "../steps";
import { ANTONIO, button, LUCIA, press } from "./steps";

async function openFollowUp(page: Page) {
  await press(page, "Más");
  await press(page, /^Seguimiento/);
}

test("a doctor follows the readings and doses that a patient keeps", async ({ page, signIn, backend }) => {
  // Stored before the doctor signs in, so the list already holds it when it is first loaded.
  await backend.askAs("patient", "POST /api/health/readings", { kind: "glucose", value1: 97 });
  await signIn("doctor", "/medico");
  await openFollowUp(page);
  await expect(button(page, new RegExp(LUCIA))).toContainText(/97 mg\/dL.*Último control: hoy/);

  await press(page, new RegExp(LUCIA));
  await expect(page.getByText("Glucosa: 97 mg/dL")).toBeVisible();
  // One reading of a kind makes no chart.
  await expect(page.getByRole("figure")).toHaveText([/^Tensión/, /^Peso/]);
  await expect(page.getByText("Algunas tomas")).toBeHidden();

  await press(page, "Seguimiento de pacientes");
  await press(page, new RegExp(ANTONIO));
  await expect(page.getByRole("img", { name: "Tensión" }).locator("polyline")).toHaveCount(2);
  await expect(page.getByRole("row", { name: /Metformina/ }).getByRole("img")).toHaveCount(14);
  // Each image is named after its day and the doses taken, here one of two.
  await expect(
    page.getByRole("img", { name: /^\d{4}-\d\d-\d\d: Algunas tomas \(1 de 2\)$/ }).first(),
  ).toBeAttached();
  // Going back from Lucía to the list and on to Antonio must not load the list again.
  expect(backend.asked("GET /api/doctor/followup")).toHaveLength(1);
});

test("a follow-up that holds nothing, or can't be loaded, says so", async ({ page, signIn, backend }) => {
  // The slash in the id has to be encoded as %2F in the address, or it would split the path in
  // two. The null values stand for no medication and no reading, as the row's text shows.
  backend.answer("GET /api/doctor/followup", [
    { patient_id: "a/b", name: "Ana", adherence: { pct: null }, latest: null },
  ]);
  backend.refuse("GET /api/doctor/followup/a%2Fb", 500);
  await signIn("doctor", "/medico");
  await openFollowUp(page);
  await press(page, /Ana.*Sin medicación.*ninguno en 30 días/);
  await expect(page.getByRole("alert")).toContainText("No se pudo cargar el seguimiento");

  // Lists that are null count as empty ones and must not break the page.
  backend.answer("GET /api/doctor/followup/a%2Fb", { name: "Ana", readings: null, medications: null });
  await press(page, "Reintentar");
  await expect(page.getByText("Este paciente aún no ha apuntado tomas ni controles.")).toBeVisible();
});

test("a lost connection leaves an open follow-up there; once it is no longer shared it goes, and stays away", async ({
  page,
  signIn,
  backend,
}) => {
  const FOLLOW_UP = "GET /api/doctor/followup/:id";
  await signIn("doctor", "/medico/seguimiento");
  await press(page, new RegExp(ANTONIO));
  const patient = page.getByRole("heading", { name: ANTONIO });
  const notLoaded = page.getByText("No se pudo cargar el seguimiento");
  await expect(patient).toBeVisible();
  backend.refuse(FOLLOW_UP, 503);
  await comeBackToPage(page);
  await expect(notLoaded).toBeVisible();
  await expect(patient).toBeVisible();

  // Unlike the 503, which leaves the data on screen, a 404 means that the follow-up is not shared
  // any more, so it has to go.
  backend.refuse(FOLLOW_UP, 404);
  await press(page, "Reintentar");
  await expect(patient).toBeHidden();
  // A passing failure after the 404 must not bring the removed data back.
  backend.refuse(FOLLOW_UP, 503);
  await press(page, "Reintentar");
  await expect(notLoaded).toBeVisible();
  await expect(patient).toBeHidden();
  await press(page, "Seguimiento de pacientes");
  await expect(button(page, new RegExp(LUCIA))).toBeVisible();
});

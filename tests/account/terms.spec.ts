/*
 * Signs in a patient whose account reports needs_terms and checks that the dialog keeps focus off
 * the page beneath until the terms are accepted.
 */
import { expect, test } from "../fixture";

test("changed terms cover even the page that an address opens; their texts open above them", async ({
  page,
  backend,
  signIn,
}) => {
  backend.answer("GET /api/auth/account", { needs_terms: true });
  await signIn("patient", "/paciente/biblioteca");
  const gate = page.getByRole("dialog");
  const question = page.locator("[role=region] :is(input, textarea)");
  await expect(gate).toBeVisible();
  await expect(question).toBeAttached();
  await question.focus();
  // focus() is called on an attached field, so a refusal here comes from the open gate.
  await expect(question).not.toBeFocused();

  await gate
    .getByRole("button", { name: /Términos/i })
    .first()
    .click();
  await page.getByRole("region", { name: "Términos de uso" }).getByRole("button", { name: "Cerrar" }).click();

  const accept = gate.getByRole("button", { name: /^Aceptar/ });
  await accept.click();
  await expect(gate.getByRole("alert")).toBeVisible();
  // The attempt with unticked boxes stops in the browser: an alert appears and no request is sent.
  expect(backend.asked("POST /api/auth/account/terms")).toHaveLength(0);
  for (const box of await gate.getByRole("checkbox").all()) await box.check();
  await accept.click();
  await expect(gate).toBeHidden();
  await question.focus();
  await expect(question).toBeFocused();
});

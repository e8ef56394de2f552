/*
 * Opens /notifications as a patient under both settings: by default the address stays and
 * announces “Muy pronto”; with every feature on it leads to /paciente.
 */
import { expect, test } from "../fixture";

test("a feature that is switched off is announced", async ({ page, signIn }) => {
  await signIn("patient", "/notifications");
  await expect(page.getByRole("heading", { name: "Muy pronto" })).toBeVisible();
  await expect(page).toHaveURL("/notifications");
});

test.describe("with every feature switched on", () => {
  test.use({ allFeatures: true });

  test("the doctors' alerts send a patient home", async ({ page, signIn }) => {
    await signIn("patient", "/notifications");
    await expect(page).toHaveURL("/paciente");
  });
});

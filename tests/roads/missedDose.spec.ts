import { pass } from "../family/relatives";
import { expect, test } from "../fixture";

test("a father's dose is missed; his daughter sees the alert, opens his plan and marks it", async ({
  page,
  backend,
  signIn,
  secondPerson,
}) => {
  // His pill of eight o'clock is still in its box, but not yet an hour late.
  const evening = new Date("2026-03-25T20:30:00+01:00");
  backend.setClock(evening);
  await page.clock.install({ time: evening });
  const firstCheck = page.waitForResponse("**/api/caregiver/medication-alerts");
  await signIn("family", "/paciente");
  await page.getByRole("button", { name: "Marta" }).click();
  const bell = page.getByRole("button", { name: "Notificaciones y avisos de salud" });
  const alerts = page.getByRole("dialog", { name: "Notificaciones y avisos de salud" }).getByRole("listitem");
  await (await firstCheck).finished();
  await expect(bell).toHaveText("");

  await pass(page, backend, 35 * 60_000);
  await expect(bell).toHaveText("1");
  await bell.click();
  await expect(alerts).toHaveText([/^Antonio .*no ha marcado su medicación 10 mgProgramado a las 20:00/]);
  await alerts.click();

  await expect(page).toHaveURL("/paciente/tratamientos");
  await expect(page.getByRole("status").filter({ hasText: "Administrando a Antonio" })).toBeVisible();
  const enalapril = { name: "Enalapril", exact: true };
  await page
    .getByRole("region", enalapril)
    .getByRole("button", { name: "Marcar la toma de las 20:00" })
    .click();
  await expect(bell).toHaveText("");

  // On his own device it is taken too, so that he doesn't take it twice.
  const father = await secondPerson("antonio@demo.test", "/robots.txt");
  await father.clock.install({ time: new Date(await page.evaluate(() => Date.now())) });
  await father.goto("/paciente/tratamientos");
  const taken = { name: "Desmarcar la toma de las 20:00" };
  await expect(father.getByRole("region", enalapril).getByRole("button", taken)).toBeVisible();
});

test("whoever stops looking after a father no longer hears of his doses", async ({
  page,
  backend,
  signIn,
}) => {
  const night = new Date("2026-03-25T21:30:00+01:00");
  backend.setClock(night);
  await page.clock.install({ time: night });
  await signIn("family", "/cuidador");
  await page.getByRole("button", { name: "Marta" }).click();
  const bell = page.getByRole("button", { name: "Notificaciones y avisos de salud" });
  await expect(bell).toHaveText("1");
  await page.getByRole("button", { name: "Quién cuida" }).first().click();
  await page.getByRole("button", { name: "Dejar de cuidar" }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Dejar de cuidar" }).click();
  await expect(page.getByText("Ya no cuidas a Antonio Ruiz Serrano.")).toBeVisible();
  await expect(bell).toHaveText("");
});

import { desktop, expect, test } from "../fixture";

const PATIENT = "Rosa Vidal Marí";

test("a patient shares the follow-up and notes a reading; the doctor's bell shows it and leads to it", async ({
  page,
  backend,
  signIn,
  secondPerson,
}) => {
  // She is treated by the doctor, but shares nothing yet.
  const doctors = [backend.people.byEmail("doctor@demo.test")!.id];
  backend.people.add({ email: "rosa@demo.test", fullName: PATIENT, role: "patient", doctors });

  const doctor = await secondPerson("doctor", "/robots.txt", desktop);
  await doctor.clock.install();
  await doctor.goto("/medico");
  await expect(doctor.getByRole("button", { name: "3 avisos sin leer" })).toBeVisible();

  await signIn("rosa@demo.test", "/paciente/mas");
  await page.getByRole("button", { name: "Compartir mi seguimiento" }).click();
  await page.getByRole("switch", { name: "Elena Martín Soler" }).click();
  await expect(page.getByText("Elena Martín Soler ya puede ver tu seguimiento")).toBeVisible();
  await page.getByRole("button", { name: "Volver" }).click();

  await page.getByRole("button", { name: "Mis controles de salud" }).click();
  await page.getByRole("button", { name: "Tensión" }).click();
  await page.getByLabel("Tensión alta").fill("171");
  await page.getByLabel("Tensión baja").fill("103");
  await page.getByRole("button", { name: "Guardar" }).click();
  await expect(page.getByRole("heading", { name: "Anotado" })).toBeVisible();

  await doctor.clock.fastForward("01:00");
  await doctor.getByRole("button", { name: "4 avisos sin leer" }).click();
  const newest = doctor.getByRole("dialog", { name: "Avisos de pacientes" }).getByRole("listitem").first();
  await expect(newest).toContainText(`${PATIENT}Tensión 171/103 mmHg`);
  await newest.click();
  await expect(doctor.getByRole("heading", { level: 1, name: PATIENT })).toBeVisible();
  await expect(doctor.getByText("Tensión: 171/103 mmHg")).toBeVisible();
  await expect(doctor.getByRole("button", { name: "3 avisos sin leer" })).toBeVisible();
});

import { expect, test } from "../fixture";
import { button } from "../steps";
import { fakeDevice } from "./device";

test("a referral opens the directory on its specialty, with videos, a message and the way to a visit", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "denied");
  backend.answer("GET /api/specialists", [
    {
      id: 1,
      full_name: "Dra. Sol",
      specialty: "Endocrinología",
      presentation_video_url: "Mírame: https://youtu.be/abcdefghijk",
      clinic_video_url: "https://elsewhere.example/embed/page",
    },
    { user_id: "2", full_name: "Dr. Mar", specialty: "Neurología", experience_years: null, educations: null },
  ]);
  await page.route(/elsewhere\.example/, (route) => route.fulfill({ contentType: "video/mp4", body: "" }));
  await signIn("patient", "/paciente/documentos");
  await page
    .getByRole("button", { name: /^Analítica (de|general)/ })
    .first()
    .click();
  await page.getByRole("button", { name: /^Agendar Cita con/ }).click();

  const directory = page.getByRole("region", { name: "Directorio de Especialistas" });
  await expect(directory.getByRole("heading", { level: 2 })).toHaveText(["Dra. Sol"]);
  await expect(directory).toContainText("1 resultado");
  await button(page, "Todos").click();
  await expect(directory).toContainText("2 especialistas encontrados");
  await expect(directory).not.toContainText(/undefined|null/);
  expect(backend.asked("GET /api/specialists")[0]?.headers.authorization).toBeUndefined();

  await button(page, "Ver perfil, vídeos y currículum").first().click();
  const profile = page.getByRole("region", { name: "Dra. Sol" });
  await expect(profile.locator("iframe")).toHaveAttribute(
    "src",
    "https://www.youtube-nocookie.com/embed/abcdefghijk",
  );
  await expect(profile.locator("video")).toHaveAttribute("src", "https://elsewhere.example/embed/page");
  await profile.getByRole("button", { name: "WhatsApp" }).click();
  await expect(profile).toBeHidden();
  expect(decodeURIComponent((await device.opened())[0]!)).toMatch(
    /\?text=Hola Dra\. Sol, Mi nombre es Lucía .*\n\nAcabo de recibir/,
  );

  await button(page, "Ver perfil, vídeos y currículum").first().click();
  await profile.getByRole("button", { name: "Solicitar Cita" }).click();
  await expect(page).toHaveURL("/paciente/especialistas");
  await expect(page.getByRole("heading", { name: "Conecta con médicos especialistas" })).toBeVisible();
  await expect(directory).toBeHidden();
});

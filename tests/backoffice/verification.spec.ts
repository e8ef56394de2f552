import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../fixture";
import { press } from "../steps";

const STATUS = "PATCH /api/doctor-verification/doctors/:id/status";
const picker = (page: Page) => page.getByLabel("Seleccionar médico:");
const notes = (page: Page) => page.getByRole("textbox", { name: "Notas del Dictamen" });

test.describe("on a computer", () => {
  test.use(desktop);

  test("a verifier reads the documents and approves; the doctor then gets past the pending state", async ({
    page,
    backend,
    signIn,
    request,
  }) => {
    const patients = () =>
      request.get("/api/doctor/patients", {
        headers: { Authorization: `Bearer ${backend.tokenFor("pending@demo.test")}` },
      });
    expect((await patients()).status()).toBe(403);

    await signIn("verifier", "/verificador");
    await expect(page.getByRole("heading", { name: "Dr. Javier Campos Rey" })).toBeVisible();
    await expect(page.getByRole("complementary")).toContainText(/verifier@demo\.test|Sofía/);
    await expect(page.getByText("85%")).toBeVisible();
    await notes(page).fill("   ");
    await page.getByRole("tab", { name: "Documentos Oficiales 2/2" }).click();
    const paper = await page.getByRole("link", { name: "Inspeccionar Documento" }).getAttribute("href");
    expect((await request.get(new URL(paper!).pathname)).headers()["content-type"]).toBe("application/pdf");

    await press(page, "Aprobar médico");
    await expect(page.getByText("El Dr. Javier Campos Rey ha sido APROBADO y certificado.")).toBeVisible();
    expect(backend.asked(STATUS)).toMatchObject([
      {
        query: { source: "doctor" },
        body: { verification_notes: expect.stringMatching(/^Médico verificado y acreditado/) },
      },
    ]);
    // The imported file has the same id.
    await expect(picker(page).getByRole("option").nth(0)).toHaveText("Dr. Javier Campos Rey (✓ Verificado)");
    await expect(picker(page).getByRole("option").nth(1)).toHaveText(
      "Dra. Nuria Bellver Costa (⏳ Pendiente)",
    );
    expect(backend.asked("GET /api/doctor-verification/doctors")).toHaveLength(1);
    expect((await patients()).status()).toBe(200);
  });

  test("picker, notes and decision are those of the file on show, also under a filter", async ({
    page,
    backend,
    signIn,
  }) => {
    await signIn("verifier", "/verificador");
    await notes(page).fill("Falta el sello");
    await page.getByRole("searchbox").fill("dermato");
    await expect(picker(page).locator("option:checked")).toContainText("Javier");
    await picker(page).selectOption({ label: "Dra. Nuria Bellver Costa (⏳ Pendiente)" });
    await expect(notes(page)).toBeEmpty();

    backend.refuse(STATUS, 422, [{ msg: "never shown" }]);
    await notes(page).fill(" Sin documentos ");
    await press(page, "Marcar como rechazado");
    await expect(page.getByText("Error al actualizar el estado del médico.")).toBeVisible();
    await expect(picker(page).locator("option:checked")).toContainText("Pendiente");

    // Stored all the same: the list says so, and what was written stays for another try.
    backend.loseAnswer(STATUS);
    await press(page, "Marcar como rechazado");
    await expect(picker(page).locator("option:checked")).toContainText("Rechazado");
    await expect(notes(page)).toHaveValue(" Sin documentos ");

    backend.restore(STATUS);
    await press(page, "Marcar como rechazado");
    await expect(page.getByText("El estado se ha establecido como RECHAZADO.")).toBeVisible();
    expect(backend.asked(STATUS)[2]).toMatchObject({
      query: { source: "imported" },
      body: { verification_status: "rejected", verification_notes: "Sin documentos" },
    });
    await expect(notes(page)).toBeEmpty();
    await page.getByRole("searchbox").clear();
    await picker(page).selectOption({ index: 0 });
    await expect(notes(page)).toHaveValue("Falta el sello");
  });
});

test("on a phone the doctor's name stays beside the decision", async ({ page, signIn }) => {
  await signIn("verifier", "/verificador");
  await notes(page).scrollIntoViewIfNeeded();
  await expect(page.getByText("Auditando a Dr. Javier Campos Rey")).toBeInViewport({ ratio: 1 });
});

test.describe("who is no verifier", () => {
  test.use({ expectedError: /403/ });

  test("a doctor sees the own file and changes nothing", async ({ page, signIn }) => {
    await signIn("pending", "/verificacion");
    await expect(picker(page).getByRole("option")).toHaveCount(1);
    await press(page, "Aprobar médico");
    await expect(page.getByText("No tienes permiso")).toBeVisible();
    await press(page, "Ver perfil del médico");
    await expect(page).toHaveURL("/doctor/profile");
  });

  test("a patient is told that nothing could be loaded", async ({ page, signIn }) => {
    await signIn("patient", "/verificador");
    await expect(page.getByRole("alert")).toContainText("No tienes permiso");
    await press(page, "Abrir menú de verificador");
    await press(page, "Cargar médicos");
    await expect(page.getByRole("navigation")).toBeHidden();
    await expect(page.getByRole("alert")).toContainText("No se pudieron cargar los datos");
  });
});

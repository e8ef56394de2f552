import type { Page } from "@playwright/test";
import { pdf } from "../../files";
import { desktop, expect, test } from "../../fixture";
import { button } from "../../steps";
import { press } from "../steps";

const SEARCH = "POST /api/medical/search";
const openSearch = (page: Page) =>
  page.getByRole("main").getByRole("button", { name: "Evidencia médica" }).click();

test.use(desktop);

test.beforeEach(({ signIn }) => signIn("doctor", "/medico"));

test("the home's question is searched once; then the default, a document and another language", async ({
  page,
  backend,
}) => {
  await page.getByRole("textbox", { name: "Pregunta a TELAU" }).fill("aspirina en mayores");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("article").first()).toContainText("Aspirina a dosis baja");
  await press(page, "Volver");
  await openSearch(page);
  await expect(page.getByRole("searchbox")).toHaveValue("salud preventiva");

  backend.answer("POST /api/documents/upload", {
    filename: "alta.pdf",
    diagnosticos: ["Asma", { nombre: "grave" }],
  });
  const picker = page.locator("input[type=file]");
  await picker.setInputFiles(pdf("alta.pdf"));
  await expect(page.getByText("Texto extraído para la búsqueda: alta.pdf")).toBeVisible();
  await expect(page.getByRole("article").first()).toContainText("Asma grave");
  expect(backend.bodies(SEARCH)).toEqual(
    ["aspirina en mayores", "salud preventiva", "Asma grave"].map((query) => ({
      query,
      max_results: 15,
      user_id: expect.any(Number),
    })),
  );

  backend.restore("POST /api/documents/upload");
  await picker.setInputFiles(pdf("escaneado.pdf"));
  await expect(page.getByRole("alert")).toContainText("No se pudo extraer términos clínicos del documento.");
  await expect(page.getByText("escaneado.pdf")).toHaveCount(0);

  await page.getByRole("region").getByRole("button", { name: "Cambiar idioma" }).click();
  await page.getByText("English", { exact: true }).first().click();
  await expect(page.getByRole("searchbox")).toHaveValue(/preventive/i);
});

test("the source outlasts a new search, the results a failed one; only web addresses are links", async ({
  page,
  backend,
}) => {
  const trial = {
    source_type: "ClinicalTrials",
    title: "Ensayo",
    abstract: "x ".repeat(111),
    url: "javascript:alert(1)",
  };
  const review = { source_type: "cochrane", title: null, authors: null };
  backend.answer(SEARCH, {
    results: [{ source_type: "PubMed", title: "Cohorte", url: "https://a.example/" }, trial, review],
  });
  await openSearch(page);
  await expect(page.getByRole("article")).toHaveText([
    /^PubMedCohorte/,
    /Leer resumen completo/,
    /^Cochrane Library.+no especificados$/,
  ]);
  await expect(page.getByRole("link", { name: "Ver estudio original" })).toHaveAttribute(
    "href",
    "https://a.example/",
  );

  await press(page, "PubMed (1)");
  backend.answer(SEARCH, { results: [trial, review] });
  await press(page, "Salud Preventiva");
  await press(page, "Ver todos los resultados (2)");

  backend.refuse(SEARCH, 503, "Sin servicio.");
  await press(page, "Cardiología Avanzada");
  await expect(page.getByRole("alert")).toContainText("Sin servicio.");
  await expect(page.getByRole("article")).toHaveCount(2);
  await expect(page.getByText("Búsqueda:")).toHaveText('Búsqueda: "Salud Preventiva"');
  await press(page, "Limpiar búsqueda");
  await expect(button(page, "Buscar")).toBeDisabled();
});

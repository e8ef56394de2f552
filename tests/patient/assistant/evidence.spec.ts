import type { Page } from "@playwright/test";
import type { ConsensusResult } from "../../../src/patient/assistant/evidence/consensus";
import { cutText, expect, pieces, test } from "../../fixture";
import { insidePhoneShell } from "../../phoneShell";

const EVALUATE = "POST /api/consensus/evaluate-stream";
const study = {
  source_id: 1,
  title: "Caminar y tensión",
  authors: "Rivas L",
  journal: "Archivos",
  url: "https://estudios.example/1",
  study_type: "rct",
  evidence_level: "high",
} as const;

const result: ConsensusResult = {
  status: "ok",
  question_type: "yes_no",
  meter: { yes: 3, possibly: 1, mixed: 1, no: 1 },
  meter_pct: { yes: 50, possibly: 17, mixed: 17, no: 17 },
  consensus_badge: "green",
  evidence_strength: "high",
  synthesis_summary: "Caminar baja la tensión [1][2][3].",
  total_articles_analyzed: 6,
  articles: [
    { ...study, answer: "yes", sample_size: 15230, citations: 1204, highly_cited: true, year: 2021 },
    { ...study, title: "Opinión", url: "javascript:alert(1)", answer: "possibly", counted: false },
  ],
};

const field = (page: Page) => page.getByRole("textbox", { name: /^Habla o escribe tu consulta/ });

async function ask(page: Page, question: string) {
  await field(page).fill(question);
  await field(page).press("Enter");
}

/** A moment that the test decides on. */
function later() {
  let come = () => {};
  const moment = new Promise<void>((resolve) => {
    come = resolve;
  });
  return { moment, come };
}

test("a patient asks, follows the search and reads how sure research is, with its sources", async ({
  page,
  backend,
  signIn,
}) => {
  const evaluation = backend.stream(EVALUATE);
  const sendLine = (line: object) => evaluation.send(`${JSON.stringify(line)}\n`);
  await signIn("patient", "/paciente/biblioteca");
  await ask(page, "  ¿Caminar baja la tensión? ");
  await expect(page.getByText("Buscando lo último…")).toBeVisible();
  sendLine({ stage: "read", count: 12 });
  await expect(page.getByText("Leyendo 12 estudios…")).toBeVisible();
  await expect(page.getByRole("button", { name: "Buscar" })).toBeDisabled();
  sendLine({ stage: "write", count: 6, result: { status: "no_results" } });
  await expect(page.getByText("Resumiendo los 6 estudios que mejor responden…")).toBeVisible();
  sendLine({ result });
  await expect(page.getByRole("heading", { name: "Los estudios dicen que sí" })).toBeVisible();
  await expect(page.getByText("4 de 6 estudios dicen que sí o que puede que sí")).toBeVisible();
  await expect(page.getByText("Calidad de las pruebas: evidencia alta")).toBeVisible();
  evaluation.end();
  await expect(page.getByText("Resumiendo")).toBeHidden();
  expect(backend.bodies(EVALUATE)).toEqual([
    { query: "¿Caminar baja la tensión?", language: "es", purpose: "" },
  ]);

  const mark = page.getByRole("link", { name: "[1]" });
  await expect(mark).toHaveAttribute("href", "https://estudios.example/1");
  await expect(mark).toHaveAttribute("rel", "noopener noreferrer");
  // One study has no address that may be opened, the other mark no study.
  await expect(page.getByRole("link", { name: /\[[23]\]/ })).toHaveCount(0);

  await expect(page.getByText("15.230 participantes")).toBeHidden();
  await page.getByRole("button", { name: "Ver los 2 estudios" }).click();
  await expect(page.getByText("15.230 participantes")).toBeVisible();
  await expect(page.getByText("Te mostramos los 2 más relevantes de 6 estudios analizados.")).toBeVisible();
  await expect(page.getByText(/^Artículo de opinión/)).toHaveCount(1);
  await expect(page.getByRole("link", { name: "Ver estudio" })).toHaveCount(1);
});

test.describe("an evaluation that fails", () => {
  test.use({ expectedError: /evaluation of the studies broke off|ERR_INCOMPLETE_CHUNKED/ });
  const none = "No se pudo obtener el consenso sobre esta pregunta científica.";
  const broken = "Error de conexión al consultar PubMed.";
  const line = `${JSON.stringify({ result })}\n`;

  test("says so, and keeps what had arrived", async ({ page, backend, signIn }) => {
    await signIn("patient", "/paciente/biblioteca");
    const cases: [answer: () => Response, message: string | undefined, answered: boolean][] = [
      [() => Response.json({ detail: "Espera un minuto." }, { status: 429 }), "Espera un minuto.", false],
      [() => Response.json({ detail: [{}] }, { status: 500 }), none, false],
      [() => pieces(['{"error":"timeout"}']), none, false],
      [() => pieces(['{"stage":"search"}\n']), none, false],
      [() => pieces([line, "<html>\n", line]), broken, true],
      // Cut within a character, with an error on the way and without a last line feed.
      [() => pieces(['{"error":1}\n', ...cutText(line.trim(), "ó")]), undefined, true],
    ];
    for (const [index, [answer, message, answered]] of cases.entries()) {
      backend.answer(EVALUATE, answer);
      await ask(page, `Pregunta ${index}`);
      await expect(page.getByRole("button", { name: "Buscar" })).toBeEnabled();
      await expect(page.getByRole("alert"), `case ${index}`).toHaveText(message ? [message] : []);
      await expect(page.getByText("Caminar baja la tensión")).toHaveCount(answered ? 1 : 0);
      await expect(field(page)).toHaveValue(`Pregunta ${index}`);
    }

    const evaluation = backend.stream(EVALUATE);
    await ask(page, "¿Y si se corta?");
    evaluation.send(`${line}{"sta`);
    await expect(page.getByText("Caminar baja la tensión")).toBeVisible();
    evaluation.cut();
    await expect(page.getByRole("alert")).toHaveText(broken);
    await expect(page.getByText("Caminar baja la tensión")).toBeVisible();
  });
});

test("news and trials are those of the last question; their list closes before the meter", async ({
  page,
  backend,
  signIn,
}) => {
  const first = later();
  backend.answer("GET /api/consensus/more", async ({ query }) => {
    if (query.q === "Primera") await first.moment;
    const point = { text: `Novedad: ${query.q}`, url: "https://noticias.example/", source: "Boletín" };
    return Response.json({ news: { points: query.q === "Primera" ? [point, point] : [point] } });
  });
  await signIn("patient", "/paciente");
  await page
    .getByRole("button", { name: /avances/i })
    .first()
    .click();
  await ask(page, "Primera");
  await expect(page.getByRole("button", { name: "Ver los 3 estudios" })).toBeVisible();
  await ask(page, "Segunda");
  const news = page.getByRole("button", { name: "Novedades recientes 1 novedad con su fuente" });
  await expect(news).toBeVisible();
  first.come();

  const found = page.getByText("Novedad: Segunda");
  for (const close of [() => page.keyboard.press("Escape"), () => page.goBack()]) {
    await news.click();
    await expect(found).toBeVisible();
    await close();
    await expect(found).toBeHidden();
    await expect(news).toBeVisible();
  }

  await page.getByRole("button", { name: "Volver" }).click();
  await expect(page).toHaveURL(/\/paciente$/);
  await expect(field(page)).toBeHidden();
  // Neither back nor forward opens it again.
  await page.goBack();
  await expect(page).toHaveURL(/\/paciente$/);
  await expect(field(page)).toBeHidden();
});

test("patients find questions and trials for what they have; a failed search is not 'no trials'", async ({
  page,
  backend,
  signIn,
}) => {
  backend.answer("GET /api/consensus/my-topics", {
    conditions: ["Asma", "Artrosis"],
    medications: ["Ibuprofeno", "Hierro"],
  });
  backend.refuse("GET /api/consensus/trials", 500);
  await signIn("patient", "/paciente/biblioteca");
  await page.getByRole("button", { name: /tienes apuntado: Asma, Artrosis, Ibuprofeno$/ }).click();
  await page.getByRole("button", { name: "Ensayos en marcha" }).first().click();
  await expect(page.getByRole("heading", { name: "Ensayos en marcha: Asma" })).toBeVisible();
  const retry = page.getByRole("button", { name: "Reintentar" });
  await expect(retry).toBeVisible();
  await expect(page.getByText(/no hay ensayos abiertos/)).toBeHidden();

  const trial = {
    nct: "NCT1",
    title: "Inhalador",
    phase: "PHASE2",
    url: "https://e.example/",
    updated: "2026-01-14",
  };
  backend.answer("GET /api/consensus/trials", { trials: [trial] });
  await retry.click();
  await expect(page.getByText("Fase: 2 (se mira si funciona)")).toBeVisible();
  await expect(page.getByText(/el 14\/01\/2026$/)).toBeVisible();
  await expect(page.getByText(/^No hay ninguno con centros en España/)).toBeVisible();

  await page.getByRole("button", { name: "Volver" }).last().click();
  await page.getByRole("button", { name: /tienes apuntado/ }).click();
  await page.getByRole("button", { name: "Qué dicen los estudios de Hierro" }).click();
  await expect(field(page)).toHaveValue("¿Qué dicen los estudios sobre Hierro a largo plazo?");
});

test("a spoken question joins the typed words and waits to be sent", async ({ page, backend, signIn }) => {
  await page.addInitScript(() => {
    let refused = true;
    navigator.mediaDevices.getUserMedia = async () => {
      if (refused) {
        refused = false;
        throw new DOMException("Refused", "NotAllowedError");
      }
      return new AudioContext().createMediaStreamDestination().stream;
    };
  });
  const dictated = backend.hold("POST /api/consensus/dictate");
  await page.clock.install();
  await signIn("patient", "/paciente/biblioteca");
  const speak = page.getByRole("button", { name: "Hablar" });
  const send = page.getByRole("button", { name: "Buscar" });
  await field(page).fill("Una duda: ");
  await speak.click();
  await expect(page.getByRole("alert")).toHaveText(/No se puede usar el micrófono/);
  await speak.click();
  await expect(page.getByText(/^Te escucho/)).toBeVisible();
  await expect(page.getByRole("alert")).toBeHidden();
  await expect(send).toBeDisabled();
  await field(page).press("Enter");

  const request = backend.nextAsked("POST /api/consensus/dictate");
  await page.clock.fastForward(45_000);
  const form = await (await request).form();
  expect([(form.get("file") as File).name, form.get("language")]).toEqual(["pregunta.webm", "es"]);
  await expect(send).toBeDisabled();
  dictated.release();
  await expect(field(page)).toHaveValue("Una duda: ¿Caminar todos los días baja la tensión?");
  await expect(send).toBeEnabled();
  expect(backend.asked(EVALUATE)).toHaveLength(0);
});

test("a laboratory value shows its own evidence only, never that of the value asked about before", async ({
  page,
  backend,
  signIn,
}) => {
  const biomarcadores = ["Hierro", "Glucosa"].map((parametro) => ({ parametro, valor: 90 }));
  backend.answer("GET /api/me/documents", [
    { id: 1, filename: "a.pdf", titulo: "Sangre", analysis_result: { biomarcadores } },
  ]);
  const first = later();
  backend.answer(EVALUATE, async ({ body }) => {
    const { query } = body as { query: string };
    if (query.startsWith("Hierro")) await first.moment;
    return Response.json({ result: { ...result, synthesis_summary: `Sobre ${query}` } });
  });
  await signIn("patient", "/paciente/documentos");
  await page.getByRole("button", { name: /Sangre/ }).click();
  await page.getByRole("button", { name: "¿Deseas más información sobre Hierro?" }).click();
  await expect(page.getByText("Buscando lo último…")).toBeVisible();
  await expect(page.getByRole("heading", { name: "Hierro: qué es" })).toBeVisible();
  await expect(field(page)).toHaveCount(0);
  await page.getByRole("region").getByRole("button", { name: "Volver" }).click();
  await page.getByRole("button", { name: "¿Deseas más información sobre Glucosa?" }).click();
  first.come();
  await expect(page.getByText(/^Sobre Glucosa en un análisis/)).toBeVisible();
  await expect(page.getByText(/^Sobre Hierro/)).toHaveCount(0);
  expect(backend.asked(EVALUATE).map(({ body }) => (body as { purpose: string }).purpose)).toEqual([
    "lab",
    "lab",
  ]);
  expect(backend.asked("GET /api/consensus/more")).toHaveLength(0);
});

test("in the kiosk's document view there is no header, and the phone's back returns to the launcher", async ({
  page,
  backend,
}) => {
  await insidePhoneShell(page, backend, { token: backend.tokenFor("patient@demo.test") });
  await page.addInitScript(() => {
    window.TelauKioskDoc = { home: () => document.body.setAttribute("data-launcher", "") };
  });
  await page.goto("/mayor?seccion=documentos");
  await expect(page).toHaveURL(/\/paciente$/);
  await page.evaluate(() => {
    history.pushState({}, "", "/paciente/biblioteca");
    dispatchEvent(new PopStateEvent("popstate"));
  });
  await expect(field(page)).toBeVisible();
  await expect(page.getByRole("button", { name: "Volver" })).toHaveCount(0);
  await page.evaluate(() => window.shell.report("back"));
  await expect(page.locator("body[data-launcher]")).toBeVisible();
});

test("a doctor counts the answers and jumps from a mark to its study", async ({ page, backend, signIn }) => {
  await signIn("doctor", "/medico");
  const open = page.getByRole("button", { name: "TELAU Evidencia" });
  await open.click();
  backend.answer(EVALUATE, () => pieces([JSON.stringify({ result })]));
  await page
    .getByRole("button", { name: "¿El ayuno intermitente reduce la resistencia a la insulina?" })
    .click();
  await expect(page.getByRole("heading", { name: "Consenso favorable" })).toBeVisible();
  await expect(page.getByText("50% · 3")).toBeVisible();
  await expect(page.getByText("17% · 1")).toHaveCount(3);
  await page.getByRole("link", { name: "[2]" }).click();
  await expect(page.locator("#cons-ref-2")).toBeFocused();

  // The question and its answer outlive the closing of the page.
  await page.getByRole("button", { name: "Cerrar" }).click();
  await expect(page.getByText("50% · 3")).toBeHidden();
  await open.click();
  await expect(page.getByText("50% · 3")).toBeVisible();

  backend.answer(EVALUATE, { result: { status: "no_results", search_terms: "fasting AND insulin" } });
  await page.getByRole("button", { name: "Medir Consenso" }).click();
  await expect(page.getByText("Términos buscados: fasting AND insulin")).toBeVisible();
});

test("a result whose lists are null is shown without them", async ({ page, backend, signIn }) => {
  backend.answer(EVALUATE, { result: { ...result, articles: null } });
  await signIn("patient", "/paciente/biblioteca");
  await ask(page, "¿Caminar baja la tensión?");
  await expect(page.getByRole("heading", { name: "Los estudios dicen que sí" })).toBeVisible();
});

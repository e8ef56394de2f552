import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../../fixture";
import { watchMicrophone } from "../../microphone";
import { button } from "../../steps";
import { press } from "../steps";

const STREAM = "POST /api/advanced-search/query-stream";
const SOCKET = "/api/transcribe/stream";
const question = (page: Page) => page.getByRole("textbox", { name: "¿Qué quieres consultar?" });
const line = (record: object) => `${JSON.stringify(record)}\n`;

test.use({ ...desktop, allFeatures: true, permissions: ["microphone"] });

test("the home's question waits to be sent; steps show as they come, and the result before the stream ends", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("doctor", "/medico");
  await page.getByRole("textbox", { name: "Pregunta a TELAU" }).fill("¿Sirve?");
  await page.keyboard.press("Enter");
  await expect(question(page)).toHaveValue("¿Sirve?");

  const answer = backend.stream(STREAM);
  await press(page, "Buscar");
  answer.send(`no es JSON\n${line({ stage: "source", source: "pubmed", count: 0 })}{"stage":"sou`);
  await expect(page.getByText("0 encontrados")).toBeVisible();
  await page.getByRole("button", { name: "Investigación en desarrollo" }).click();
  answer.send('rce","source":"openfda","count":2}\n');
  await expect(page.getByText("2 encontrados")).toBeVisible();
  const references = [
    { title: "Uno", _final_url: "javascript:alert(1)" },
    { title: null, verified: true, _final_url: "https://a.example/" },
  ];
  answer.send(line({ result: { summary: "Sirve [2][9].", references } }));

  await expect(page.getByRole("heading", { name: "Publicaciones oficiales y verificadas" })).toBeVisible();
  await expect(page.getByRole("main").getByRole("link")).toHaveText(["[2]", "Ver estudio original"]);
  await page.getByRole("link", { name: "[2]" }).click();
  await expect(page.getByRole("listitem").filter({ hasText: "Sin título" })).toBeFocused();
  expect(backend.bodies(STREAM)).toEqual([{ query: "¿Sirve?", max_results_per_source: 2 }]);

  await page.reload();
  await expect(question(page)).toHaveValue("");
});

test("a stream without a usable result fails, and leaves no earlier one", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("patient", "/search");
  await question(page).fill("aspirina");
  const endings = [
    line({ result: { summary: "Sí" } }) + line({ error: "x" }),
    line({ result: { references: [] } }),
    line({ stage: "writing" }),
  ];
  for (const ending of endings) {
    backend.restore(STREAM);
    await press(page, "Buscar");
    await expect(page.getByText("Referencias (4)")).toBeVisible();
    backend.answer(STREAM, () => new Response(ending));
    await press(page, "Buscar");
    await expect(page.getByRole("alert")).toContainText("No se pudo completar la síntesis.");
    await expect(page.getByText("Referencias (")).toHaveCount(0);
  }
  await expect(page.getByText("Crear alerta médica")).toHaveCount(0);
});

test("a dictated question is answered", async ({ page, signIn }) => {
  await signIn("doctor", "/search");
  await press(page, "Dictar pregunta");
  await expect(question(page)).toHaveValue(/^¿Añadir ezetimiba/);
  await press(page, "Escuchando…");
  await page.getByRole("button", { name: "Investigación en desarrollo" }).click();
  await press(page, "Buscar");
  await expect(page.getByRole("heading", { name: "Investigación en desarrollo" })).toBeVisible();
});

test("dictation signs in before any audio, settles words, and lets go of the microphone however it ends", async ({
  page,
  signIn,
  backend,
}) => {
  const socket = backend.socket(SOCKET);
  await signIn("doctor", "/search");
  await question(page).fill("escrito");
  const microphone = await watchMicrophone(page);
  await press(page, "Dictar pregunta");
  await expect.poll(() => socket.received.length).toBeGreaterThan(1);
  expect(socket.received.slice(0, 2)).toEqual([
    { action: "auth", token: expect.stringMatching(/./) },
    expect.any(Buffer),
  ]);
  await expect(question(page)).not.toBeEditable();
  for (const [frame, text] of [
    [{ transcript: "as" }, "as"],
    [{ transcript: "asma", is_final: true }, "asma"],
    [{ transcript: "gra" }, "asma gra"],
    [{ transcript: "grave", is_final: true }, "asma grave"],
  ] as const) {
    socket.send(frame);
    await expect(question(page)).toHaveValue(text);
  }
  await press(page, "Escuchando…");
  await expect.poll(() => socket.received.at(-1)).toEqual({ type: "close" });
  await expect(question(page)).toBeEditable();

  await press(page, "Dictar pregunta");
  await expect(button(page, "Escuchando…")).toBeVisible();
  socket.close();
  await expect(button(page, "Dictar pregunta")).toBeVisible();

  await microphone.keepAsking();
  await button(page, "Dictar pregunta").press("Enter");
  await page.keyboard.press("Enter");
  await microphone.grant();
  await expect.poll(microphone.states).toEqual(["ended", "ended", "ended"]);
  expect(socket.connections).toBe(2);

  await press(page, "Dictar pregunta");
  await expect(button(page, "Escuchando…")).toBeVisible();
  await press(page, "Volver");
  await expect.poll(microphone.states).toEqual(["ended", "ended", "ended", "ended"]);
});

test("a dictation that loses its connection or its microphone says so, and keeps its words", async ({
  page,
  signIn,
  backend,
}) => {
  const socket = backend.socket(SOCKET);
  await signIn("doctor", "/search");
  const microphone = await watchMicrophone(page);
  for (const [lose, told] of [
    [() => socket.drop(), "Se perdió la conexión con el dictado"],
    [microphone.unplug, "No se pudo acceder al micrófono."],
  ] as const) {
    await press(page, "Dictar pregunta");
    await expect(button(page, "Escuchando…")).toBeVisible();
    socket.send({ transcript: "asma" });
    await expect(question(page)).toHaveValue("asma");
    await lose();
    await expect(page.getByRole("alert")).toContainText(told);
    await expect(question(page)).toBeEditable();
    await expect(question(page)).toHaveValue("asma");
  }
});

test.describe("without permission", () => {
  test.use({ permissions: [] });

  test("a refused microphone is told and opens no socket", async ({ page, signIn, backend }) => {
    const socket = backend.socket(SOCKET);
    await signIn("doctor", "/search");
    await press(page, "Dictar pregunta");
    await expect(page.getByRole("alert")).toContainText("No se pudo acceder al micrófono.");
    expect(socket.connections).toBe(0);
  });
});

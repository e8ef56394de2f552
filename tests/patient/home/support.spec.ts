import type { Page } from "@playwright/test";
import type { TestBackend } from "../../backend";
import { cutText, desktop, expect, pieces, test } from "../../fixture";

const CHAT = "POST /api/support/chat";
const FAILED = "No se ha podido conectar con el asistente. Inténtalo de nuevo en unos minutos.";
const GREETING = { role: "assistant", content: expect.stringMatching(/^Hola\. Soy tu asistente/) };

const box = (page: Page) => page.getByRole("textbox", { name: "Pregunta cómo usar TELAU..." });
const bodies = (backend: TestBackend) =>
  backend.asked(CHAT).map(({ body }) => body as { session_id: string; messages: object[] });

async function ask(page: Page, question: string) {
  await box(page).fill(question);
  await box(page).press("Enter");
}

async function openContact(page: Page) {
  await page.getByRole("banner").getByRole("button", { name: "Mi cuenta" }).click();
  await page.getByRole("button", { name: "Contacto y soporte" }).click();
}

test.use({ expectedError: /ERR_INCOMPLETE_CHUNKED/ });

test("a caregiver asks support for themselves; the answer grows, and a new chat starts afresh", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("family", "/paciente");
  await page.getByRole("button", { name: "Antonio" }).click();
  await openContact(page);
  await expect(page.getByRole("link", { name: /soporte@/ })).toHaveAttribute("href", /^mailto:soporte@/);
  await expect(page.getByText("WhatsApp")).toBeHidden();
  await page.getByRole("button", { name: /Asistente de soporte 24\/7/ }).click();

  const answer = backend.stream(CHAT);
  await expect(box(page)).toBeFocused();
  await ask(page, " ¿Dónde están mis citas? ");
  await expect(page.getByRole("img", { name: "Procesando" })).toBeVisible();
  await expect(box(page)).toBeDisabled();
  const [start, rest] = cutText("En «Mis citas», arriba.\nPulsa el botón.", "ó");
  answer.send(start);
  await expect(page.getByText(/Pulsa el bot$/)).toBeVisible();
  answer.send(rest);
  answer.end();
  await expect(page.getByRole("log")).toContainText("En «Mis citas», arriba.\nPulsa el botón.", {
    useInnerText: true,
  });
  await expect(page.getByRole("img", { name: "Procesando" })).toBeHidden();

  const [asked] = backend.asked(CHAT);
  expect(asked!.headers["x-target-patient-id"]).toBeUndefined();
  expect(asked!.body).toEqual({
    messages: [GREETING, { role: "user", content: "¿Dónde están mis citas?" }],
    language: "es",
    session_id: expect.stringMatching(/^s_[0-9a-z]+_[0-9a-z]+$/),
  });

  await page.getByRole("button", { name: "Volver" }).click();
  await openContact(page);
  await page.getByRole("button", { name: /Asistente de soporte 24\/7/ }).click();
  await expect(page.getByRole("log").getByRole("paragraph")).toHaveCount(1);
});

type Failure = (backend: TestBackend, page: Page) => Promise<void>;
const failures: [title: string, fail: Failure, arrived: string][] = [
  ["a refusal", async (backend) => backend.refuse(CHAT, 500), ""],
  ["an empty answer", async (backend) => backend.answer(CHAT, () => pieces([])), ""],
  [
    "a connection that breaks in the middle",
    async (backend, page) => {
      const answer = backend.stream(CHAT);
      answer.send("Abre el ");
      void page
        .getByText("Abre el")
        .waitFor()
        .then(() => answer.cut());
    },
    "Abre el ",
  ],
];
for (const [title, fail, arrived] of failures) {
  test(`${title} is told, and the next question leaves the notice out`, async ({ page, backend, signIn }) => {
    await signIn("patient", "/paciente");
    await openContact(page);
    await page.getByRole("button", { name: /Asistente de soporte 24\/7/ }).click();
    await fail(backend, page);
    await ask(page, "Uno");
    await expect(page.getByRole("log").getByRole("alert")).toHaveText(FAILED);
    if (arrived) await expect(page.getByText(arrived.trim(), { exact: true })).toBeVisible();

    backend.answer(CHAT, () => pieces(["Ya está"]));
    await ask(page, "Dos");
    await expect(page.getByText("Ya está")).toBeVisible();
    await expect(page.getByText(FAILED)).toBeHidden();
    expect(bodies(backend)[1]!.messages).toEqual([
      GREETING,
      { role: "user", content: "Uno" },
      ...(arrived ? [{ role: "assistant", content: arrived }] : []),
      { role: "user", content: "Dos" },
    ]);
  });
}

test.describe("the doctor's chat", () => {
  test.use({ ...desktop, hasTouch: false });

  test("keeps the conversation when it is closed, as another session; only a finished word is sent", async ({
    page,
    backend,
    signIn,
  }) => {
    await signIn("doctor", "/medico");
    const open = async () => {
      await page.getByRole("button", { name: /Elena/ }).first().click();
      await page.getByText("Soporte").click();
    };
    await open();
    await expect(page.getByText("Asistente para médicos")).toBeVisible();
    await box(page).fill("   ");
    await box(page).press("Enter");
    await expect(box(page)).toHaveValue("   ");
    await box(page).fill("会議");
    await box(page).dispatchEvent("keydown", { key: "Enter", isComposing: true });
    await box(page).dispatchEvent("keydown", { key: "Enter", keyCode: 229 });
    await expect(box(page)).toHaveValue("会議");
    await ask(page, "Mi agenda");
    await expect(page.getByText(/Tus citas están en/)).toBeVisible();
    await expect(box(page)).toBeFocused();

    await page.keyboard.press("Escape");
    await open();
    await expect(page.getByRole("log").getByText("Mi agenda")).toBeVisible();
    await ask(page, "Gracias");
    await expect.poll(() => bodies(backend).length).toBe(2);
    const [first, second] = bodies(backend);
    expect(second!.messages).toHaveLength(4);
    expect(second!.session_id).not.toBe(first!.session_id);
  });
});

for (const [timezoneId, number] of [
  ["America/Mexico_City", "911"],
  ["Europe/Madrid", "112"],
]) {
  test.describe(`in ${timezoneId}`, () => {
    test.use({ timezoneId });

    test(`the sheet sends emergencies to ${number}`, async ({ page, signIn }) => {
      await signIn("patient", "/paciente");
      await openContact(page);
      await expect(page.getByText(`llama al ${number}.`)).toBeVisible();
    });
  });
}

test("turning a tablet keeps the chat; its box grows also where the style sheet can't make it", async ({
  page,
  signIn,
}) => {
  await page.addInitScript(() => {
    CSS.supports = () => false;
  });
  await page.setViewportSize({ width: 820, height: 1180 });
  await signIn("patient", "/paciente");
  await page.addStyleTag({ content: "textarea { field-sizing: fixed !important }" });
  await openContact(page);
  await page
    .getByRole("region")
    .getByRole("button", { name: /asistente/i })
    .click();
  await box(page).fill("Uno\ndos\ntres");
  expect(await box(page).evaluate((area) => area.scrollHeight - area.clientHeight)).toBeLessThan(2);
  await page.setViewportSize({ width: 1180, height: 820 });
  await expect(page.locator("header nav")).toBeAttached();
  await expect(box(page)).toHaveValue("Uno\ndos\ntres");
});

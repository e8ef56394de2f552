import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { button } from "../steps";
import { pass, ringFromTablet, TARGET } from "./relatives";

const START = "POST /api/family/calls/:patient";
const STATUS = "GET /api/family/calls/item/:id";
const ANSWER = "POST /api/family/calls/item/:id/answer";
const END = "POST /api/family/calls/item/:id/end";
const INCOMING = "GET /api/family/incoming-call";

const room = (page: Page) => page.locator('iframe[title="Videollamada"]');
const ringing = (page: Page) => page.getByRole("alertdialog", { name: "Antonio te llama desde su tableta" });

test.beforeEach(({ page }) => page.clock.install());

test.describe("calling the tablet", () => {
  test.beforeEach(({ signIn }) => signIn("family", "/familia"));

  test("it answers, the room stays through answers without one, and back hangs up", async ({
    page,
    backend,
  }) => {
    await button(page, "Videollamada").click();
    await expect(page.getByText("Esperando a que Antonio conteste…")).toBeVisible();
    await expect(room(page)).toHaveAttribute("allow", "camera; microphone; fullscreen; autoplay");
    const address = await room(page).getAttribute("src");
    backend.answer(STATUS, async (_asked, proceed) =>
      Response.json({ ...(await (await proceed()).json()), room_url: null }),
    );
    await pass(page, backend, 5000);
    await expect(page.getByText("Esperando a que Antonio conteste…")).toBeHidden();
    await expect(room(page)).toHaveAttribute("src", address!);

    await page.evaluate(() => history.back());
    await expect(room(page)).toBeHidden();
    await expect.poll(() => backend.asked(END).length).toBe(1);
    await expect(page).toHaveURL(/\/familia$/);
  });

  test("a declined call says so, and needs no ending", async ({ page, backend }) => {
    backend.answer(STATUS, { status: "declined" });
    await button(page, "Videollamada").click();
    await expect(room(page)).toBeVisible();
    await pass(page, backend, 3000);
    await expect(page.getByText("Antonio no puede hablar ahora.")).toBeVisible();
    await button(page, "Cerrar").click();
    await page.reload();
    expect(backend.asked(END)).toEqual([]);
  });

  test("hanging up before the call was made ends it as soon as it is", async ({ page, backend }) => {
    const starting = backend.hold(START);
    await button(page, "Videollamada").click();
    await button(page, "Colgar").click();
    await expect(button(page, "Colgar")).toBeHidden();
    starting.release();
    await expect.poll(() => backend.asked(END).length).toBe(1);
  });

  test("leaving the page ends the call", async ({ page, backend }) => {
    await button(page, "Videollamada").click();
    await expect(room(page)).toBeVisible();
    await page.goto("/robots.txt");
    await expect.poll(() => backend.asked(END).length).toBe(1);
  });

  test("a refusal is told, and an unsafe room is not framed", async ({ page, backend }) => {
    backend.refuse(START, 409, "Su tableta está apagada.");
    await button(page, "Videollamada").click();
    await expect(page.getByText("Su tableta está apagada.")).toBeVisible();
    await expect(button(page, "Colgar")).toBeHidden();

    backend.answer(START, { id: 5, status: "active", room_url: "http://rooms.example/sala" });
    await button(page, "Videollamada").click();
    await expect(page.getByRole("dialog")).toHaveText(/^VideollamadaAntonio/);
    await expect(room(page)).toHaveCount(0);
  });
});

test.describe("the tablet calls", () => {
  test("it rings wherever she is, and she answers as herself", async ({ page, backend, signIn }) => {
    await signIn("family", "/paciente");
    await page.getByRole("button", { name: "Carmen" }).click();
    await ringFromTablet(backend);
    await pass(page, backend, 5000);
    await button(ringing(page), "Contestar").click();
    await expect(room(page)).toBeVisible();
    expect(backend.asked(ANSWER)[0]!.headers[TARGET]).toBeUndefined();

    const asked = backend.asked(INCOMING).length;
    backend.answer(STATUS, { status: "ended" });
    await pass(page, backend, 6000);
    await expect(page.getByText("La videollamada ha terminado.")).toBeVisible();
    expect(backend.asked(INCOMING)).toHaveLength(asked);
  });

  test("Escape reaches nothing beneath a call, neither while it rings nor later", async ({
    page,
    backend,
    signIn,
  }) => {
    await signIn("family", "/familia");
    await button(page.getByRole("navigation"), "Familia").click();
    await button(page, "Fotos para su tableta").click();
    const caption = page.getByLabel("Un mensaje para la foto");
    await caption.fill("Los nietos en la playa");
    // Already in the moment in which the call comes up.
    await page.evaluate(() => {
      const arrival = new MutationObserver(() => {
        if (!document.querySelector("[role=alertdialog]")) return;
        arrival.disconnect();
        document.body.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
      });
      arrival.observe(document.body, { childList: true });
    });
    await ringFromTablet(backend);
    await pass(page, backend, 5000);
    await expect(ringing(page)).toBeVisible();
    await page.keyboard.press("Escape");
    await button(ringing(page), "Contestar").click();
    await expect(room(page)).toBeVisible();
    await page.keyboard.press("Escape");
    await button(page, "Colgar").click();
    await expect(caption).toHaveValue("Los nietos en la playa");
  });

  test("answered on her other device, it stops ringing here, opens no room and goes on there", async ({
    page,
    backend,
    signIn,
    secondPerson,
  }) => {
    await signIn("family", "/familia");
    await expect(button(page, "Videollamada")).toBeVisible();
    await ringFromTablet(backend);
    await pass(page, backend, 5000);
    await expect(ringing(page)).toBeVisible();

    const laptop = await secondPerson("family", "/familia");
    await button(ringing(laptop), "Contestar").click();
    await expect(room(laptop)).toBeVisible();
    await pass(page, backend, 3000);
    await expect(ringing(page)).toBeHidden();
    await expect(room(page)).toHaveCount(0);
    await button(page, "Su teléfono").click();
    expect(backend.asked(END)).toEqual([]);
  });

  test("declined here just after it was answered on her other device, it goes on there", async ({
    page,
    backend,
    signIn,
  }) => {
    const call = await ringFromTablet(backend);
    await signIn("family", "/familia");
    await expect(ringing(page)).toBeVisible();
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
    backend.answer(STATUS, { ...call, status: "active" });
    const asked = page.waitForResponse(/calls\/item/);
    await button(ringing(page), "Rechazar").click();
    await (await asked).finished();
    await button(page, "Su teléfono").click();
    expect(backend.asked(END)).toEqual([]);
  });

  test("a declined call never rings again, but the next one does", async ({ page, backend, signIn }) => {
    const call = await ringFromTablet(backend);
    backend.answer(INCOMING, call);
    await signIn("family", "/familia");
    await button(ringing(page), "Rechazar").click();
    await expect.poll(() => backend.asked(END).length).toBe(1);
    const again = page.waitForResponse(/incoming-call/);
    await pass(page, backend, 5000);
    await (await again).finished();
    await expect(ringing(page)).toBeHidden();

    backend.answer(INCOMING, await ringFromTablet(backend));
    backend.refuse(ANSWER, 409, "Ya ha contestado Pablo.");
    await pass(page, backend, 5000);
    await button(ringing(page), "Contestar").click();
    await expect(page.getByRole("alertdialog", { name: "Ya ha contestado Pablo." })).toBeVisible();
  });

  test("his call back rings over what is left of a missed one, but not into a call that lives", async ({
    page,
    backend,
    signIn,
  }) => {
    await signIn("family", "/familia");
    await button(page, "Videollamada").click();
    backend.answer(STATUS, { status: "missed" });
    await pass(page, backend, 3000);
    const missed = page.getByText("Antonio no ha contestado.");
    await expect(missed).toBeVisible();
    backend.restore(STATUS);
    await ringFromTablet(backend);
    await pass(page, backend, 5000);
    await expect(ringing(page)).toBeVisible();

    // She misses it, reads so for a while, and he tries again.
    await pass(page, backend, 50_000);
    await expect(ringing(page)).toBeHidden();
    await pass(page, backend, 10_000);
    await expect(missed.last()).toBeVisible();
    await ringFromTablet(backend);
    await pass(page, backend, 5000);
    await button(ringing(page), "Contestar").click();
    await expect(room(page)).toBeVisible();

    await ringFromTablet(backend);
    for (let minutes = 0; minutes < 3; minutes++) await pass(page, backend, 60_000);
    await expect(ringing(page)).toBeHidden();
    await expect(room(page)).toBeVisible();
  });

  test("a failure is tried again in silence; a backend without the path is left alone", async ({
    page,
    backend,
    signIn,
  }) => {
    backend.refuse(INCOMING, 500);
    const first = backend.nextAsked(INCOMING);
    await signIn("family", "/familia");
    await first;
    backend.refuse(INCOMING, 404);
    const second = page.waitForResponse(
      (answer) => answer.url().endsWith("incoming-call") && answer.status() === 404,
    );
    await pass(page, backend, 5000);
    await (await second).finished();
    await button(page, "Su teléfono").click();
    await pass(page, backend, 20_000);
    await button(page, "Inicio").click();
    expect(backend.asked(INCOMING)).toHaveLength(2);
  });
});

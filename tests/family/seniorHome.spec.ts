/*
 * Checks the home page that a tablet opens by its login link, and the ways out of it and back.
 * Most tests load `TABLET` and wait for something on the page before they go elsewhere, since the
 * later plain paths rely on the session which that visit begins. `ask` requests a section from
 * inside the page, `home` is the shared sign of having come back, and `backend` supplies refusals,
 * changed answers and the time.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { button, comeBackToPage } from "../steps";
import { expectAllergiesAtSecondTry, PROFILE, pass } from "./relatives";

const TABLET = "/mayor?login=TABLETA-82";

/**
 * The section travels as an argument because a function given to `evaluate` can't see the test's
 * variables. The event isn't kept for later listeners, so the page has to be up before this is
 * called.
 */
const ask = (page: Page, section: string) =>
  page.evaluate((detail) => window.dispatchEvent(new CustomEvent("telau-senior-open", { detail })), section);
const home = (page: Page) => page.getByRole("heading", { level: 1, name: "Mi salud" });

test("the tablet's link greets him, in large print and with large targets, and asks before it shows all", async ({
  page,
}) => {
  await page.goto(TABLET);
  await expect(page.getByText(/^Buen[oa]s \S+, Antonio$/)).toBeVisible();
  await expect(page.locator("#sh-meds")).toBeVisible();
  await expect(page.getByText("Documentos revisados")).toBeVisible();
  // This measures once, without retrying, so the waits above must come first. Only elements with
  // text of their own are judged for print, which spares mere wrappers, and anything within a
  // `sup` is exempt. Text at 17.5px is reported while 18px passes; a target 56px high passes too.
  // Returning the markup lets a failure show which elements were too small.
  const tooSmall = await page.getByRole("main").evaluate((main) => {
    const words = [...main.querySelectorAll(":not(sup, sup *)")].filter((element) =>
      [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim()),
    );
    const targets = [...main.querySelectorAll("button, :not(sup) > a")];
    return [
      ...words.filter((element) => Number.parseFloat(getComputedStyle(element).fontSize) < 18),
      ...targets.filter((target) => target.getBoundingClientRect().height < 56),
    ].map(({ outerHTML }) => outerHTML);
  });
  expect(tooSmall).toEqual([]);

  await button(page, "Ver TELAU completo").click();
  await button(page, "Quedarme aquí").click();
  await expect(home(page)).toBeVisible();
  await button(page, "Ver TELAU completo").click();
  // The dialog's button bears the same name as the one that opened it, so it is looked up inside
  // the dialog.
  await button(page.getByRole("alertdialog"), "Ver TELAU completo").click();
  await expect(page.getByRole("navigation")).toBeVisible();
});

test("his allergies don't wait for ever after a failed load", async ({ page, backend }) => {
  // The refusal must stand before the page loads, as it is the first read that has to fail. The
  // helper at the end puts an answer in its place and retries.
  backend.refuse(PROFILE, 503);
  await page.goto(TABLET);
  // Nor does his plan read as all that he takes.
  await expect(page.locator("#sh-meds")).toContainText(/Tomas.*No se pudieron cargar/);
  await expectAllergiesAtSecondTry(page, backend);
});

test("a sheet that the launcher opened returns to it, once", async ({ page }) => {
  // The exposed function runs in the test's process, so this count outlives page loads.
  let returns = 0;
  await page.exposeFunction("toLauncher", () => returns++);
  // Runs before the page's own scripts, so they find the launcher from the start. `toLauncher` is
  // read at that moment and must therefore be exposed first.
  await page.addInitScript(() =>
    Object.assign(window, { TelauKioskDoc: { home: Reflect.get(window, "toLauncher") } }),
  );
  await page.goto(`${TABLET}&seccion=compartir`);
  expect((await button(page, "Volver").boundingBox())!.height).toBeGreaterThanOrEqual(56);
  await button(page, "Volver").click();
  await expect.poll(() => returns).toBe(1);
  await expect(button(page, "Ver TELAU completo")).toBeHidden();

  // The sheet's history entry has to be gone before the next request, or the second opening would
  // start from the first one's state. This time the page itself opens the sheet, so Volver leads
  // to the home page and the count stays at 1.
  await expect.poll(() => page.evaluate(() => history.state?.telauPage)).toBeFalsy();
  await ask(page, "compartir");
  await button(page, "Volver").click();
  await expect(home(page)).toBeVisible();
  expect(returns).toBe(1);
});

test("a section asked twice opens twice; others lead to their pages, and back", async ({ page }) => {
  await page.goto(`${TABLET}&seccion=medicamentos`);
  const medicines = page.locator("#sh-meds");
  await expect(medicines).toBeInViewport();
  // Pressing the expanded button folds the section, so the later request has something to open
  // again.
  await medicines.getByRole("button", { expanded: true }).click();
  await ask(page, "salud");
  await expect(home(page)).toBeInViewport();
  // Plain objects inherit a `constructor`, so a careless lookup by section name would find
  // something here. The request must do no harm, and the next one must still work.
  await ask(page, "constructor");
  await ask(page, "medicamentos");
  await expect(medicines.getByRole("button", { expanded: true })).toBeInViewport();

  await page.goto(TABLET);
  await expect(home(page)).toBeVisible();
  // Section names and paths mostly differ: "guardia", for one, leads to /paciente/medico-ahora.
  for (const [section, path] of [
    ["historial", "historial"],
    ["leer", "documentos"],
    ["medicos", "especialistas"],
    ["guardia", "medico-ahora"],
    ["avances", "biblioteca"],
    ["pastillas", "tratamientos"],
  ] as const) {
    await ask(page, section);
    await expect(page).toHaveURL(`/paciente/${path}`);
    const back = page.getByRole("button", { name: /^Volver/ });
    // Polled because there is no bounding box until the button is visible.
    await expect.poll(async () => (await back.boundingBox())?.height).toBeGreaterThanOrEqual(56);
    await back.click();
    await expect(home(page)).toBeVisible();
  }

  // His account's menu leads further.
  for (const path of ["/paciente/mas", "/paciente/informes", "/cuidador", "/paciente/chat"]) {
    await page.goto(path);
    await page.getByRole("button", { name: /^Volver/ }).click();
    await expect(home(page)).toBeVisible();
  }
});

test("the list of conversations that he left open takes no press once the tablet is turned", async ({
  page,
}) => {
  // The list is opened upright and the screen then turned on its side. A click fails if another
  // element would receive it, so pressing Volver also proves that nothing left open lies over it.
  await page.setViewportSize({ width: 800, height: 1280 });
  await page.goto(TABLET);
  await expect(home(page)).toBeVisible();
  await page.goto("/paciente/chat");
  await button(page, "Conversaciones").click();
  await page.setViewportSize({ width: 1280, height: 800 });
  await button(page, "Volver").click();
  await expect(home(page)).toBeVisible();
});

test.describe("the doctors' messages", () => {
  test.use({ allFeatures: true });

  test("lead him back one step at a time, by the same button", async ({ page }) => {
    await page.goto(TABLET);
    await expect(home(page)).toBeVisible();
    await page.goto("/medical-chat");
    await button(page, "Abrir Chat").click();
    await expect(page.getByRole("log")).toBeVisible();
    const back = page.getByRole("button", { name: /volver/i });
    // Both presses land on the same button, which stays in place between the two views. If the
    // second counted as a further step, /medical-chat would be left behind, hence the check of the
    // address.
    await back.dblclick();
    await expect(button(page, "Abrir Chat")).toBeVisible();
    await expect(page).toHaveURL("/medical-chat");
    await expect(page.getByRole("navigation")).toBeHidden();
    await back.click();
    await expect(home(page)).toBeVisible();
  });
});

const signOutQuestion = (page: Page) => page.getByRole("alertdialog", { name: "Cerrar sesión" });

test("whatever signs him out asks first, also without a line, and what he was typing is asked about too", async ({
  page,
}) => {
  await page.goto(TABLET);
  await expect(home(page)).toBeVisible();
  const signOut = button(page, /^Cerrar sesión$/i);
  // Both ways to the sign-out button are tried, and on the treatments page his name has to be
  // pressed first to reach it. Declining leaves him signed in for the next round.
  for (const path of ["/paciente/tratamientos", "/paciente/mas"]) {
    await page.goto(path);
    if (path === "/paciente/tratamientos") await button(page, "Antonio Ruiz Serrano").click();
    await signOut.click();
    await button(signOutQuestion(page), "Quedarme aquí").click();
    await expect(signOutQuestion(page)).toBeHidden();
  }

  await page.goto("/paciente/historial");
  await button(page, "Editar información").first().click();
  const name = page.getByLabel("Nombre completo");
  await name.fill("Antonio");
  // An update has taken the older files away.
  await page.route("**/hashed/**", (route) => route.abort());
  const unsaved = page.getByRole("alertdialog", { name: "Cambios sin guardar" });
  // Cancelar comes first because it keeps him on the page, with the typed name intact, so the
  // second round can go through both questions again and leave with Salir.
  for (const answer of ["Cancelar", "Salir"]) {
    await signOut.click();
    await button(signOutQuestion(page), "Cerrar sesión").click();
    await expect(name).toHaveValue("Antonio");
    await button(unsaved, answer).click();
  }
  await expect(page).toHaveURL("/login");
});

test("a session that ends by itself asks nothing, nor does a deleted account", async ({ page, backend }) => {
  await page.goto(TABLET);
  await expect(home(page)).toBeVisible();
  await page.goto("/paciente/mas");
  await button(page, /^Cerrar sesión$/i).click();
  await expect(signOutQuestion(page)).toBeVisible();
  // The session ends while the question is still open. The question must go away with it and not
  // hold up the move to the login page.
  backend.refuse("GET /api/auth/me", 401);
  await comeBackToPage(page);
  await expect(page).toHaveURL("/login");
  await expect(signOutQuestion(page)).toBeHidden();

  // Without this the next visit would still be told that there is no session.
  backend.restore("GET /api/auth/me");
  await page.goto(TABLET);
  await expect(home(page)).toBeVisible();
  await page.goto("/paciente/mas");
  await button(page, /^Mis datos/i).click();
  await page.getByRole("checkbox", { name: /Entiendo que mi cuenta/ }).check();
  await button(page, "Eliminar mi cuenta").click();
  await expect(page).toHaveURL("/login");
});

test("closing the readings sheet reads the overview again", async ({ page, backend }) => {
  await page.goto(TABLET);
  await expect(page.locator("#sh-controls")).toBeVisible();
  await ask(page, "anotar");
  await expect(page.getByText("Mis controles de salud")).toBeVisible();
  // Listening starts before going back, or the request could pass unnoticed and the wait would
  // never end.
  const reloaded = backend.nextAsked("GET /api/me/documents");
  await page.goBack();
  await reloaded;
  await expect(home(page)).toBeVisible();
});

test("a tablet that is never switched off greets by the hour and reads each day's record", async ({
  page,
  backend,
}) => {
  // Both clocks get the same start, and the page's is installed before loading so that its timers
  // run on it.
  const time = new Date("2026-03-25T23:00:00+01:00");
  backend.setClock(time);
  await page.clock.install({ time });
  await page.goto(TABLET);
  await expect(page.getByText("Buenas noches, Antonio")).toBeVisible();
  await expect(page.locator("#sh-meds")).toContainText("Tomas");
  // The first reads must be over before the data changes; otherwise the new values could show at
  // once and prove nothing about the next day.
  await page.waitForLoadState("networkidle");
  backend.answer("GET /api/medications", { reminders: [{ id: 1, medication_name: "Recién recetada" }] });
  await backend.askAs("antonio", "POST /api/patient/profile", { allergies: "Recién descubierta" });
  // Nine hours after 23:00 it is 08:00 on the following day, which changes the greeting and also
  // crosses midnight.
  await pass(page, backend, 9 * 3_600_000);
  await expect(page.getByText("Buenos días, Antonio")).toBeVisible();
  await expect(page.locator("#sh-meds")).toContainText("Recién recetada");
  await expect(page.locator("#sh-allergies")).toContainText("Recién descubierta");
});

/*
 * Checks what happens when one account looks after several people: who is shown, for whom requests
 * are sent, and which data stay the account's own. The target header on the recorded requests
 * tells whose data were asked for, and its absence means the signed-in person's. Profile answers
 * can be held back for one person, so tests can switch people while an answer is under way, with
 * an observer in the page noting any wrong name. Further tests cover people without relatives, the
 * managing of relatives, missed doses and the contact data.
 */
import type { Page } from "@playwright/test";
import type { Asked, TestBackend } from "../../backend";
import { expect, test } from "../../fixture";
import { button } from "../../steps";

const target = (request: Asked | undefined) => request?.headers["x-target-patient-id"];

/** Holds back the medical profile of one person alone; without an id, the signed-in person's. */
function holdProfile(backend: TestBackend, person?: string) {
  // A promise runs its executor at once, so release is already the real resolver when it is
  // returned. The empty function only satisfies the compiler until then.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  backend.answer("GET /api/patient/profile", async (request, proceed) => {
    // Only requests for this person wait. Without a person the comparison is with undefined, which
    // matches requests that carry no target header. Once released, the promise stays resolved, so
    // later requests pass straight through.
    if (target(request) === person) await released;
    return proceed();
  });
  return { release };
}

/** Looks at every change of the page, and keeps what stood in the bar under the wrong person's name. */
async function watchForMixing(page: Page): Promise<string[]> {
  // The caller gets this very array, and it goes on filling while the test runs. It must therefore
  // be read at the end, not when the function returns.
  const mixed: string[] = [];
  // Call this before the first page loads. The exposed function and the init script both survive
  // reloads, so the watch goes on after each one.
  await page.exposeFunction("reportMixing", (shown: string) => mixed.push(shown));
  await page.addInitScript(() => {
    new MutationObserver(() => {
      const bar = document.querySelector("header");
      // Button titles are attributes and missing from textContent, so they are gathered
      // separately. For the same reason the observer listens to attributes as well.
      const titles = [...(bar?.querySelectorAll("button") ?? [])].map((button) => button.title);
      const shown = [bar?.textContent, ...titles].join(" ");
      // The status pill decides who counts as wrong: while it names Antonio, her name or address
      // may not stand in the bar; otherwise his may not.
      const actsForFather = document.querySelector("[role=status]")?.textContent?.includes("Antonio");
      const wrong = actsForFather ? /Marta|family@/ : /Antonio|antonio@/;
      if (wrong.test(shown))
        (window as unknown as { reportMixing: (shown: string) => void }).reportMixing(shown);
    }).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  });
  return mixed;
}

test.describe("on a computer", () => {
  // Wide enough for the computer's bar, whose buttons carry the names being watched.
  test.use({ viewport: { width: 1600, height: 900 } });

  test("a daughter acts for her father and comes back, however late the answers arrive", async ({
    page,
    backend,
    signIn,
  }) => {
    const mixed = await watchForMixing(page);
    // Whoever is acted for, the session is the daughter's.
    backend.answer("GET /api/auth/me", { username: "family@demo.test" });
    // Her own profile is held before she signs in, so the bar first has only her address to show.
    const hers = holdProfile(backend);
    await signIn("family");
    await page.getByRole("button", { name: "Marta" }).click();
    await expect(button(page, "family@demo.test")).toBeVisible();

    const his = holdProfile(backend, "pac-antonio");
    await page.getByRole("button", { name: "Cambiar perfil" }).click();
    await page.getByRole("button", { name: "Antonio" }).click();
    await expect(page.getByRole("status")).toContainText("Administrando a Antonio (Padre)");
    // The check that follows takes the pill's top plus 40 px: with a top of 8, the navigation may
    // not begin above 48.
    const [pill, bar] = [page.getByRole("status"), page.getByRole("navigation").first()];
    // It lies on no page, and on nothing in the bar.
    expect((await pill.boundingBox())!.y + 40).toBeLessThanOrEqual((await bar.boundingBox())!.y);
    // Her record arrives after she has switched to her father. The bar must keep his name, short
    // at first, then in full once his own record is released.
    hers.release();
    await expect(button(page, "Antonio")).toBeVisible();
    his.release();
    await expect(button(page, "Antonio Ruiz Serrano")).toBeVisible();

    // The choice outlives a reload; this time his record is still on its way when she leaves.
    const late = holdProfile(backend, "pac-antonio");
    await page.reload();
    await page.getByRole("status").getByRole("button", { name: "Cambiar" }).click();
    await page.getByRole("button", { name: "Marta" }).click();
    await expect(button(page, "Marta Ruiz Navarro")).toBeVisible();
    // Now the reverse: his record arrives when she is already herself again, and it must not
    // replace her name.
    late.release();
    await button(page, "Marta Ruiz Navarro").click();
    await expect(page.getByText("family@demo.test")).toBeVisible();
    await expect(page.getByRole("status")).toBeHidden();

    // The last profile request carries no target, so returning to herself also ended acting for
    // him in what is sent.
    expect(target(backend.asked("GET /api/patient/profile").at(-1))).toBeUndefined();
    // Covers every change seen since the start, including moments too short for the checks above
    // to notice.
    expect(mixed).toEqual([]);
  });
});

test.describe("whoever looks after nobody is not asked", () => {
  test.use({ expectedError: /Could not load the family profiles/ });

  // Each answer is a function that builds a new Response, because the body of a Response can be
  // read only once.
  for (const [situation, answer] of [
    ["only the own profile", () => Response.json({ profiles: [{ user_id: "pac-lucia", is_self: true }] })],
    ["an empty list", () => Response.json({})],
    ["a list that cannot be loaded", () => new Response("", { status: 500 })],
  ] as const) {
    test(situation, async ({ page, backend, signIn }) => {
      backend.answer("GET /api/auth/profiles", answer);
      await signIn("patient");
      // Reaching the home without choosing anybody shows that the chooser was skipped in all three
      // situations, even when the list fails to load.
      await expect(page.getByRole("heading", { name: /Tu salud/ })).toBeVisible();
      expect(backend.asked("GET /api/auth/profiles")).toHaveLength(1);
      expect(target(backend.asked("GET /api/patient/profile")[0])).toBeUndefined();

      await page.goto("/paciente/mas");
      // Waiting for the sign-out button ensures that the options have been drawn before the switch
      // button is declared absent.
      await expect(page.getByRole("button", { name: "Cerrar Sesión" })).toBeVisible();
      await expect(page.getByRole("button", { name: "Cambiar perfil" })).toBeHidden();
    });
  }
});

test("missed doses cover no name, and the bar under a relative's nothing that is scrolled to", async ({
  page,
  backend,
  signIn,
}) => {
  const noon = new Date("2026-03-25T12:00:00+01:00");
  // Backend and page get the same noon. If they differed, the number of doses counted as missed
  // would depend on when the test runs.
  backend.setClock(noon);
  await page.clock.install({ time: noon });
  await signIn("family", "/paciente/tratamientos");
  const missed = (await page.getByText("1 toma pendiente").boundingBox())!;
  const name = (await page.getByText("Antonio", { exact: true }).boundingBox())!;
  // The notice must start below the name: with the name at 300 and 20 px high, it may not start
  // above 320.
  expect(missed.y).toBeGreaterThanOrEqual(name.y + name.height);

  await button(page, "Carmen").click();
  await page.goto("/paciente/tratamientos");
  const row = page.getByText("Omeprazol").first();
  // Going to the bottom first makes the row come in from above, so "nearest" aligns it with the
  // upper edge, exactly where the fixed bar could cover it.
  await row.evaluate((medicine) => {
    scrollTo(0, document.body.scrollHeight);
    medicine.scrollIntoView({ block: "nearest" });
  });
  const bar = (await page.getByRole("banner").boundingBox())!;
  expect((await row.boundingBox())!.y).toBeGreaterThanOrEqual(bar.y + bar.height);
});

test("relatives are created, linked and removed", async ({ page, backend, signIn }) => {
  await signIn("patient", "/paciente/mas");
  await page.getByRole("button", { name: "Red familiar" }).click();
  await expect(page.getByRole("heading", { name: "Administrar perfiles" })).toBeVisible();

  await page.getByRole("button", { name: "Agregar familiar" }).click();
  await page.getByRole("button", { name: "Créala aquí mismo" }).click();
  // The surrounding spaces are deliberate; the address registered below has to arrive without
  // them.
  await page.getByLabel("Correo del familiar").fill(" abuela@demo.test ");
  await page.getByLabel("Contraseña nueva").fill("abuela-1234");
  await page.getByLabel("Parentesco").selectOption("Abuela");

  // A refused account is not linked.
  backend.refuse("POST /api/auth/register", 422, [{ msg: "value is not valid" }]);
  await page.getByRole("button", { name: "Crear y vincular" }).click();
  await expect(page.getByRole("alert")).toHaveText("No se pudo crear la cuenta");
  expect(backend.asked("POST /api/auth/profiles/link")).toHaveLength(0);

  backend.restore("POST /api/auth/register");
  await page.getByRole("button", { name: "Crear y vincular" }).click();
  await expect(page.getByText("Abuela", { exact: true })).toHaveCount(2);
  // The last request is taken because the refused attempt was recorded too.
  const registered = backend.asked("POST /api/auth/register").at(-1)!;
  expect(registered.body).toEqual({ username: "abuela@demo.test", password: "abuela-1234", role: "patient" });
  // The new account is registered without the session of the person who creates it.
  expect(registered.headers.authorization).toBeUndefined();

  const remove = page.getByRole("button", { name: "Quitar perfil" });
  // Applies to one dialog only. A permanent handler would also answer the later ones, which have
  // to be accepted.
  page.once("dialog", (dialog) => dialog.dismiss());
  await remove.click();
  expect(backend.asked("DELETE /api/auth/profiles/:id")).toHaveLength(0);

  backend.refuse("DELETE /api/auth/profiles/:id", 403);
  // Stays in place for both remaining attempts: the one the backend refuses and the one that
  // succeeds.
  page.on("dialog", (dialog) => dialog.accept());
  await remove.click();
  await expect(page.getByRole("alert")).toHaveText("No se pudo quitar el perfil");

  backend.restore("DELETE /api/auth/profiles/:id");
  await remove.click();
  await expect(remove).toBeHidden();
  await page.getByRole("button", { name: "Listo" }).click();
  await expect(page.getByRole("heading", { name: /Tu salud/ })).toBeVisible();
});

test("the bell names the relatives' missed doses and leads to their plan", async ({
  page,
  backend,
  signIn,
}) => {
  // The name is an address here, so the bell has to show the part before the @. The 125 minutes
  // must read as 2 h 5 min.
  const alert = {
    patient_id: "pac-carmen",
    patient_name: "carmen@demo.test",
    relationship: "Madre",
    dosage: "",
    scheduled_time: "08:00",
    minutes_late: 125,
  };
  const alerts = Array.from({ length: 10 }, (_, id) => ({ ...alert, medication_id: `m${id}` }));
  // Exactly 120 minutes must read as 2 h, with no minutes after it, and the dosage follows the
  // word for the medicine.
  alerts[1] = { ...alerts[1]!, dosage: "20 mg", minutes_late: 120 };
  // Without a relationship the brackets have to go as well.
  alerts[2] = { ...alerts[2]!, relationship: "" };
  // Takes the delay out of a copy, leaving an alert that says when the dose was due but not how
  // late it is.
  const { minutes_late: _unknown, ...undated } = alert;
  // Nine alerts and the undated one make ten, the smallest number the badge shortens to 9+.
  backend.answer("GET /api/caregiver/medication-alerts", {
    alerts: [...alerts.slice(0, 9), { ...undated, medication_id: "m9" }],
  });
  await signIn("family");
  await page.getByRole("button", { name: "Marta" }).click();

  const bell = page.getByRole("button", { name: "Notificaciones y avisos de salud" });
  await expect(bell).toHaveText("9+");
  await bell.click();
  const panel = page.getByRole("dialog", { name: "Notificaciones y avisos de salud" });
  const entries = panel.getByRole("listitem");
  await expect(entries.nth(0)).toContainText(
    "carmen (Madre) no ha marcado su medicaciónProgramado a las 08:00 · hace 2 h 5 min",
  );
  await expect(entries.nth(1)).toContainText("medicación 20 mgProgramado a las 08:00 · hace 2 h");
  await expect(entries.nth(2)).toContainText("carmen no ha marcado su medicación");
  // After the time, neither a dot nor a digit may follow up to the end of the entry, so no delay
  // is made up.
  await expect(entries.nth(9)).toHaveText(/Programado a las 08:00[^·\d]*$/);
  // Refused before the click, so the alerts already loaded are all that the next steps can draw
  // on.
  backend.refuse("GET /api/caregiver/medication-alerts", 503);
  await entries.nth(0).click();

  await expect(page).toHaveURL(/\/paciente\/tratamientos$/);
  await expect(page.getByRole("status").filter({ hasText: "Administrando a carmen (Madre)" })).toBeVisible();
  // Following the entry also switches the person: the latest profile request must name Carmen as
  // its target. It is polled because the request may come after the change of page.
  await expect.poll(() => target(backend.asked("GET /api/patient/profile").at(-1))).toBe("pac-carmen");

  // The alerts are the caregiver's own: acting for somebody loses none of them.
  await page.getByRole("button", { name: "Inicio", exact: true }).click();
  await expect(bell).toHaveText("9+");
  // While they can't be read again, nobody knows how late a dose is by now.
  await bell.click();
  await expect(panel.getByRole("alert")).toContainText("No se pudieron cargar los datos");
  // Only white space may stand between the time and the link, so the delays known earlier are gone
  // while the entries themselves remain.
  await expect(entries.nth(0)).toContainText(/Programado a las 08:00\s*Ver sus tratamientos/);

  // A reload drops the alerts kept so far. With nothing to show, the panel must report the failure
  // and not claim that there are no notices.
  await page.reload();
  await bell.click();
  await expect(panel.getByRole("alert")).toBeVisible();
  await expect(panel).not.toContainText("No tienes notificaciones nuevas");
  backend.answer("GET /api/caregiver/medication-alerts", { alerts: [] });
  await panel.getByRole("button", { name: "Reintentar" }).click();
  await expect(panel).toContainText("No tienes notificaciones nuevas");

  // This request is left unanswered. Waiting is a third state, which may not look like an empty
  // list either.
  backend.hold("GET /api/caregiver/medication-alerts");
  await page.reload();
  await bell.click();
  await expect(panel).toContainText("Cargando...");
  await expect(panel).not.toContainText("No tienes notificaciones nuevas");
});

test("the account's contact data stay the daughter's own while she acts for her father", async ({
  page,
  backend,
  signIn,
}) => {
  // Refused from the start, so the form opens without the account's data. It is restored only
  // after the missing save button has been checked.
  backend.refuse("GET /api/auth/account", 500);
  await signIn("family");
  await page.getByRole("button", { name: "Antonio" }).click();
  await page.getByRole("button", { name: "Mi cuenta" }).last().click();
  await page.getByRole("button", { name: "Correo y teléfono de la cuenta" }).click();

  // What was not loaded cannot be saved: that would delete the telephone.
  await expect(page.getByRole("alert")).toBeVisible();
  await expect(page.getByRole("button", { name: "Guardar" })).toBeHidden();
  backend.restore("GET /api/auth/account");
  await page.getByRole("button", { name: "Reintentar" }).click();
  await expect(page.getByLabel("Teléfono (opcional)")).toHaveValue("+34 600 333 444");
  await expect(page.getByText("Correo confirmado.")).toBeVisible();

  const email = page.getByLabel("Correo electrónico");
  // An address made of spaces counts as empty and cannot be saved.
  await email.fill("   ");
  await expect(page.getByRole("button", { name: "Guardar" })).toBeDisabled();
  await email.fill("marta@nuevo.test");
  // Here the spaces mean that the telephone is to be removed: the body below carries an empty
  // string for it.
  await page.getByLabel("Teléfono (opcional)").fill("  ");
  await page.getByRole("button", { name: "Guardar" }).click();
  await expect(
    page.getByText("Te hemos enviado un enlace a marta@nuevo.test para confirmarlo."),
  ).toBeVisible();
  const saved = backend.asked("PUT /api/auth/account/contact")[0];
  expect(saved?.body).toEqual({ email: "marta@nuevo.test", phone: "" });
  // She is still acting for her father, yet the change must go out without a target, or it would
  // concern his account.
  expect(target(saved)).toBeUndefined();

  // The answer succeeds but reports that nothing was sent, and the page must say so instead of
  // announcing a new link.
  backend.answer("POST /api/auth/send-verification", { sent: false });
  await page.getByRole("button", { name: "Enviar el enlace otra vez" }).click();
  await expect(page.getByText(/Ya te lo enviamos hace un momento/)).toBeVisible();
});

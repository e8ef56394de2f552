/*
 * Checks what becomes of pages left open for hours or days, when sessions run out and data grows
 * old. Time passes through Playwright's clock, which must be installed before the page loads, and
 * a return to the page is played by comeBackToPage. Most tests turn on the request behind ME: the
 * backend refuses or answers it, and the test then looks at the address, at what is still on
 * screen, or at how often it was asked. A 401 there counts as an ended session, while other
 * failures must change nothing. The last tests check that stale content is replaced.
 */
import type { Page } from "@playwright/test";
import type { TestBackend } from "../backend";
import { desktop, expect, test } from "../fixture";
import { afterLateAnswers, button, comeBackToPage, press } from "../steps";

const DAY = 24 * 3600;
const ME = "GET /api/auth/me";

async function comeBack(page: Page, backend: TestBackend) {
  // The wait is set up before the return that causes the request; afterwards it could miss it. It
  // also means this helper only suits pages that do ask on a return: elsewhere it would hang, so
  // tests that expect no request call comeBackToPage directly.
  const asked = backend.nextAsked(ME);
  await comeBackToPage(page);
  await asked;
  await afterLateAnswers(page);
}

test("a page that is always in view renews its session", async ({ page, backend }) => {
  await page.clock.install();
  // Session storage belongs to an origin and a tab. This address gives the tab the site's origin,
  // so the token can be stored before the app is opened and reads it.
  await page.goto("/robots.txt");
  await page.evaluate(
    (token) => sessionStorage.setItem("med_token", token),
    backend.tokenFor("patient@demo.test", 7 * DAY),
  );
  await page.goto("/paciente");
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  // A leap in time would cut off what is still being read.
  await page.waitForLoadState("networkidle");
  expect(backend.asked("POST /api/auth/refresh")).toEqual([]);
  const renewed = backend.nextAsked("POST /api/auth/refresh");
  // The token lasts 7 days, so after 13 hours it still has over 6 days left. The renewal therefore
  // comes long before the end, and without any return to the page.
  await page.clock.fastForward("13:00:00");
  await renewed;
});

test("an ended session is noticed on the return to the family app, and nothing else ends one", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("family", "/familia");
  const header = page.getByRole("banner");
  await expect(header).toBeVisible();
  for (const status of [403, 500, 503]) {
    // Each refusal replaces the one before, and each gets a return of its own.
    backend.refuse(ME, status);
    await comeBack(page, backend);
  }
  backend.answer(ME, (_asked, _proceed, hangUp) => {
    hangUp();
    return new Response();
  });
  await comeBack(page, backend);
  let refusals = 1;
  // Only the first request is refused: refusals is 1, so the test 1 > 0 holds and leaves 0; the
  // next finds 0 > 0 false and goes through to the backend. A single 401 must not end the session.
  backend.answer(ME, (_asked, proceed) => (refusals-- > 0 ? Response.json({}, { status: 401 }) : proceed()));
  await comeBack(page, backend);
  // No return precedes this request: the page asks a second time by itself before believing the
  // refusal.
  await backend.nextAsked(ME);
  await afterLateAnswers(page);
  // Stands for all the cases above, as a session ended by any of them would have led away from
  // /familia.
  await expect(header).toBeVisible();
  await expect(page).toHaveURL(/\/familia$/);

  // Now every request is refused, so asking again brings no rescue.
  backend.refuse(ME, 401);
  await comeBackToPage(page);
  await expect(page).toHaveURL(/\/login$/);
});

test("a tablet that is always in view notices within the hour that its session has ended", async ({
  page,
  backend,
}) => {
  await page.clock.install();
  await page.goto("/mayor?login=TABLETA-82");
  await expect(page.locator("#sh-meds")).toContainText("Metformina");
  await page.waitForLoadState("networkidle");
  backend.refuse(ME, 401);
  const asked = backend.nextAsked(ME);
  // fastForward jumps and fires the timers that are due at most once. The runFor below then lets
  // ten seconds pass timer by timer, for whatever the first refusal has set going.
  await page.clock.fastForward("01:00:00");
  await asked;
  await afterLateAnswers(page);
  await page.clock.runFor(10_000);
  await expect(page).toHaveURL(/\/login$/);
});

test("a forgotten tab goes on with the session that another one has renewed", async ({
  page,
  context,
  backend,
  signIn,
}) => {
  // Two lifetimes, 691,200 and 777,600 seconds, give two different tokens, so the test can tell
  // which one the tab has taken over.
  const [atReturn, inView] = [8, 9].map((days) => backend.tokenFor("patient@demo.test", days * DAY));
  const own = () => page.evaluate(() => sessionStorage.getItem("med_token"));
  const keep = (where: Page, token: string) =>
    where.evaluate((token) => localStorage.setItem("med_keep", token), token);
  await signIn("patient", "/paciente/mas");
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  // A new password has ended the tab's own.
  backend.answer(ME, ({ headers }, proceed) =>
    [atReturn, inView].includes(headers.authorization!.slice("Bearer ".length))
      ? proceed()
      : Response.json({}, { status: 401 }),
  );
  // The browser tells a page only what others have stored.
  await keep(page, atReturn!);
  // The tab wrote this token itself and so got no storage event; it has to find it on the return.
  await comeBack(page, backend);
  await expect.poll(own).toBe(atReturn);

  const other = await context.newPage();
  await other.goto("/robots.txt");
  // Written from another page of the same origin, this one does reach the first tab as an event,
  // so no return is needed.
  await keep(other, inView!);
  await expect.poll(own).toBe(inView);
  await afterLateAnswers(page);
  await expect(page).toHaveURL(/\/paciente\/mas$/);
  expect(await page.evaluate(() => localStorage.getItem("med_keep"))).toBe(inView);
});

test("a session that has ended leaves a half-filled registration alone, and leads away from where it is needed", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("patient", "/paciente/mas");
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  await page.waitForLoadState("networkidle");
  backend.refuse(ME, 401);
  // Taken before the registration opens. The same count afterwards shows that neither opening it
  // nor the return asked about the session.
  const asked = backend.asked(ME).length;
  await page.goto("/registro/medico");
  const name = page.getByRole("textbox").first();
  await name.pressSequentially("Elena");
  await comeBackToPage(page);
  await afterLateAnswers(page);
  await expect(name).toHaveValue("Elena");
  expect(backend.asked(ME)).toHaveLength(asked);

  await page.goto("/legal/terminos");
  await press(page, "Volver");
  await expect(page).toHaveURL(/\/login$/);
});

test("whoever has something to lose is asked, once for each return", async ({ page, backend, signIn }) => {
  // Also where the account has never been read.
  backend.refuse(ME, 503);
  await signIn("doctor", "/medico/horarios");
  await page.getByLabel("Duración de cada cita (min)").fill("25");
  // The 503 let the doctor stay and fill in the field; only the 401 means that the session has
  // ended.
  backend.refuse(ME, 401);
  const question = page.getByRole("alertdialog");
  // The second round shows that “Cancelar” silences the question only until the next return, and
  // the wait inside each round that it doesn't come back before then.
  for (const _return of [1, 2]) {
    await comeBackToPage(page);
    await press(question, "Cancelar");
    await expect(question).toBeHidden();
    await afterLateAnswers(page);
    await expect(question).toBeHidden();
  }
  await expect(page.getByLabel("Duración de cada cita (min)")).toHaveValue("25");
  await comeBackToPage(page);
  await press(question, "Salir");
  await expect(page).toHaveURL(/\/login$/);
});

test.describe("where the conversations are refused as well", () => {
  test.use({ expectedError: /Error fetching sessions/ });

  test("whoever stays to copy something is left in peace until the next return", async ({
    page,
    backend,
    signIn,
  }) => {
    const conversations = "GET /api/sessions";
    backend.refuse(conversations, 401);
    await page.clock.install();
    await signIn("patient", "/paciente/historial");
    await button(page, "Editar información").first().click();
    await page.getByLabel("Peso (kg)").fill("63");
    await page.waitForLoadState("networkidle");
    backend.refuse(ME, 401);
    await comeBackToPage(page);
    await press(page.getByRole("alertdialog"), "Cancelar");
    const checks = backend.asked(ME).length;
    // The conversations are read again within the minute and refused with 401 once more. Waiting
    // for that makes the final count meaningful: a refusal did arrive, and still no new check was
    // made.
    const readAgain = backend.nextAsked(conversations);
    await page.clock.runFor(61_000);
    await readAgain;
    await afterLateAnswers(page);
    expect(backend.asked(ME)).toHaveLength(checks);
  });
});

test("a verifier's ended session leaves an emergency address open", async ({ page, backend, signIn }) => {
  const { emergency_url } = await backend.askAs("antonio", "GET /api/patient/profile");
  // Only the path is kept, so the page opens on the site under test whatever host the profile's
  // link carries.
  const { pathname } = new URL(emergency_url);
  backend.refuse(ME, 401);
  await signIn("verifier", pathname);
  await expect(page.getByRole("heading", { name: "Antonio Ruiz Serrano" })).toBeVisible();
  await comeBackToPage(page);
  await afterLateAnswers(page);
  await expect(page).toHaveURL(pathname);
});

test("after a night without a connection the medicines are today's within a minute", async ({
  page,
  backend,
}) => {
  await page.clock.install();
  await page.goto("/mayor?login=TABLETA-82");
  const medicines = page.locator("#sh-meds");
  await expect(medicines).toContainText("Metformina");
  await page.waitForLoadState("networkidle");
  backend.refuse("GET /api/medications", 503);
  const tried = backend.nextAsked("GET /api/medications");
  await page.clock.fastForward("24:00:00");
  await tried;
  await afterLateAnswers(page);
  // Replaced only after a failed try, so the new list can come only from a later one. The 61
  // seconds leave room for one try a minute, and a different medicine tells it from yesterday's
  // list.
  backend.answer("GET /api/medications", [{ id: 1, medication_name: "Ramipril", is_active: true }]);
  await page.clock.runFor(61_000);
  await expect(medicines).toContainText("Ramipril");
  await expect(medicines).not.toContainText("Metformina");
});

test("the week that a caregiver has left open is this one", async ({ page, backend, signIn }) => {
  let taken = 100;
  // The function reads taken at each request, so setting it to 40 changes the next answer without
  // a new rule. The same goes for reading in the follow-up test.
  backend.answer("GET /api/family/summary/:patient", () => Response.json({ lines: [`Tomó el ${taken} %.`] }));
  await page.clock.install();
  await signIn("family", "/familia");
  await press(page, "La semana de Antonio");
  await expect(page.getByText("Tomó el 100 %.")).toBeVisible();
  await page.waitForLoadState("networkidle");
  taken = 40;
  await page.clock.fastForward("24:00:00");
  await expect(page.getByText("Tomó el 40 %.")).toBeVisible();
});

test("the doctor on call and the follow-up are up to date on the return", async ({
  page,
  backend,
  signIn,
}) => {
  let reading = "150/95";
  backend.answer("GET /api/doctor/followup", () =>
    Response.json([{ patient_id: "1", name: "Antonio", latest: { blood_pressure: { display: reading } } }]),
  );
  // Refused at first so that the dock is absent; its appearance later proves that the return asked
  // again.
  backend.refuse("GET /api/doctor/on-call", 503);
  await signIn("doctor", "/medico/seguimiento");
  await expect(page.getByText("150/95")).toBeVisible();
  const dock = page.getByRole("complementary", { name: "Guardia 24/7" });
  await expect(dock).toBeHidden();
  reading = "125/80";
  backend.restore("GET /api/doctor/on-call");
  await comeBackToPage(page);
  await expect(page.getByText("125/80")).toBeVisible();
  await expect(dock).toBeVisible();
});

test.describe("a recording", () => {
  test.use({ ...desktop, permissions: ["microphone"] });

  test("is not broken off by an ended session", async ({ page, backend, signIn }) => {
    await signIn("doctor", "/medico");
    await page.getByRole("main").getByRole("button", { name: "Transcribir consulta" }).click();
    await press(page, "Empezar a grabar");
    await expect(page.getByText("Grabando…")).toBeVisible();
    const asked = backend.asked(ME).length;
    await comeBackToPage(page);
    await afterLateAnswers(page);
    // With no request made while recording, no refusal can arrive to interrupt it.
    expect(backend.asked(ME)).toHaveLength(asked);
  });
});

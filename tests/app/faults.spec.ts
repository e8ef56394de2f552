/*
 * Makes single scripts of the app impossible to fetch and checks how far the damage spreads.
 * breakScript aborts requests for one named script and hands back mend, which lifts the block so
 * that a retry can succeed. The tests break a screen, a background listener or a sheet, then use
 * the parts around it, which must go on working. Two more tests store malformed session data
 * before the app starts and expect the chat to open regardless.
 */
import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../fixture";
import { press } from "../steps";

// Matches any message that isn't empty, since the aborted scripts make the page report errors.
test.use({ expectedError: /./ });

/** Until `mend` is called, the script of this name can't be fetched. */
async function breakScript(page: Page, name: string) {
  // The wildcard stands for the part of the file name that follows the script's own name. The
  // block must be set before the page asks for the script, so tests call this before signing in.
  const address = `**/hashed/${name}-*.js`;
  await page.route(address, (route) => route.abort());
  return { mend: () => page.unroute(address) };
}

const retry = (page: Page) => page.getByRole("button", { name: "Reintentar" });

test.describe("a patient's screen that fails", () => {
  test.use({ timezoneId: "UTC", medicationAlarm: "on" });

  test("leaves the alarm ringing and the tab bar leading on", async ({ page, backend, signIn }) => {
    const time = "08:00";
    // The clock is set before the app loads. With the time zone fixed to UTC, 08:00Z is also 08:00
    // on the page, the very minute of the untaken dose below.
    await page.clock.install({ time: `2026-03-25T${time}:00Z` });
    backend.answer("GET /api/medications", {
      date: "hoy",
      reminders: [{ id: 1, doses: [{ time, taken: false }] }],
    });
    await breakScript(page, "MisCitas");
    await signIn("patient", "/paciente/citas");
    await expect(page.getByText("Ha ocurrido un error inesperado")).toBeVisible();
    await press(page, "RECORDAR EN 10 MIN");
    await page.getByRole("navigation").last().getByRole("button", { name: "Mi cuenta" }).click();
    await expect(page.getByRole("button", { name: "Cambiar contraseña" })).toBeVisible();
  });
});

test("the listener for calls fails unseen, and comes back with the connection", async ({ page, signIn }) => {
  const listener = await breakScript(page, "FamilyIncomingCall");
  // Listening starts before the sign-in, as the message may come while the page is still loading.
  const caught = page.waitForEvent("console", (message) => message.text().startsWith("ErrorBoundary"));
  await signIn("patient", "/paciente/mas");
  await caught;
  await expect(page.getByRole("button", { name: "Cambiar contraseña" })).toBeVisible();
  await expect(retry(page)).toBeHidden();
  await listener.mend();
  const fetched = page.waitForResponse("**/hashed/FamilyIncomingCall-*.js*");
  // Nothing is pressed here: the event alone must make the page fetch the script again.
  await page.evaluate(() => dispatchEvent(new Event("online")));
  await fetched;
});

test("a second try at a screen does not accept an invitation again", async ({ page, backend, signIn }) => {
  backend.answer("POST /api/family/invites/accept", { patient_name: "Carmen" });
  const screen = await breakScript(page, "CaregiverDashboard");
  await signIn("patient", "/paciente?invitacion=ABC123");
  await expect(retry(page)).toBeVisible();
  await screen.mend();
  await retry(page).click();
  await expect(page.getByRole("heading", { level: 1 })).not.toHaveText("Ha ocurrido un error inesperado");
  // Counted over the first load and the retry together, so a retry that repeated the request would
  // give 2.
  expect(backend.asked("POST /api/family/invites/accept")).toHaveLength(1);
});

for (const [key, value] of [
  ["telau_active_profile", { targetPatientId: "pac-carmen", activeProfile: { name: { first: "Carmen" } } }],
  ["chatMessages", [null, { type: "user", text: { es: "Hola" } }]],
] as const) {
  test(`a stored ${key} of the wrong shape counts as absent`, async ({ page, signIn }) => {
    // An init script runs before the page's own scripts, so the app finds the odd value at its
    // first read.
    await page.addInitScript(([key, text]) => sessionStorage.setItem(key, text), [
      key,
      JSON.stringify(value),
    ] as const);
    await signIn("patient", "/paciente/chat");
    await expect(page.getByRole("textbox", { name: "Escribe tu mensaje" })).toBeVisible();
  });
}

test.describe("in the doctor's workspace", () => {
  test.use(desktop);

  test("neither a sheet nor a screen that fails takes the scribe's notes with it", async ({
    page,
    signIn,
  }) => {
    const goTo = (name: string) => page.getByRole("navigation").getByRole("button", { name }).click();
    const notes = page.getByRole("textbox", { name: "2. Dictado de voz o notas" });
    const sheet = await breakScript(page, "PreventiveCalendar");
    // This script stays broken to the end, while the sheet's is mended halfway. The notes thus
    // have to outlive a failed sheet, a failed screen and the way back.
    await breakScript(page, "DoctorAppointments");
    await signIn("doctor", "/medico");
    await goTo("Mis pacientes");
    await page.getByRole("listitem").getByRole("button", { name: "Andrei Popescu" }).click();
    await press(page, "TELAU Scribe");
    await notes.fill("Tos con flemas.");
    await page.keyboard.press("Escape");

    await press(page, "TELAU Prevención");
    await expect(page.getByRole("status").filter({ hasText: /conexión|conectar/ })).toBeVisible();
    await goTo("Agenda");
    await expect(retry(page)).toBeVisible();
    await goTo("Mis pacientes");
    await sheet.mend();
    await press(page, "TELAU Prevención");
    await expect(page.getByText("Perfil evaluado")).toBeVisible();
    await page.keyboard.press("Escape");
    await press(page, "TELAU Scribe");
    await expect(notes).toHaveValue("Tos con flemas.");
  });
});

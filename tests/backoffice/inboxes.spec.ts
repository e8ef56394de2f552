import { expect, test } from "../fixture";
import { downloaded } from "../steps";

test("what a patient has just asked support can be read; the browser's back returns to the search", async ({
  page,
  backend,
  signIn,
  request,
}) => {
  await request.post("/api/support/chat", {
    headers: { Authorization: `Bearer ${backend.tokenFor("patient@demo.test")}` },
    data: { session_id: "s_1", messages: [{ role: "user", content: "¿Dónde veo mi cita?" }] },
  });
  await signIn("verifier", "/verificador/soporte");
  await page.getByRole("searchbox").fill(" PATIENT@");
  await expect(page.getByRole("button", { name: /Mensajes:/ })).toHaveCount(1);
  await expect(page.getByRole("definition")).toHaveText(["3", "8", "4"]);

  await page.getByRole("button", { name: /Lucía Fernández/ }).click();
  await expect(page.getByText("¿Dónde veo mi cita?")).toBeVisible();
  await expect(page.getByRole("link", { name: "Escribirle por correo" })).toHaveAttribute(
    "href",
    "mailto:patient@demo.test",
  );
  await page.goBack();
  await expect(page.getByRole("searchbox")).toHaveValue(" PATIENT@");
});

test("support's times are read with any zone or none, and an unreadable one shows nothing", async ({
  page,
  backend,
  signIn,
}) => {
  const times = ["2026-03-09T10:00:00", "2026-03-09T12:00:00+02:00", "ayer"];
  backend.answer(
    "GET /api/support/conversations",
    times.map((last_at, user_id) => ({ user_id, last_at, name: null })),
  );
  await signIn("verifier", "/verificador/soporte");
  await expect(page.getByRole("button", { name: /^Usuario/ })).toHaveText([
    /9 mar 2026, 11:00$/,
    /9 mar 2026, 11:00$/,
    /Conversaciones: 0$/,
  ]);
});

test("a lead moves through its states, and one that was not saved goes back", async ({
  page,
  backend,
  signIn,
}) => {
  const CHANGE = "PATCH /api/admin/leads/:id";
  await signIn("verifier", "/verificador/solicitudes");
  const status = page.getByRole("combobox", { name: /Inés Valcárcel/ });
  await expect(page.getByRole("link", { name: "+34 (91) 020-03-01" })).toHaveAttribute(
    "href",
    "tel:+34910200301",
  );

  const saving = backend.hold(CHANGE);
  await status.selectOption("Contactada");
  await expect(status).toHaveValue("contacted");
  await expect.poll(() => backend.asked(CHANGE)).toHaveLength(1);
  backend.refuse(CHANGE, 500);
  await status.selectOption("Cerrada");
  saving.release();
  await expect(page.getByRole("alert")).toHaveText("No se pudo completar la operación.");
  await expect(status).toHaveValue("contacted");
  await page.reload();
  await expect(status).toHaveValue("contacted");

  // One lead's slow answer keeps no other's change waiting.
  backend.hold(CHANGE);
  await status.selectOption("Cerrada");
  await expect.poll(() => backend.asked(CHANGE)).toHaveLength(3);
  await page.getByRole("main").getByRole("combobox").last().selectOption("Nueva");
  await expect.poll(() => backend.asked(CHANGE)).toHaveLength(4);
});

test("the visits' bars stand in proportion, for the period that was chosen last", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("verifier", "/verificador/solicitudes");
  await page.getByRole("tab", { name: "Visitas" }).click();
  const bars = page.getByRole("region", { name: "Páginas vistas" }).getByRole("img");
  await expect(bars).toHaveCount(30);

  backend.answer("GET /api/admin/web-stats", {
    views: 15,
    series: [0, 5, 10].map((views) => ({ day: `d${views}`, views })),
    pages: null,
  });
  await page.getByRole("button", { name: "7 días" }).click();
  await expect(bars).toHaveCount(3);
  expect(await bars.evaluateAll((all) => all.map(({ style }) => style.height))).toEqual([
    "2%",
    "50%",
    "100%",
  ]);
  await expect(page.getByText("Sin datos todavía.")).toHaveCount(5);
  expect(backend.asked("GET /api/admin/web-stats").map(({ query }) => query.days)).toEqual(["30", "7"]);
});

test("the subscribers' file downloads; a refusal is told above the table", async ({
  page,
  backend,
  signIn,
}) => {
  await signIn("verifier", "/verificador/boletines");
  await expect(page.getByRole("heading", { name: "Personas suscritas: 3" })).toBeVisible();
  const file = await downloaded(page, () => page.getByRole("button", { name: "Descargar CSV" }).click());
  expect(file.name).toBe("boletines-telau.csv");
  expect(file.bytes.toString()).toMatch(/unsubscribe_url\r\n"family@demo\.test"/);

  backend.refuse("GET /api/newsletter/subscribers.csv", 500);
  await page.getByRole("button", { name: "Descargar CSV" }).click();
  await expect(page.getByRole("alert")).toHaveText("No se pudo cargar la lista.");
  await expect(page.getByRole("row")).toHaveCount(4);
});

/*
 * Follows a consultation report from the doctor's draft to the patient's screen: correcting,
 * attesting, approving, downloading and translating it. Patients may see a report's text only
 * after approval, and a doctor's unsaved correction must survive polling, failed saves and
 * attempts to leave. The tests hold or refuse requests to stretch the short moments in which these
 * rules could break. The same recording is named "Videollamada 2" for the doctor and "Consulta 2"
 * for the patient.
 */
import type { Locator, Page } from "@playwright/test";
import { desktop, expect, test } from "../fixture";
import { downloaded } from "../steps";
import { ANTONIO, button, LUCIA, press } from "./steps";

test.use(desktop);

const LIST = "GET /api/call-transcriptions";
const card = (page: Page, name: string) => page.getByRole("region", { name });
/**
 * Several cards carry the same buttons, so a press is limited to one card and to the exact name.
 */
const pressIn = (place: Locator, name: string) => place.getByRole("button", { name, exact: true }).click();
const openReports = (page: Page) =>
  page
    .getByRole("banner")
    .getByRole("button", { name: /Informes/ })
    .click();

const download = (place: Locator, name: string) => downloaded(place.page(), () => pressIn(place, name));

test("the patient reads a report only once the doctor has corrected, attested and approved it", async ({
  page: doctor,
  signIn,
  secondPerson,
  backend,
}) => {
  test.slow();
  await signIn("doctor", "/medico");
  const patient = await secondPerson("patient", "/paciente/informes");
  const hers = card(patient, "Consulta 2");
  await expect(hers).toContainText("Los PDF estarán disponibles");
  await expect(hers.locator("audio")).toBeVisible();

  await openReports(doctor);
  await expect(card(doctor, "Grabación personal 1")).not.toContainText("Aprobar y compartir");
  await doctor.getByRole("searchbox").fill("lucia");
  await expect(button(doctor, /Ver historial/)).toContainText(`2 grabacionesPor revisar (1)${LUCIA}`);
  await press(doctor, /Ver historial/);
  const draft = card(doctor, "Videollamada 2");
  // Downloaded before the correction, so the file keeps the first text. That is how "Tos seca" can
  // come back when it is uploaded below.
  const word = await download(draft, "Informe (Word)");

  await pressIn(draft, "Corregir");
  // Blanks alone don't count as a report.
  await draft.getByRole("textbox").fill("  ");
  await expect(button(doctor, "Guardar cambios")).toBeDisabled();
  await draft.getByRole("textbox").fill("AVISO: suspender el Sintrom\nMOTIVO DE CONSULTA: Afonía");
  await pressIn(draft, "Guardar cambios");
  await expect(draft.getByText("AVISO: suspender el Sintrom", { exact: true })).toBeVisible();
  // A list must match in number and order: one section is filled in, and the three that the text
  // doesn't mention get the standard phrase.
  await expect(draft.getByRole("definition")).toHaveText([
    "Afonía",
    ...Array(3).fill("No referido en esta consulta."),
  ]);

  // A tick given for one text does not hold for the Word file uploaded over it.
  await pressIn(draft, "Aprobar y compartir");
  await draft.getByRole("checkbox").check();
  // Holding the upload keeps its short time in between open long enough to see that a correction
  // can't begin.
  const sending = backend.hold("POST /api/call-transcriptions/:id/report.docx");
  await draft
    .locator("input[type=file]")
    .setInputFiles({ name: word.name, buffer: word.bytes, mimeType: "application/octet-stream" });
  // Its arrival would close a correction begun meanwhile.
  await expect(button(doctor, "Corregir")).toBeDisabled();
  sending.release();
  await expect(draft.getByRole("definition").first()).toContainText("Tos seca");
  // The tick was given for the corrected text, so after the upload it has to be given again.
  await expect(button(doctor, "Validar y compartir")).toBeDisabled();
  await draft.getByRole("checkbox").check();
  await pressIn(draft, "Validar y compartir");
  await expect(draft).toContainText("Compartido con el paciente.");
  await expect(draft.getByRole("button", { name: /Corregir|Aprobar/ })).toHaveCount(0);

  await patient.reload();
  await expect(hers.getByRole("definition").first()).toContainText("Tos seca");
  const pdf = await download(hers, "Informe (PDF)");
  // latin1 turns each byte into one character, so the first four can be compared with the mark
  // that begins a PDF file.
  expect([pdf.name, pdf.bytes.toString("latin1", 0, 4)]).toEqual([word.name.replace("docx", "pdf"), "%PDF"]);
  expect(pdf.name).toMatch(/^informe-medico-\d+\.pdf$/);
});

test("the poll outlives a failure, leaves an open editor alone and ends with the processing", async ({
  page,
  signIn,
  backend,
}) => {
  // The time has no zone and is read as UTC: 10:00 appears below as 11:00, in a zone one hour
  // ahead.
  const patient = { patient_id: "a", patient_name: ANTONIO, recorded_at: "2025-03-01T10:00:00" };
  const draft = { ...patient, id: 1, summary_text: "Borrador" };
  backend.answer(LIST, [{ ...patient, id: 2, status: "processing" }, draft]);
  // Installed before the page is opened, so that its polling timer runs on the clock that the test
  // moves.
  await page.clock.install();
  await signIn("doctor", "/medico");
  await openReports(page);
  await press(page, /Ver historial/);
  await expect(card(page, "Videollamada 2")).toContainText("Sábado, 1 de marzo de 2025, 11:00");
  await press(page, "Corregir");
  await page.getByRole("textbox").fill("Sin guardar");

  backend.refuse(LIST, 500);
  const failed = page.waitForResponse(/call-transcriptions\?/);
  await page.clock.runFor(10_000);
  // The failed answer has to arrive in full before the next one is prepared, so that the poll
  // really goes through the failure.
  await (await failed).finished();
  backend.answer(LIST, [{ ...patient, id: 2, status: "failed", error_message: "No se oye nada" }, draft]);
  await page.clock.runFor(10_000);
  await expect(card(page, "Videollamada 2")).toContainText("No se oye nada");
  await expect(page.getByRole("textbox")).toHaveValue("Sin guardar");

  const asked = backend.asked(LIST).length;
  // At one poll every ten seconds, 25 would bring two more. With nothing left in processing, the
  // number of requests must stay the same.
  await page.clock.runFor(25_000);
  expect(backend.asked(LIST)).toHaveLength(asked);
  backend.refuse("PUT /api/call-transcriptions/1", 500);
  await press(page, "Guardar cambios");
  await expect(page.getByText("No se pudo completar. Inténtalo de nuevo.")).toBeVisible();
  await expect(page.getByRole("textbox")).toHaveValue("Sin guardar");
});

test("a correction begins with what is stored now, and is not dropped without a question", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("doctor", "/medico");
  await openReports(page);
  await press(page, new RegExp(`${LUCIA}.*Ver historial`));
  const draft = card(page, "Videollamada 2");
  await expect(draft.getByRole("definition").first()).toContainText("Tos seca");
  // Meanwhile, on another device.
  const records = await backend.askAs("doctor", LIST);
  const { id } = records.find((record: { summary_text?: string }) =>
    record.summary_text?.includes("Tos seca"),
  );
  // Changed past the open page, which still shows the old text. The editor must begin with this
  // one, or saving would undo it.
  await backend.askAs("doctor", `PUT /api/call-transcriptions/${id}`, {
    summary_text: "Suspender el Sintrom",
  });

  // Pressing "Corregir" reads the list again. The hold shows that no Word file can be uploaded
  // until that reading is done.
  const reading = backend.hold(LIST);
  await pressIn(draft, "Corregir");
  await expect(draft.getByRole("button", { name: "Subir Word" })).toBeDisabled();
  reading.release();
  await expect(draft.getByRole("textbox")).toHaveValue("Suspender el Sintrom");
  await press(page, "Volver a pacientes");
  await press(page, new RegExp(`${LUCIA}.*Ver historial`));
  await pressIn(draft, "Corregir");
  await draft.getByRole("textbox").fill("Suspender el Sintrom hasta el lunes");
  const question = page.getByRole("alertdialog", { name: "Cambios sin guardar" });
  // Both ways out, the page's own button and the browser's history, must ask first. Cancelling the
  // question keeps the editor and its text.
  for (const leave of [() => press(page, "Volver a pacientes"), () => page.goBack()]) {
    await leave();
    await question.getByRole("button", { name: "Cancelar" }).click();
  }
  await expect(draft.getByRole("textbox")).toHaveValue("Suspender el Sintrom hasta el lunes");
  // Cancelling the correction itself drops the text, so the next press leaves without a question.
  await pressIn(draft, "Cancelar");
  await press(page, "Volver a pacientes");
  const personal = card(page, "Grabación personal 1");
  await pressIn(personal, "Corregir");
  await personal.getByRole("textbox").fill("Llamar al laboratorio");
  // Opening a patient's history would also close the editor of the personal recording, so it has
  // to ask too.
  await press(page, new RegExp(`${LUCIA}.*Ver historial`));
  await question.getByRole("button", { name: "Cancelar" }).click();
  await expect(personal.getByRole("textbox")).toHaveValue("Llamar al laboratorio");
});

test("only an approved report is shown and translated, with the way back to the doctor's words", async ({
  page,
  signIn,
  backend,
}) => {
  // The unapproved report carries texts that must not show, and a missing doctor and date that
  // must not turn up as "null" or "Invalid".
  backend.answer(LIST, [
    {
      id: 2,
      summary_text: "Secret draft",
      transcript_text: "Secret words",
      doctor_name: null,
      recorded_at: null,
    },
    { id: 1, summary_text: "Rest for a week", summary_approved: true },
  ]);
  backend.answer("POST /api/i18n/translate", { translations: { "Rest for a week": "Reposo una semana" } });
  await signIn("patient", "/paciente/informes");
  await expect(card(page, "Consulta 1")).toContainText("Reposo una semana");
  await press(page, "Traducido · Ver original");
  await expect(card(page, "Consulta 1")).toContainText("Rest for a week");
  await expect(card(page, "Consulta 2")).not.toContainText(/Secret|PDF\)|null|Invalid/);
  // Hiding the draft is not enough: its words must not be sent off for translation either.
  expect(JSON.stringify(backend.asked("POST /api/i18n/translate"))).not.toContain("Secret");

  backend.refuse(LIST, 500);
  await page.reload();
  // Waiting for the button first makes sure that the failure has been handled before the page is
  // checked for wrongly saying that there are no reports.
  await expect(button(page, "Reintentar")).toBeVisible();
  await expect(page.getByText("Todavía no tienes informes")).toBeHidden();
});

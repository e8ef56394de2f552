/*
 * Serves transcribed consultations to the doctor who made them and the patient they concern, as
 * JSON, audio links and downloads. Lookups go through ownRecords, so somebody else's record looks
 * just like a missing one. Changes go through draft, which demands the record's own doctor, a
 * finished report and no approval yet. Approving sets approvedAt: that ends editing, opens the
 * texts to the patient in seenBy and posts a notice in their conversation.
 */
import { type Api, type Ask, accountOf, bodyOf, formOf, patientOf, refuse } from "../api";
import { fileAnswer } from "../files";
import { pdfOf } from "../pdf";
import { conversationBetween, postMessage } from "./conversations";
import { seenBy, type Transcription, transcriptionsOf } from "./transcriptions";
import { textOfWordFile, wordFileOf } from "./word";

const PATH = "/api/call-transcriptions";

/**
 * Persons are compared by identity, not by id, so the reader must be the same object that the
 * record holds.
 */
function ownRecords(c: Ask) {
  const reader = patientOf(c);
  return transcriptionsOf(c.var).filter(({ doctor, patient }) => reader === doctor || reader === patient);
}

/**
 * The ids are compared as text, so a path such as "abc" finds nothing and ends in the 404.
 */
const asked = (c: Ask) =>
  ownRecords(c).find(({ id }) => String(id) === c.req.param("id")) ??
  refuse(404, "Esta grabación ya no existe.");

/** The asked report, while its doctor may still change it. */
function draft(c: Ask): Transcription {
  const doctor = accountOf(c, "doctor");
  const record = asked(c);
  if (record.doctor !== doctor) refuse(403, "Solo su médico puede cambiar este informe.");
  if (record.approvedAt) refuse(409, "Este informe ya está aprobado.");
  // For the record's doctor, a null summary from seenBy can only mean that readyAt still lies
  // ahead.
  if (!seenBy(c.var, record, doctor).summary_text) refuse(409, "El informe aún se está redactando.");
  return record;
}

/**
 * The empty last line keeps the heading apart from the text that callers append.
 */
function heading({ patient, doctor, recorded_at, approvedAt }: Transcription): string[] {
  return [
    `Paciente: ${patient?.fullName ?? "sin paciente"}`,
    `Médico: ${doctor.fullName}`,
    `Fecha: ${new Date(recorded_at).toLocaleDateString("es-ES")}`,
    approvedAt ? `Revisado y validado por ${doctor.fullName}.` : "Borrador de la IA, sin validar.",
    "",
  ];
}

const pdf = (title: string, record: Transcription, text: string) =>
  new File([pdfOf(title, [...heading(record), ...text.split("\n")])], `${title}.pdf`, {
    type: "application/pdf",
  });

/**
 * Each key is the last part of a download path. The Word file carries the bare summary without
 * heading, so uploading it again after editing brings no heading lines into the report.
 */
const downloads: Record<string, (record: Transcription) => File> = {
  "clinical-report.pdf": (record) => pdf("Informe médico", record, record.summary_text),
  "transcript.pdf": (record) => pdf("Transcripción", record, record.transcript_text),
  "clinical-report.docx": (record) => wordFileOf(record.summary_text, "Informe médico.docx"),
  "report.txt": (record) => {
    const lines = [...heading(record), record.summary_text, "", "TRANSCRIPCIÓN", record.transcript_text];
    return new File([lines.join("\n")], "Informe.txt", { type: "text/plain" });
  },
};

export function reportRoutes(api: Api) {
  api.get(PATH, (c) => c.json(ownRecords(c).map((record) => seenBy(c.var, record, patientOf(c)))));
  api.get(`${PATH}/:id/audio`, (c) => c.json({ url: asked(c).audioUrl }));
  for (const [name, fileOf] of Object.entries(downloads)) {
    api.get(`${PATH}/:id/${name}`, (c) => {
      const record = asked(c);
      if (!seenBy(c.var, record, patientOf(c)).summary_text)
        refuse(403, "El informe aún no está disponible.");
      // The builders read the stored record itself, not the reader's view, so only the check above
      // keeps an unapproved report from the patient.
      return fileAnswer(fileOf(record));
    });
  }

  // Looks the draft up again because its callers have awaited the request body since their own
  // check, and the report may have been approved meanwhile.
  function rewrite(c: Ask, text: string) {
    const record = draft(c);
    record.summary_text = text;
    return c.json(seenBy(c.var, record, record.doctor));
  }
  api.put(`${PATH}/:id`, async (c) => {
    draft(c);
    const { summary_text = "" } = await bodyOf(c, { summary_text: "string" });
    // Trimming only decides whether the text is blank; what gets stored keeps its outer spaces.
    return rewrite(c, summary_text.trim() ? summary_text : refuse(422, "El informe no puede quedar vacío."));
  });
  api.post(`${PATH}/:id/report.docx`, async (c) => {
    draft(c);
    const [file] = (await formOf(c)).files("file");
    // A form without a file gives undefined and an unreadable one gives "", and both end in the
    // same refusal.
    const text = file && (await textOfWordFile(file));
    return rewrite(c, text || refuse(422, "No se pudo leer el archivo. Sube un documento de Word (.docx)."));
  });
  api.post(`${PATH}/:id/approve`, async (c) => {
    const record = draft(c);
    const { attest } = await bodyOf(c, { attest: "boolean" });
    if (!record.patient) refuse(409, "Una grabación sin paciente no se puede compartir.");
    if (!attest) refuse(422, "Confirma que has revisado el informe.");
    // Each refusal comes before this stamp, so a rejected request leaves the draft as it was.
    record.approvedAt = c.var.clock.stamp();
    const conversation = conversationBetween(c.var, record.doctor, record.patient);
    // Without a conversation between the two, the approval still stands and just no notice is
    // posted.
    if (conversation)
      postMessage(c.var, conversation, record.doctor, { text: "[Informe médico disponible]" });
    return c.json(seenBy(c.var, record, record.doctor));
  });
}

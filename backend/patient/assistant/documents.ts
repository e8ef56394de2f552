/*
 * Takes in medical files, gives back one merged reading, and answers glossary look-ups. Each file
 * becomes a reading chosen by its name, and the readings are then merged for the answer while the
 * report and the file travel beside them under `stored`. When the form says not to save, those
 * pairs wait in the owner's draft map until the save route moves them to the record or the delete
 * route drops them. Otherwise each readable file goes straight into the owner's record.
 */
import type { DocumentUploadResult, PatientDocument } from "@/health/documents";
import type { Definitions } from "@/patient/assistant/analysis/glossary";
import { type Api, type Ask, accountOf, bodyOf, formOf, patientOf, refuse, type Wire } from "../../api";
import { reportIn } from "../../demo/reports";
import { kept } from "../../kept";
import type { Person } from "../../people";
import { pause } from "../../streamed";
import { addDocument } from "../record/documents";
import { type Paper, textOf } from "../record/papers";
import { definitionOf } from "./glossary";

/** Opens every protected PDF here. */
const PDF_PASSWORD = "1234";

interface Upload {
  paper: Paper;
  file: File;
}

/** Uploads that wait for the person to keep or to drop them. */
const draftsOf = kept((_services, _person: Person) => new Map<string, Upload[]>());

/** Whose record the upload is for: a doctor's patient, the doctor, or the person acted for. */
function ownerOf(c: Ask, patientId: string | undefined): Person {
  const account = accountOf(c);
  if (account.role !== "doctor") return patientOf(c);
  // A doctor who names no patient uploads to their own record. An unknown patient and one who does
  // not list this doctor end in the same 404.
  if (!patientId) return account;
  const patient = c.var.people.byId(patientId);
  return patient?.doctors?.includes(account.id) ? patient : refuse(404, "Este paciente no está en tu lista.");
}

/** A file's name tells what is wrong with it: "protegido", "dañado" or "ilegible". */
function readFile(
  file: File,
  password: string | undefined,
  today: string,
): DocumentUploadResult & { stored?: Upload } {
  const { name } = file;
  // The code and the file name go along with the text, so that the refusal of one file among
  // several can be told apart.
  const refuseFile = (detail: string, code: string) => refuse(422, detail, { code, filename: name });
  // This test comes before the one for damage, so a name that fits both asks for the password
  // first. A wrong password gets its own code; a missing or empty one falls through to the second
  // refusal.
  if (/protegid|clave|password|protected/i.test(name) && password !== PDF_PASSWORD) {
    if (password) refuseFile(`La clave de «${name}» no es correcta.`, "pdf_password_wrong");
    refuseFile(`«${name}» está protegido con clave.`, "pdf_password_required");
  }
  if (/dañad|danad|corrupt|damaged/i.test(name)) {
    refuseFile(`«${name}» está dañado y no se puede abrir. Prueba a guardarlo de nuevo.`, "unreadable_file");
  }
  if (/ilegible|escanead|unreadable|scan/i.test(name)) {
    // Unreadable is an answer and not a refusal, so the other files of the same upload still go
    // through. Without `stored`, this file reaches neither a draft nor the record.
    return { filename: name, extracted_text: "", unreadable: true };
  }

  const paper = reportIn(name);
  // `resumen` is taken out of the rest because the answer carries it as `summary`.
  const { resumen, ...analysis } = paper.analysis_result;
  return {
    ...analysis,
    summary: resumen,
    filename: name,
    extracted_text: textOf(paper),
    is_image: paper.category === "radiografia",
    doc_meta: { titulo: paper.titulo, medico: paper.medico, fecha_documento: today },
    stored: { paper, file },
  };
}

/** One answer for the whole upload; what was read in each file stands beside it. */
function together(results: DocumentUploadResult[]): DocumentUploadResult {
  // Unreadable files add nothing to the merged lists but stay in `results`. With one readable file
  // out of two, the whole answer is not marked unreadable.
  const read = results.filter(({ unreadable }) => !unreadable);
  const all = <Item>(listOf: (result: DocumentUploadResult) => Item[] | undefined) =>
    read.flatMap((result) => listOf(result) ?? []);
  // The first readable file supplies what is not merged below, such as `doc_meta` and `id`. The
  // spread has to stay first, or it would overwrite the joined lists with those of one file.
  return {
    ...read[0],
    filename: results.length === 1 ? results[0]!.filename : undefined,
    summary: all(({ summary }) => (summary ? [summary] : [])).join("\n\n---\n\n"),
    extracted_text: all(({ extracted_text }) => (extracted_text ? [extracted_text] : [])).join("\n\n"),
    hallazgos: all(({ hallazgos }) => hallazgos),
    diagnosticos: all(({ diagnosticos }) => diagnosticos),
    medicamentos: all(({ medicamentos }) => medicamentos),
    biomarcadores: all(({ biomarcadores }) => biomarcadores),
    comparativa_historica: all(({ comparativa_historica }) => comparativa_historica),
    preguntas_medico: all(({ preguntas_medico }) => preguntas_medico),
    unreadable: read.length === 0,
    results,
  };
}

export function documentUploadRoutes(api: Api) {
  api.post("/api/documents/upload", async (c) => {
    const form = await formOf(c);
    const owner = ownerOf(c, form.text("patient_id"));
    const files = form.files("files");
    if (files.length === 0) refuse(422, "No ha llegado ningún archivo.");
    // Every file is read before any is stored, so one refused file stops the upload with nothing
    // kept.
    const readings = files.map((file) => readFile(file, form.text("pdf_password"), c.var.clock.today()));
    await pause(c, 60);

    if (form.text("save") === "false") {
      const draft_id = `draft-${c.var.ids.next()}`;
      draftsOf(c.var, owner).set(
        draft_id,
        readings.flatMap(({ stored }) => stored ?? []),
      );
      // `stored` is dropped here so that the report and the file stay on the server; only
      // `draft_id` leads back to them.
      return c.json({ ...together(readings.map(({ stored, ...result }) => result)), draft_id });
    }
    // Each file is a document of its own; the whole answer carries the first one's id.
    return c.json(
      together(
        readings.map(({ stored, ...result }) => ({
          ...result,
          id: stored && addDocument(c.var, owner, stored.paper, stored.file).id,
        })),
      ),
    );
  });

  api.post("/api/documents/drafts/:id/save", (c) => {
    const drafts = draftsOf(c.var, patientOf(c));
    const uploads = drafts.get(c.req.param("id")) ?? refuse(404, "Este informe ya no está disponible.");
    // The draft goes before its files are added, so saving the same id again gets the 404 and
    // makes no second copy.
    drafts.delete(c.req.param("id"));
    const [first] = uploads.map(({ paper, file }) => addDocument(c.var, patientOf(c), paper, file));
    return c.json(first satisfies Wire<PatientDocument> | undefined);
  });
  api.delete("/api/documents/drafts/:id", (c) => {
    // Dropping an id that is not there also answers `ok`.
    draftsOf(c.var, patientOf(c)).delete(c.req.param("id"));
    return c.json({ ok: true });
  });

  api.post("/api/glossary/define", async (c) => {
    accountOf(c);
    const { terms = [] } = await bodyOf(c, { terms: ["string"] });
    // Unknown terms are left out of the answer. The others are filed under the spelling that was
    // asked: "tsh" comes back as "tsh", although its entry is titled "TSH".
    const known = terms.flatMap((term) => {
      const definition = definitionOf(term);
      return definition ? [[term, definition] as const] : [];
    });
    return c.json({ items: Object.fromEntries(known) satisfies Wire<Definitions> });
  });
}

import { HTTPException } from "hono/http-exception";
import type { DocumentUploadResult } from "@/health/documents";
import { type Api, type Ask, accountOf, bodyOf, patientOf, refuse } from "../../api";
import { kept } from "../../kept";
import type { Person } from "../../people";
import { addDocument, type NewDocument } from "../record/documents";
import { reportIn } from "./demoReports";
import { definitionOf } from "./glossary";

/** Opens every protected PDF here. */
const PDF_PASSWORD = "1234";

/** Uploads that wait for the person to keep or to drop them. */
const draftsOf = kept((_person: Person) => new Map<string, NewDocument[]>());
let lastDraft = 0;

/** Whose record the upload is for: a doctor's patient, the doctor, or the person acted for. */
function ownerOf(c: Ask, patientId: unknown): Person {
  const account = accountOf(c);
  if (account.role !== "doctor") return patientOf(c);
  if (!patientId) return account;
  const patient = c.var.people.byId(String(patientId));
  return patient?.doctors?.includes(account.id) ? patient : refuse(404, "Este paciente no está en tu lista.");
}

/** A file's name tells what is wrong with it: "protegido", "dañado" or "ilegible". */
function readFile({ name, size }: File, password: unknown): DocumentUploadResult & { stored?: NewDocument } {
  const refuseFile = (detail: string, code: string): never => {
    const body = { detail, code, filename: name };
    throw new HTTPException(422, { res: Response.json(body, { status: 422 }) });
  };
  if (/protegid|clave|password|protected/i.test(name) && password !== PDF_PASSWORD) {
    if (password) refuseFile(`La clave de «${name}» no es correcta.`, "pdf_password_wrong");
    refuseFile(`«${name}» está protegido con clave.`, "pdf_password_required");
  }
  if (/dañad|danad|corrupt|damaged/i.test(name)) {
    refuseFile(`«${name}» está dañado y no se puede abrir. Prueba a guardarlo de nuevo.`, "unreadable_file");
  }
  if (/ilegible|escanead|unreadable|scan/i.test(name)) {
    return { filename: name, extracted_text: "", unreadable: true };
  }

  const { analysis_result, ...report } = reportIn(name);
  const { resumen, ...analysis } = analysis_result;
  return {
    ...analysis,
    summary: resumen,
    filename: name,
    extracted_text: report.extracted_text,
    is_image: report.category === "radiografia",
    doc_meta: {
      titulo: report.titulo,
      medico: report.medico,
      fecha_documento: new Date().toISOString().slice(0, 10),
    },
    stored: {
      ...report,
      filename: name,
      analysis_result,
      kilobytes: Math.max(1, Math.round(size / 1024)),
    },
  };
}

/** One answer for the whole upload; what was read in each file stands beside it. */
function together(results: DocumentUploadResult[]): DocumentUploadResult {
  const read = results.filter(({ unreadable }) => !unreadable);
  const all = <Item>(listOf: (result: DocumentUploadResult) => Item[] | undefined) =>
    read.flatMap((result) => listOf(result) ?? []);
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
    const form = await c.req.formData();
    const owner = ownerOf(c, form.get("patient_id"));
    const files = form.getAll("files").filter((part) => part instanceof File);
    if (files.length === 0) refuse(422, "No ha llegado ningún archivo.");
    const readings = files.map((file) => readFile(file, form.get("pdf_password")));
    // Reading takes a while, as it does in earnest.
    await new Promise((resolve) => setTimeout(resolve, c.var.pace * 60));

    if (form.get("save") === "false") {
      const draft_id = `draft-${++lastDraft}`;
      draftsOf(owner).set(
        draft_id,
        readings.flatMap(({ stored }) => stored ?? []),
      );
      return c.json({ ...together(readings.map(({ stored, ...result }) => result)), draft_id });
    }
    // Each file is a document of its own; the whole answer carries the first one's id.
    return c.json(
      together(
        readings.map(({ stored, ...result }) => ({ ...result, id: stored && addDocument(owner, stored).id })),
      ),
    );
  });

  api.post("/api/documents/drafts/:id/save", (c) => {
    const drafts = draftsOf(patientOf(c));
    const documents = drafts.get(c.req.param("id")) ?? refuse(404, "Este informe ya no está disponible.");
    drafts.delete(c.req.param("id"));
    return c.json(documents.map((document) => addDocument(patientOf(c), document))[0]);
  });
  api.delete("/api/documents/drafts/:id", (c) => {
    draftsOf(patientOf(c)).delete(c.req.param("id"));
    return c.json({ ok: true });
  });

  api.post("/api/glossary/define", async (c) => {
    accountOf(c);
    const { terms = [] } = await bodyOf<{ terms: string[] }>(c);
    const known = terms.flatMap((term) => {
      const definition = definitionOf(term);
      return definition ? [[term, definition]] : [];
    });
    return c.json({ items: Object.fromEntries(known) });
  });
}

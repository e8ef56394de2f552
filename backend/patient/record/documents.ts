import type { PatientDocument } from "@/health/documents";
import { type Api, patientOf, refuse, type Wire } from "../../api";
import { demoDocumentsOf } from "../../demo/documents";
import { workdayAt } from "../../demo/when";
import { kept } from "../../kept";
import { pdfOf } from "../../pdf";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { type Paper, textOf } from "./papers";

export interface StoredDocument extends Paper {
  id: number;
  created_at: string;
  fecha_documento: string;
  document_type: "medical_image" | "document";
  extracted_text: string;
  original_url: string;
  file_size_label: string;
}

/** The documents in a person's record, newest first. */
export const documentsOf = kept((services, person: Person): StoredDocument[] =>
  demoDocumentsOf(person.id).map(({ daysAgo, kilobytes = 240, ...paper }) => ({
    ...documentOf(services, paper, printed(paper), workdayAt(services.clock, -daysAgo, "12:15")),
    file_size_label: `${kilobytes} KB`,
  })),
);

/** Puts a document into the record of a person. Without a file, a PDF of its text stands for the original. */
export function addDocument(
  services: Services,
  person: Person,
  paper: Paper,
  file = printed(paper),
): StoredDocument {
  const documents = documentsOf(services, person);
  const document = documentOf(services, paper, file, services.clock.stamp());
  documents.unshift(document);
  return document;
}

function documentOf(
  { ids, files, clock }: Services,
  paper: Paper,
  file: File,
  created_at: string,
): StoredDocument {
  return {
    ...structuredClone(paper),
    id: ids.next(),
    created_at,
    fecha_documento: clock.dayOf(created_at),
    document_type: /^(radiografia|foto_clinica)$/.test(paper.category) ? "medical_image" : "document",
    extracted_text: textOf(paper),
    original_url: files.keep(file),
    file_size_label: `${Math.max(1, Math.round(file.size / 1024))} KB`,
  };
}

function printed(paper: Paper): File {
  const pdf = pdfOf(paper.titulo ?? paper.filename, textOf(paper).split("\n"));
  return new File([pdf], paper.filename.replace(/\.\w+$/, ".pdf"), { type: "application/pdf" });
}

export function documentRoutes(api: Api) {
  api.get("/api/me/documents", (c) =>
    c.json(documentsOf(c.var, patientOf(c)) satisfies Wire<PatientDocument[]>),
  );
  api.delete("/api/me/documents/:id", (c) => {
    const documents = documentsOf(c.var, patientOf(c));
    const document =
      documents.find(({ id }) => String(id) === c.req.param("id")) ??
      refuse(404, "Este documento ya no existe.");
    documents.splice(documents.indexOf(document), 1);
    c.var.files.drop(document.original_url);
    return c.json({ ok: true });
  });
}

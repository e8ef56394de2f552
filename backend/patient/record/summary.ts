/*
 * Builds a health summary out of a patient's documents and the chronic conditions in the profile.
 * Facts gathered from the documents become paragraphs, and a condition is listed when one of those
 * facts backs it. Both refer to the documents by numbers in brackets, which match the `sources`
 * list of the answer.
 */
import { buildDocumentFacts, findFactSource } from "@/health/facts";
import { splitItems } from "@/health/freeText";
import type { HealthSummary } from "@/patient/record/overview/api";
import { type Api, patientOf } from "../../api";
import type { Person } from "../../people";
import type { Services } from "../../services";
import { pause } from "../../streamed";
import { documentsOf } from "./documents";
import { medicalProfileOf } from "./profile";

/** No model writes here: the summary strings together what the analyses list, each item with its source. */
export function summaryOf(services: Services, patient: Person): HealthSummary {
  const documents = documentsOf(services, patient);
  // With fewer than two documents the summary is an empty object, without even a list of sources.
  if (documents.length < 2) return {};
  const facts = buildDocumentFacts(documents);
  // Numbers count from 1 in the order of `documents`, as `n` does below, so both must use the same
  // list. A fact found in the first and third documents ends in "[1][3].".
  const mark = (source: { id: unknown }) => `[${documents.findIndex(({ id }) => id === source.id) + 1}]`;
  const paragraphs = [
    ["Diagnósticos", facts.diagnoses],
    ["Lo que encuentran las pruebas", facts.findings],
    ["Tratamiento", facts.meds],
  ] as const;

  return {
    apartados: paragraphs
      .filter(([, items]) => items.length > 0)
      .map(([titulo, items]) => ({
        titulo,
        texto: items.map(({ text, sources }) => `${text} ${sources.map(mark).join("")}.`).join(" "),
      })),
    enfermedades: splitItems(medicalProfileOf(services, patient).chronic_conditions).flatMap((nombre) => {
      // A condition that no diagnosis or finding supports is left out.
      const source = findFactSource(nombre, facts, ["diagnoses", "findings"]);
      return source ? { nombre, texto: `Consta por última vez en «${source.name}» ${mark(source)}.` } : [];
    }),
    sources: documents.map(({ id, titulo, filename, fecha_documento }, place) => ({
      n: place + 1,
      id,
      title: titulo,
      file: filename,
      date: fecha_documento,
    })),
  };
}

export function summaryRoutes(api: Api) {
  api.get("/api/me/health-summary", async (c) => {
    const patient = patientOf(c);
    await pause(c, 40);
    return c.json(summaryOf(c.var, patient));
  });
}

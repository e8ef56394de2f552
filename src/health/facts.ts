import { inOneLine, withoutAccents } from "@/core/text";
import {
  type Biomarker,
  documentDate,
  itemText,
  listsOf,
  medicationText,
  type PatientDocument,
  readAnalysis,
} from "./documents";
import { stateOf, valueText } from "./labValues";

/** A document that says something. */
export interface FactSource {
  id: PatientDocument["id"];
  name: string | null;
  date: string | null;
  url: string | null;
}

/** Something that the patient's documents say. */
export interface DocumentFact {
  /** In the words of the newest document. */
  text: string;
  /** Newest first. */
  sources: FactSource[];
  /** Only for lab results: the laboratory's range and how the value stands to it. */
  range?: string;
  state?: string;
}

export type FactKind = "diagnoses" | "meds" | "results" | "findings";
export type DocumentFactSet = Record<FactKind, DocumentFact[]>;

const cleanFactText = (value: unknown) => inOneLine(String(value ?? ""));

/** The same for texts that differ only in capitals, blanks and accents. */
export const factKey = (value: unknown) => withoutAccents(cleanFactText(value).toLowerCase());

function sourceOf(document: PatientDocument): FactSource {
  return {
    id: document.id,
    name: cleanFactText(document.titulo) || cleanFactText(document.filename) || null,
    date: document.fecha_documento || document.created_at || null,
    url: document.original_url || null,
  };
}

/** Gathers what all the documents say: one fact for what several of them repeat, with each as a source. */
export function buildDocumentFacts(documents: readonly PatientDocument[] | undefined): DocumentFactSet {
  const facts = { diagnoses: new Map(), meds: new Map(), results: new Map(), findings: new Map() } as Record<
    FactKind,
    Map<string, DocumentFact>
  >;

  const add = (kind: FactKind, key: string, fact: DocumentFact) => {
    const known = facts[kind].get(key);
    if (!known) facts[kind].set(key, fact);
    else if (!known.sources.some(({ id }) => id === fact.sources[0]!.id)) known.sources.push(...fact.sources);
  };
  const addWritten = (kind: FactKind, written: string, source: FactSource) => {
    const text = cleanFactText(written);
    if (text.length >= 2) add(kind, factKey(text), { text, sources: [source] });
  };
  // Values are never merged: two analyses that measured the same are two results.
  const addResult = (biomarker: Biomarker, source: FactSource) => {
    const name = cleanFactText(biomarker.parametro);
    if (!name) return;
    const value = cleanFactText(valueText(biomarker));
    const text = value ? `${name}: ${value}` : name;
    add("results", `${factKey(text)}#${source.id}`, {
      text,
      range: cleanFactText(biomarker.rango_referencia),
      state: cleanFactText(stateOf(biomarker)),
      sources: [source],
    });
  };

  for (const document of [...(documents ?? [])].sort((a, b) =>
    documentDate(b).localeCompare(documentDate(a)),
  )) {
    const analysis = readAnalysis(document);
    if (!analysis) continue;
    const source = sourceOf(document);
    const { diagnosticos, medicamentos, biomarcadores, hallazgos } = listsOf(analysis);
    for (const item of diagnosticos) addWritten("diagnoses", itemText(item), source);
    for (const item of medicamentos) addWritten("meds", medicationText(item), source);
    for (const biomarker of biomarcadores) addResult(biomarker, source);
    for (const item of hallazgos) addWritten("findings", itemText(item), source);
  }

  return {
    diagnoses: [...facts.diagnoses.values()],
    meds: [...facts.meds.values()],
    results: [...facts.results.values()],
    findings: [...facts.findings.values()],
  };
}

/** The newest document that names a term as a whole word; earlier kinds are asked first. */
export function findFactSource(
  term: unknown,
  facts: DocumentFactSet | undefined,
  kinds: readonly FactKind[] = ["diagnoses", "findings", "results", "meds"],
): FactSource | null {
  const key = factKey(term);
  if (!key || !facts) return null;
  const literal = key.replace(/[.*+?^${}()|[\]\\]/g, "\\$&");
  const word = new RegExp(`(^|[^a-z0-9])${literal}($|[^a-z0-9])`);
  for (const kind of kinds) {
    const fact = facts[kind].find(({ text }) => word.test(factKey(text)));
    if (fact) return fact.sources[0] ?? null;
  }
  return null;
}

/** Facts that the same documents hold stand together, so that their source is named once. */
export function groupFactsBySources(facts: readonly DocumentFact[]): DocumentFact[][] {
  const groups = new Map<string, DocumentFact[]>();
  for (const fact of facts) {
    const key = fact.sources
      .map(({ id }) => String(id))
      .sort()
      .join(",");
    groups.set(key, [...(groups.get(key) ?? []), fact]);
  }
  return [...groups.values()];
}

/** Items of a profile by the document that names them; those that none names come last, without a source. */
export function groupBySource(
  items: readonly string[],
  facts: DocumentFactSet | undefined,
  kinds?: readonly FactKind[],
): { source: FactSource | null; items: string[] }[] {
  const groups = new Map<unknown, { source: FactSource | null; items: string[] }>();
  for (const item of items) {
    const source = findFactSource(item, facts, kinds);
    groups.set(source?.id, { source, items: [...(groups.get(source?.id)?.items ?? []), item] });
  }
  return [...groups.values()].sort((one, other) => Number(!one.source) - Number(!other.source));
}

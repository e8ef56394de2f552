/*
 * Turns stored patient documents into the rows of a library and picks and orders them. listEntries
 * passes each document through libraryEntry, which settles category, title, subtitle, date and
 * picture sign, and then filters and sorts on those settled values rather than on the raw ones.
 * The category table supplies text keys and hues, and its keys are the categories that an entry
 * can have.
 */
import { isCalendarDate, parseDocDate } from "@/core/dates";
import type { PatientDocument } from "@/health/documents";
import type { Translate } from "@/i18n/lookup";
import type { Hue } from "@/ui/display/hue";

interface CategoryTexts {
  label: string;
  subLabel: string;
  badge: string;
  hue: Hue;
}

/** The kinds of documents that the library tells apart. */
export const DocumentCategories = {
  radiografia: {
    label: "docanalyzer_cat_xray",
    subLabel: "docanalyzer_sub_medical_image",
    badge: "documentanalyzer_radiografia",
    hue: "blue",
  },
  foto_clinica: {
    label: "docanalyzer_cat_photo",
    subLabel: "docanalyzer_sub_photo",
    badge: "docanalyzer_cat_photo",
    hue: "cyan",
  },
  receta: {
    label: "docanalyzer_cat_prescription",
    subLabel: "docanalyzer_sub_prescription",
    badge: "documentanalyzer_receta",
    hue: "purple",
  },
  analitica: {
    label: "docanalyzer_cat_lab",
    subLabel: "docanalyzer_sub_lab_test",
    badge: "documentanalyzer_analitica",
    hue: "rose",
  },
  informe: {
    label: "docanalyzer_cat_report",
    subLabel: "docanalyzer_sub_medical_document",
    badge: "documentanalyzer_informe",
    hue: "emerald",
  },
} as const satisfies Record<string, CategoryTexts>;

type DocumentCategory = keyof typeof DocumentCategories;

/** A document as the library lists it. */
export interface LibraryEntry {
  document: PatientDocument;
  category: DocumentCategory;
  title: string;
  subtitle: string;
  /** The date on the document, else the day it was stored. */
  date?: Date;
  /** Shown with the sign of a picture, not of a file. */
  isImage: boolean;
}

export interface LibraryFilter {
  search: string;
  /** A category, or "all". */
  category: string;
  newestFirst: boolean;
}

/**
 * Object.hasOwn keeps out inherited names: with the in operator, "toString" would pass and the
 * table lookup would yield a function instead of texts.
 */
const isKnown = (category: unknown): category is DocumentCategory =>
  typeof category === "string" && Object.hasOwn(DocumentCategories, category);

function dateOf({ fecha_documento, created_at }: PatientDocument): Date | undefined {
  // The paper's date counts only when it is a real calendar date; "ayer" falls back to created_at.
  const written = isCalendarDate(fecha_documento ?? "") ? fecha_documento : created_at;
  const date = written ? parseDocDate(written) : undefined;
  // An unreadable date becomes undefined here, because a NaN time would make the comparison in
  // listEntries meaningless.
  return date && !Number.isNaN(date.getTime()) ? date : undefined;
}

export function libraryEntry(document: PatientDocument, t: Translate): LibraryEntry {
  const isStudy = document.document_type === "medical_image";
  // An unknown or missing category is replaced by one from the stored type, so the table lookup
  // below always finds texts: "volante" becomes foto_clinica for a medical_image, otherwise
  // informe.
  const category = isKnown(document.category) ? document.category : isStudy ? "foto_clinica" : "informe";
  return {
    document,
    category,
    title: document.titulo?.trim() || document.filename,
    subtitle: document.medico || t(DocumentCategories[category].subLabel),
    date: dateOf(document),
    isImage: isStudy || category === "radiografia" || category === "foto_clinica",
  };
}

/** The documents that pass the search and the category, in the chosen order. */
export function listEntries(
  documents: readonly PatientDocument[],
  { search, category, newestFirst }: LibraryFilter,
  t: Translate,
): LibraryEntry[] {
  const wanted = search.toLowerCase();
  // Searches the translated subtitle and label too, so a hit depends on the language in use.
  // Missing titles and doctors are skipped.
  const matches = ({ document, subtitle, category: kind }: LibraryEntry) =>
    [document.filename, document.titulo, document.medico, subtitle, t(DocumentCategories[kind].label)].some(
      (text) => text?.toLowerCase().includes(wanted),
    );
  const direction = newestFirst ? -1 : 1;
  // Mapping comes first because the filter and the order need the settled category and date; it
  // also makes a new array, so sorting leaves the caller's list alone. An entry without a date
  // counts as time 0: after documents from 2024 and 2025 when newest come first, before them
  // otherwise.
  return documents
    .map((document) => libraryEntry(document, t))
    .filter((entry) => (category === "all" || entry.category === category) && (!wanted || matches(entry)))
    .sort((a, b) => direction * ((a.date?.getTime() ?? 0) - (b.date?.getTime() ?? 0)));
}

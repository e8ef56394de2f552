/*
 * Checks how one document becomes a library entry and how a list of them is filtered and ordered.
 * A few small documents, built with just the fields that a case needs, run through libraryEntry
 * and listEntries.
 */
import { describe, expect, test } from "vitest";
import type { PatientDocument } from "@/health/documents";
import { libraryEntry, listEntries } from "./library";

/**
 * Gives back the key itself, so the search for "cat_prescription" finds the label key of receta.
 */
const t = (key: string) => key;
const document = (id: number, details: Partial<PatientDocument>): PatientDocument => ({
  id,
  filename: `${id}.pdf`,
  ...details,
});

// A known category wins over the stored type. "toString" is a name that every plain object
// inherits, and it must not pass for a category.
test.each([
  ["receta", "medical_image", "receta", true],
  ["radiografia", "document", "radiografia", true],
  ["volante", "medical_image", "foto_clinica", true],
  ["volante", "document", "informe", false],
  ["toString", undefined, "informe", false],
])("a %s stored as %s is listed as %s", (category, document_type, listed, isImage) => {
  expect(libraryEntry(document(1, { category, document_type }), t)).toMatchObject({
    category: listed,
    isImage,
  });
});

describe("the list", () => {
  // Document 2 has no date at all; "ayer" is no calendar date, so document 3 counts from its
  // created_at in 2025.
  const documents = [
    document(1, { fecha_documento: "2024-05-01", created_at: "2026-01-01T10:00:00Z", titulo: "Rodilla" }),
    document(2, { category: "receta", medico: "Clara Bosch" }),
    document(3, { fecha_documento: "ayer", created_at: "2025-01-01T10:00:00Z", category: "receta" }),
  ];
  const all = { search: "", category: "all", newestFirst: true };

  test.each([
    ["the date on the paper counts, without any it is the oldest", {}, [3, 1, 2]],
    ["oldest first", { newestFirst: false }, [2, 1, 3]],
    ["by kind", { category: "receta" }, [3, 2]],
    ["by title", { search: "RODI" }, [1]],
    ["by doctor", { search: "bosch" }, [2]],
    ["by the name of the kind", { search: "cat_prescription" }, [3, 2]],
    ["by file", { search: "1.pdf" }, [1]],
    ["a kind without documents", { category: "otro" }, []],
  ])("%s", (_, filter, ids) => {
    expect(listEntries(documents, { ...all, ...filter }, t).map((entry) => entry.document.id)).toEqual(ids);
  });
});

/*
 * Checks how typed text becomes a shortcut, and which template Enter opens for a search and a
 * specialty, run against the real catalog with one template of the doctor's own in front.
 */
import { expect, test } from "vitest";
import { NoteTemplateCatalog } from "./catalog";
import { type ListedTemplate, normalizeShortcut, templateOnEnter } from "./templateSearch";

// Trimming comes before the slashes are stripped, so a space after the slash survives and becomes
// a dash: "/ hta" gives "-hta".
test.each([
  [" /HTA ", "hta"],
  ["//Control  DM", "control-dm"],
  ["/ hta", "-hta"],
  ["/", ""],
])("the shortcut %j is %j", (typed, shortcut) => {
  expect(normalizeShortcut(typed)).toBe(shortcut);
});

const templates: ListedTemplate[] = [
  { id: 1, source: "mine", name: "Mi revisión", shortcut: "dm", body: "" },
  ...NoteTemplateCatalog.map((row) => ({ ...row, source: "catalog" as const })),
];

// An exact shortcut is looked up in the whole list, whatever the specialty; otherwise the filter
// must leave exactly one. "revisión" finds template 1 under cardiology because the doctor's own
// templates aren't narrowed by specialty. A lone "/" normalizes to nothing, so it names no
// shortcut and matches every name.
test.each([
  [" /HTA", "pediatrics", "cat-hta"],
  ["dm", "all", 1],
  ["tobillo", "all", "cat-esguince-tobillo"],
  ["tobillo", "cardiology", undefined],
  ["revisión", "cardiology", 1],
  ["control", "all", undefined],
  ["/", "all", undefined],
] as const)("Enter after %j under %s opens %s", (search, specialty, id) => {
  expect(templateOnEnter(templates, { search, specialty })?.id).toBe(id);
});

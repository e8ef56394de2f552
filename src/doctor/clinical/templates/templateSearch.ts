import type { NoteTemplate } from "./api";

/** The specialties of the built-in templates, with their names for where a catalog has none. */
export const TemplateSpecialties = {
  general: "Medicina General",
  cardiology: "Cardiología",
  pediatrics: "Pediatría",
  geriatrics: "Geriatría",
  digestive: "Digestivo",
  gynecology: "Ginecología",
  dermatology: "Dermatología",
  psychiatry: "Psiquiatría",
  traumatology: "Traumatología",
  endocrinology: "Endocrinología",
  neurology: "Neurología",
  respiratory: "Neumología",
  ent: "Otorrino",
};

export type Specialty = keyof typeof TemplateSpecialties;

export interface ListedTemplate extends NoteTemplate {
  source: "mine" | "catalog";
  specialty?: Specialty;
}

export interface TemplateFilter {
  search: string;
  /** Narrows the built-in templates only. */
  specialty: Specialty | "all";
}

export const normalizeShortcut = (text = "") =>
  text.trim().toLowerCase().replace(/^\/+/, "").replace(/\s+/g, "-");

function templateMatches({ name, shortcut }: NoteTemplate, search: string): boolean {
  const words = search.trim().toLowerCase().replace(/^\/+/, "");
  const typed = normalizeShortcut(search);
  return name.toLowerCase().includes(words) || Boolean(typed && shortcut?.includes(typed));
}

export const listedTemplates = (templates: ListedTemplate[], { search, specialty }: TemplateFilter) =>
  templates.filter(
    (template) =>
      templateMatches(template, search) &&
      (template.source === "mine" || specialty === "all" || template.specialty === specialty),
  );

/** What Enter opens: the first template with that very shortcut, whatever is filtered; else the only one listed. */
export function templateOnEnter(templates: ListedTemplate[], filter: TemplateFilter) {
  const typed = normalizeShortcut(filter.search);
  const listed = listedTemplates(templates, filter);
  const named = templates.find(({ shortcut }) => typed && shortcut === typed);
  return named ?? (listed.length === 1 ? listed[0] : undefined);
}

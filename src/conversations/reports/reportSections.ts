import type { Translate } from "@/i18n/lookup";

/** The four sections of a report. The backend writes their headings in Spanish, in one of these ways. */
export const ReportSections = [
  {
    key: "reason",
    label: "creport_reason",
    hue: "blue",
    headings: ["motivo de consulta", "motivo de la consulta"],
  },
  {
    key: "exam",
    label: "creport_exam",
    hue: "green",
    headings: ["exploración física", "exploracion fisica", "examen físico"],
  },
  {
    key: "diagnosis",
    label: "creport_diagnosis",
    hue: "violet",
    headings: ["impresión diagnóstica", "impresion diagnostica"],
  },
  {
    key: "plan",
    label: "creport_plan",
    hue: "amber",
    headings: ["plan y tratamiento", "plan de tratamiento"],
  },
] as const;

type SectionKey = (typeof ReportSections)[number]["key"];

function findSections(written: string | undefined) {
  const text = (written ?? "").replaceAll("\r\n", "\n");
  const found = ReportSections.flatMap(({ key, headings }) => {
    // Searched in the text itself: a copy in small letters can be longer ("İ"), and its places would not fit.
    const match = headings
      // The hyphen of "-2,5 dioptrías" is a minus.
      .map((heading) => new RegExp(`${heading}(?:[:*# \\t]|-(?!\\d))*`, "i").exec(text))
      .find(Boolean);
    return match ? [{ key, at: match.index, start: match.index + match[0].length }] : [];
  }).sort((one, other) => one.at - other.at);
  return { text, found };
}

/** The sections that a report holds; nothing when it has no heading at all. */
export function parseReportSections(written: string | undefined) {
  const { text, found } = findSections(written);
  if (found.length === 0) return undefined;

  const sections: Partial<Record<SectionKey, string>> = {};
  found.forEach(({ key, start }, place) => {
    sections[key] = text.slice(start, found[place + 1]?.at).replace(/^[*#\s]+|[*#\s]+$/g, "");
  });
  return sections;
}

/** What a report says ahead of its sections, without the marks or the number of the first heading. */
export function textBeforeSections(written: string | undefined): string {
  const { text, found } = findSections(written);
  const before = text.slice(0, found[0]?.at ?? 0);
  return before.replace(/(^|\n)[*# \t•-]*(\d+[.)])?[*# \t]*$/, "").trim();
}

/** What the editor starts with where the AI wrote nothing. */
export const reportSkeleton = (t: Translate) =>
  ReportSections.map(({ label }) => `${t(label).toUpperCase()}:\n`).join("\n");

import { withoutAccents } from "@/core/text";
import { type ForeignNames, SPECIALTY_ALIASES, SPECIALTY_NAMES, SPECIALTY_SHORT_NAMES } from "./vocabulary";

export const normalizeSpecialtyText = (text: unknown) =>
  withoutAccents(String(text ?? ""))
    .toLowerCase()
    .replace(/\s+/g, " ")
    .trim();

const byName = new Map(Object.keys(SPECIALTY_NAMES).map((name) => [normalizeSpecialtyText(name), name]));
const byAlias = new Map(
  Object.entries(SPECIALTY_ALIASES).flatMap(([name, aliases]) =>
    aliases.map((alias) => [alias, name] as const),
  ),
);

/** The Spanish name of a specialty, however a listing writes it: "Cardióloga" is "Cardiología". */
function resolveSpecialty(text: string): string | undefined {
  const plain = normalizeSpecialtyText(text);
  return byName.get(plain) ?? byAlias.get(plain) ?? byName.get(plain.replace(/olog[oa]$/, "ologia"));
}

const inLanguage = (names: ForeignNames, language: string) =>
  Object.hasOwn(names, language) ? names[language as keyof ForeignNames] : names.en;

/** Spanish readers get the text as it came; so does everybody where we don't know it. */
export function localizeSpecialty(text: string, language = "es"): string {
  const name = language === "es" ? undefined : resolveSpecialty(text);
  return name ? inLanguage(SPECIALTY_NAMES[name]!, language) : text;
}

export function specialtyChipLabel(name: string, language = "es"): string {
  const short = Object.hasOwn(SPECIALTY_SHORT_NAMES, name) && SPECIALTY_SHORT_NAMES[name];
  return short ? inLanguage(short, language) : localizeSpecialty(name, language);
}

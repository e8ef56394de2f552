import type { Translate } from "@/i18n/lookup";
import type { CareLanguageValue } from "../professionalProfile";

/** They are stored by their Spanish names, whatever the language of the interface. */
export const CareLanguages = [
  { value: "Español", key: "care_lang_es", code: "es" },
  { value: "Inglés", key: "care_lang_en", code: "en" },
  { value: "Francés", key: "care_lang_fr", code: "fr" },
  { value: "Árabe", key: "care_lang_ar", code: "ar" },
  { value: "Portugués", key: "care_lang_pt", code: "pt" },
  { value: "Alemán", key: "care_lang_de", code: "de" },
  { value: "Italiano", key: "care_lang_it", code: "it" },
] as const;

const CareLanguageCodes = new Map<string | undefined, string>(
  CareLanguages.map(({ code, value }) => [code, value]),
);

export function parseCareLanguages(value: CareLanguageValue | null | undefined): string[] {
  const names =
    value && typeof value === "object"
      ? value.map((item) =>
          typeof item === "string" ? item : (CareLanguageCodes.get(item?.code) ?? item?.name),
        )
      : (value ?? "").split(",").map((name) => name.trim());
  return names.filter((name): name is string => Boolean(name));
}

/** A doctor who has named no language attends in Spanish. */
export function chosenLanguages(value: CareLanguageValue | undefined): string[] {
  const names = parseCareLanguages(value);
  return names.length > 0 ? names : ["Español"];
}

function careLanguageLabel(name: string, t: Translate): string {
  const key = CareLanguages.find(({ value }) => value === name)?.key;
  return key ? t(key) : name;
}

export const careLanguagesText = (names: string[], t: Translate) =>
  names.map((name) => careLanguageLabel(name, t)).join(", ");

import { readLocal } from "@/core/storage";
import { CountryLanguageTable } from "./countryTables";

/** "tl" and "fil" are the same language to us; the alias below settles it. */
export const SupportedLanguages: readonly string[] = (
  "af am ar az be bg bn bs ca cs cy da de el en es et eu fa fi fil fr ga gl gu ha he hi hr ht hu hy id ig is it " +
  "ja ka kk km kn ko ku ky lo lt lv mk ml mn mr ms mt my nb ne nl no pa pl ps pt qu ro ru si sk sl so sq sr sv " +
  "sw ta te tg th tk tl tr uk ur uz vi yo zh zu"
).split(" ");

/** The languages whose texts ship with the application. */
export const PreferredLanguages: readonly string[] = ["es", "en", "fr", "ar"];

const RtlLanguages: readonly string[] = ["ar", "he", "fa", "ur", "ps", "sd", "ug", "yi", "dv"];

const LanguageAliases: ReadonlyMap<string, string> = new Map([
  ["iw", "he"],
  ["in", "id"],
  ["ji", "yi"],
  ["tl", "fil"],
  ["nn", "nb"],
]);

export const LANGUAGE_KEY = "vostrel_lang";

/** A language and the tag it was obtained from, region and script included ("pt", "pt-BR"). */
interface LanguageChoice {
  language: string;
  tag: string;
}

export function normalizeLanguage(tag: string | undefined): string {
  const language = (tag ?? "").replace("_", "-").split("-")[0]!.toLowerCase();
  return LanguageAliases.get(language) ?? language;
}

/** For endpoints that know two letters only; the first two of "fil" would be Finnish. */
export const twoLetterLanguage = (language: string) => (language === "fil" ? "tl" : language.slice(0, 2));

export function isSupportedLanguage(language: string): boolean {
  return SupportedLanguages.includes(language);
}

export function isRtlLanguage(code: string): boolean {
  return RtlLanguages.includes(normalizeLanguage(code));
}

export function browserLanguages(): string[] {
  const preferred = navigator.languages ?? [];
  return (preferred.length > 0 ? [...preferred] : [navigator.language]).filter(Boolean);
}

function pickInitialLanguage(country: string): LanguageChoice {
  for (const tag of browserLanguages()) {
    const language = normalizeLanguage(tag);
    if (isSupportedLanguage(language)) return { language, tag };
  }
  const language = CountryLanguageTable.get(country) ?? "es";
  return { language, tag: language };
}

/** The user's own choice of an earlier visit, else the best guess. */
export function initialLanguage(country: string): LanguageChoice {
  const chosen = normalizeLanguage(readLocal(LANGUAGE_KEY));
  return isSupportedLanguage(chosen) ? { language: chosen, tag: chosen } : pickInitialLanguage(country);
}

/** The locale for dates, numbers and sorting: the tag, with the country where the tag names none. */
export function localeOf({ language, tag }: LanguageChoice, country: string): string {
  const base = tag || language;
  const full = country && !/-[a-z]{2}\b/i.test(base) ? `${base}-${country}` : base;
  try {
    return Intl.getCanonicalLocales(full)[0] ?? language;
  } catch {
    return language;
  }
}

/**
 * Own names of languages that common browsers ship no texts for: asked for them, they answer in the language
 * of the browser.
 */
const AutonymTable: Readonly<Record<string, string>> = {
  be: "беларуская",
  cy: "Cymraeg",
  eu: "euskara",
  ga: "Gaeilge",
  gl: "galego",
  ha: "Hausa",
  ht: "kreyòl ayisyen",
  hy: "հայերեն",
  ig: "Igbo",
  is: "íslenska",
  ka: "ქართული",
  km: "ខ្មែរ",
  ku: "kurdî",
  ky: "кыргызча",
  lo: "ລາວ",
  mk: "македонски",
  mn: "монгол",
  mt: "Malti",
  my: "မြန်မာ",
  ne: "नेपाली",
  ps: "پښتو",
  qu: "Runasimi",
  si: "සිංහල",
  so: "Soomaali",
  sq: "shqip",
  tg: "тоҷикӣ",
  tk: "türkmen dili",
  yo: "Yorùbá",
  zu: "isiZulu",
};

/** The language's name in that language. */
export function languageAutonym(code: string): string {
  try {
    const known = Intl.DisplayNames.supportedLocalesOf(code).length > 0;
    const name = known ? new Intl.DisplayNames(code, { type: "language" }).of(code) : AutonymTable[code];
    if (name && name.toLowerCase() !== code.toLowerCase()) return capitalized(name, code);
  } catch {
    // The platform doesn't know the language: its code has to do.
  }
  return code.toUpperCase();
}

function capitalized(name: string, language: string): string {
  // Georgian has capitals, but never starts a word with one.
  if (!/^\p{Changes_When_Titlecased}/u.test(name)) return name;
  const [first = "", ...rest] = name;
  return first.toLocaleUpperCase(language) + rest.join("");
}

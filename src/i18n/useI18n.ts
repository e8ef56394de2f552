import { createContext, useContext } from "react";
import type { Translate } from "./lookup";

export interface I18n {
  /** One of the interface languages, such as "es". */
  language: string;
  /** For dates, numbers and sorting, such as "es-MX". Its calendar is always the Gregorian one. */
  locale: string;
  /** The language with its region, as the backend, dictation and voices take it. */
  languageTag: string;
  /** Two capital letters, or empty when unknown. */
  country: string;
  changeLanguage: (code: string) => void;
  t: Translate;
  isRtl: boolean;
  /** The backend is still preparing the texts of this language. */
  translating: boolean;
}

export const I18nContext = createContext<I18n | undefined>(undefined);

/** The interface language and its texts. */
export function useI18n(): I18n {
  const i18n = useContext(I18nContext);
  if (!i18n) throw new Error("useI18n needs an I18nProvider around the component");
  return i18n;
}

import { createContext, useContext } from "react";
import { CLOCK_TIME, formatDocDate, LONG_DATE } from "@/core/dates";
import { backendKey, type TextKey, type TextValues } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";

/** The record on screen is somebody else's. */
export const AboutOther = createContext(false);

/** The overview's texts and dates. For a relative, a text's twin "shf_…" is said where the catalog has one. */
export function useWording() {
  const { t, locale } = useI18n();
  const other = useContext(AboutOther);
  return {
    say(key: TextKey, values?: TextValues) {
      const twin = backendKey(key.replace(/^sh_/, "shf_"));
      return t(other && t(twin, "") ? twin : key, values);
    },
    dateOf: (date: string | null | undefined) => formatDocDate(date, locale, LONG_DATE),
    momentOf: (moment: string | null | undefined) =>
      formatDocDate(moment, locale, { ...LONG_DATE, ...CLOCK_TIME }),
  };
}

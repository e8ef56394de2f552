import {
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from "react";
import { gregorian } from "@/core/dates";
import { writeLocal } from "@/core/storage";
import { useBackendTexts } from "./backendTexts";
import { loadCatalog, loadedCatalogs, onCatalogsLoaded } from "./catalogs";
import { geolocateCountry, guessCountry } from "./country";
import {
  initialLanguage,
  isRtlLanguage,
  isSupportedLanguage,
  LANGUAGE_KEY,
  localeOf,
  normalizeLanguage,
} from "./language";
import { translateWith } from "./lookup";
import { I18nContext } from "./useI18n";

/** Gives the whole application its language. Mounted once, around everything. */
export function I18nProvider({ children }: { children: ReactNode }) {
  const [country, setCountry] = useState(guessCountry);
  const [choice, setChoice] = useState(() => initialLanguage(country));
  const catalogs = useSyncExternalStore(onCatalogsLoaded, loadedCatalogs);
  const { language, tag } = choice;
  const isRtl = isRtlLanguage(language);
  const { texts, translating } = useBackendTexts(language);

  useEffect(() => {
    void geolocateCountry().then((found) => found && setCountry(found));
  }, []);

  useEffect(() => {
    // Until it arrives, and when it doesn't, the texts of the other catalogs show.
    loadCatalog(language).catch(() => undefined);
  }, [language]);

  useLayoutEffect(() => {
    document.documentElement.lang = tag || language;
    document.documentElement.dir = isRtl ? "rtl" : "ltr";
  }, [language, tag, isRtl]);

  const changeLanguage = useCallback((code: string) => {
    const chosen = normalizeLanguage(code);
    if (!isSupportedLanguage(chosen)) return;
    setChoice({ language: chosen, tag: chosen });
    writeLocal(LANGUAGE_KEY, chosen);
  }, []);

  const t = useMemo(
    () => translateWith([catalogs[language], texts, catalogs.en, catalogs.es]),
    [catalogs, language, texts],
  );
  const languageTag = localeOf(choice, country);
  const locale = gregorian(languageTag);
  const i18n = useMemo(
    () => ({ language, locale, languageTag, country, changeLanguage, t, isRtl, translating }),
    [language, locale, languageTag, country, changeLanguage, t, isRtl, translating],
  );

  return <I18nContext value={i18n}>{children}</I18nContext>;
}

import { useSyncExternalStore } from "react";
import { API_BASE } from "@/core/backend";
import { headersFor } from "@/core/identity";
import { requestJson } from "@/core/request";
import { withoutAccents } from "@/core/text";
import { getToken } from "@/core/token";
import { useI18n } from "./useI18n";

const BATCH_DELAY = 60;
const TEXTS_PER_REQUEST = 80;
const ANY_LANGUAGE = "|any";

/**
 * Translations by text, for each target language and mode ("en", "en|any"). A text without a translation
 * is on its way or could not be translated; either way it isn't asked for again.
 */
const translations = new Map<string, Map<string, string | undefined>>();
const waiting = new Map<string, string[]>();

const listeners = new Set<() => void>();
let answers = 0;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

function enter<Entry>(map: Map<string, Entry>, key: string, empty: Entry): Entry {
  const entry = map.get(key) ?? empty;
  map.set(key, entry);
  return entry;
}

/** What is known of a text at once; an unknown text is shown as written and asked for a moment later. */
export function translateUserText(text: string, language: string, anyLanguage: boolean): string {
  if (typeof text !== "string" || !language || (language === "es" && !anyLanguage) || !getToken())
    return text;
  const trimmed = text.trim();
  if (!trimmed) return text;
  const target = anyLanguage ? language + ANY_LANGUAGE : language;
  const known = enter(translations, target, new Map());
  if (!known.has(trimmed)) {
    known.set(trimmed, undefined);
    if (waiting.size === 0) setTimeout(flushTranslations, BATCH_DELAY);
    enter(waiting, target, []).push(trimmed);
  }
  return known.get(trimmed) ?? text;
}

async function flushTranslations() {
  const batches = [...waiting];
  waiting.clear();
  for (const [target, texts] of batches) {
    for (let start = 0; start < texts.length; start += TEXTS_PER_REQUEST) {
      await translateBatch(target, texts.slice(start, start + TEXTS_PER_REQUEST));
    }
  }
  answers += 1;
  for (const listener of listeners) listener();
}

async function translateBatch(target: string, texts: string[]) {
  const access = { apiUrl: API_BASE, authHeaders: headersFor(getToken() ?? "") };
  const json = {
    lang: target.replace(ANY_LANGUAGE, ""),
    texts,
    any_language: target.endsWith(ANY_LANGUAGE),
  };
  try {
    const answer = await requestJson<{ translations?: Record<string, string> }>(
      access,
      "/api/i18n/translate",
      {
        method: "POST",
        json,
      },
    );
    const known = translations.get(target);
    for (const [text, translation] of Object.entries(answer.translations ?? {})) {
      if (translation && known?.has(text)) known.set(text, translation);
    }
  } catch {
    // The texts show as written.
  }
}

/**
 * Gives a function that shows users' texts in the interface language. The component renders again when
 * translations arrive. A Spanish interface shows texts as written unless `anyLanguage` is set.
 */
export function useAutoTranslate({ anyLanguage = false } = {}): (text: string) => string {
  const { language } = useI18n();
  useSyncExternalStore(subscribe, () => answers);
  return (text) => translateUserText(text, language, anyLanguage);
}

/** One text in the interface language, whatever its own. Other texts' translations don't draw the component anew. */
export function useTranslationOf(text: string): string {
  const { language } = useI18n();
  const translated = () => translateUserText(text, language, true);
  return useSyncExternalStore(subscribe, translated, translated);
}

function essence(text: string): string {
  return withoutAccents(text)
    .replace(/[^\p{L}\p{N}]/gu, "")
    .toLowerCase();
}

/** Whether a translation says something else than the text: accents, case, spaces and punctuation don't count. */
export function textDiffers(written: string | undefined, translated: string | undefined): boolean {
  return Boolean(translated) && essence(written ?? "") !== essence(translated!);
}

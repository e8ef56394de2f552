import { useEffect, useMemo, useState } from "react";
import { PUBLIC_ACCESS, request } from "@/core/request";
import { parseStored, readLocal, writeLocal } from "@/core/storage";
import type { UiTextCatalog } from "./catalogs";

const FRESH_FOR = 24 * 60 * 60 * 1000;
const RETRY_DELAY = 4000;
/** With the delay, about ten minutes for the backend to translate a language. */
const MOST_ATTEMPTS = 150;

interface StoredTexts {
  strings: UiTextCatalog;
  complete: boolean;
  ts: number;
}

interface TextsAnswer {
  strings?: UiTextCatalog;
  complete?: boolean;
  /** The backend is still translating. */
  pending?: boolean;
}

const storageKey = (language: string) => `vostrel_ui_${language}`;

function readStored(language: string): StoredTexts | undefined {
  const stored = parseStored<StoredTexts>(readLocal(storageKey(language)));
  return stored?.strings ? stored : undefined;
}

interface PollEvents {
  signal: AbortSignal;
  onTexts: (strings: UiTextCatalog) => void;
  /** The backend needs more time. */
  onWaiting: () => void;
}

/** Asks for the texts of a language until the backend has translated them all. */
export async function pollTexts(language: string, { signal, onTexts, onWaiting }: PollEvents) {
  for (let attempt = 1; ; attempt++) {
    const last = attempt === MOST_ATTEMPTS;
    const response = await request({ ...PUBLIC_ACCESS, signal }, "/api/i18n/:language", {
      params: { language },
      cache: "no-store",
    });
    signal.throwIfAborted();
    if (response.status !== 202 || last) {
      const answer: TextsAnswer = await response.json();
      signal.throwIfAborted();
      if (answer.strings) {
        const stored: StoredTexts = {
          strings: answer.strings,
          complete: answer.complete === true,
          ts: Date.now(),
        };
        writeLocal(storageKey(language), JSON.stringify(stored));
        onTexts(answer.strings);
      }
      if (answer.pending !== true || last) return;
    }
    onWaiting();
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    signal.throwIfAborted();
  }
}

/**
 * The texts that the backend translates: all of them for a language without a catalog, the missing ones
 * for French and Arabic. The last known ones show at once.
 */
export function useBackendTexts(language: string): { texts?: UiTextCatalog; translating: boolean } {
  const translated = language !== "es" && language !== "en";
  const stored = useMemo(() => (translated ? readStored(language) : undefined), [language, translated]);
  const [received, setReceived] = useState<{ language: string; strings: UiTextCatalog }>();
  const [translating, setTranslating] = useState(false);

  useEffect(() => {
    const fresh = stored?.complete && Date.now() - stored.ts < FRESH_FOR;
    if (!translated || fresh) return;
    const poll = new AbortController();
    pollTexts(language, {
      signal: poll.signal,
      onTexts: (strings) => setReceived({ language, strings }),
      onWaiting: () => setTranslating(true),
    })
      // What is known stays in use; the next start or change of language asks again.
      .catch(() => undefined)
      .finally(() => poll.signal.aborted || setTranslating(false));
    return () => {
      poll.abort();
      setTranslating(false);
    };
  }, [language, translated, stored]);

  const texts = received?.language === language ? received.strings : stored?.strings;
  return { texts, translating };
}

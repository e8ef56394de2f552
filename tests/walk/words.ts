import { existsSync, readFileSync } from "node:fs";
import type { Words } from "./place";

/** Finds a text as the application does: in the language's catalog, in the backend's, then in English. */
export function wordsIn(language: string): (words: Words) => RegExp {
  const catalogs = [`src/i18n/catalogs/${language}`, `backend/i18n/${language}`, "src/i18n/catalogs/en"]
    .map((name) => new URL(`../../${name}.json`, import.meta.url))
    .filter(existsSync)
    .map((file) => JSON.parse(readFileSync(file, "utf8")) as Record<string, string>);

  return (words) => {
    const text = typeof words === "string" ? catalogs.find((texts) => words in texts)![words]! : words.text;
    if (text instanceof RegExp) return text;
    const literal = text.trim().replace(/[.*+?^$()|[\]\\/]/g, "\\$&");
    return new RegExp(literal.replace(/\{\w+\}/g, ".*"), "i");
  };
}

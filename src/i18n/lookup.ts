import type { UiTextCatalog } from "./catalogs";
import type es from "./catalogs/es.json";

/** The key of an interface text. The Spanish catalog holds them all. */
export type TextKey = keyof typeof es;

/** For a key built from a value of the backend, which no catalog need know: give `t` a fallback with it. */
export const backendKey = (key: string) => key as TextKey;

type Value = string | number | boolean | null | undefined;

/** What fills the placeholders of a text: `{name}` from a map, `{0}` from a list. */
export type TextValues = Readonly<Record<string, Value>> | readonly Value[];

/**
 * The text of a key in the interface language. A second argument that is a text is shown when no catalog
 * knows the key; a map or a list fills the text's placeholders.
 */
export type Translate = (key: TextKey, fallbackOrValues?: string | TextValues) => string;

/** A label in a table: a key, or words that are the same in every language, such as "PDF". */
export type Label = TextKey | { literal: string };

export const labelText = (t: Translate, label: Label) =>
  typeof label === "string" ? t(label) : label.literal;

type Sources = readonly (UiTextCatalog | undefined)[];

/** A look-up in several catalogs, the first that holds the key answering. */
export function translateWith(sources: Sources): Translate {
  return (key, second) => {
    if (typeof second === "string") return find(sources, key) ?? second;
    const text = find(sources, key) ?? key;
    return second ? fill(text, second) : text;
  };
}

function find(sources: Sources, key: string): string | undefined {
  for (const source of sources) {
    // Own keys only: "constructor" is a key like any other.
    const text = source && Object.hasOwn(source, key) ? source[key] : undefined;
    if (typeof text === "string") return text;
  }
}

function fill(text: string, values: TextValues): string {
  let filled = text;
  for (const [name, value] of Object.entries(values)) {
    // Through a function, so that a value with "$&" stays as it is.
    filled = filled.replaceAll(`{${name}}`, () => String(value ?? ""));
  }
  return filled;
}

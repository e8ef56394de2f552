import es from "./catalogs/es.json";

/** The interface texts of one language by key. */
export type UiTextCatalog = Readonly<Record<string, string>>;

const loaders: Readonly<Record<string, () => Promise<{ default: UiTextCatalog }>>> = {
  en: () => import("./catalogs/en.json"),
  fr: () => import("./catalogs/fr.json"),
  ar: () => import("./catalogs/ar.json"),
};

let loaded: Readonly<Record<string, UiTextCatalog>> = { es };
const listeners = new Set<() => void>();

/** The catalogs loaded so far, by language. A new object each time one arrives. */
export function loadedCatalogs() {
  return loaded;
}

/** Whether these are the application's own words, with nothing filled in. */
export function isCatalogText(text: string): boolean {
  return Object.values(loaded).some((catalog) => Object.values(catalog).includes(text));
}

/** Calls the listener whenever a language has become ready, its fallback included. */
export function onCatalogsLoaded(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

async function enter(language: string) {
  const load = loaders[language];
  if (loaded[language] || !load) return;
  const catalog = (await load()).default;
  loaded = { ...loaded, [language]: catalog };
}

/** Loads a language's catalog, and English before it: the fallback of every language but Spanish. */
export async function loadCatalog(language: string): Promise<UiTextCatalog | undefined> {
  const before = loaded;
  try {
    if (language !== "es") await enter("en");
    await enter(language);
    return loaded[language];
  } finally {
    if (loaded !== before) for (const listener of listeners) listener();
  }
}

/**
 * The browser's two stores. Storage can be switched off, full or private:
 * a read then counts as absent and a write is skipped, so no caller needs to guard itself.
 */
type Store = "localStorage" | "sessionStorage";

function read(store: Store, key: string): string | undefined {
  try {
    return globalThis[store].getItem(key) ?? undefined;
  } catch {
    return undefined;
  }
}

function write(store: Store, key: string, value: string | undefined): boolean {
  try {
    if (value === undefined) globalThis[store].removeItem(key);
    else globalThis[store].setItem(key, value);
    return true;
  } catch {
    return false;
  }
}

export const readLocal = (key: string) => read("localStorage", key);
export const readSession = (key: string) => read("sessionStorage", key);

/** `undefined` removes the key. Answers whether the value is stored now. */
export const writeLocal = (key: string, value: string | undefined) => write("localStorage", key, value);
export const writeSession = (key: string, value: string | undefined) => write("sessionStorage", key, value);

export function removeFromSession(prefix: string): void {
  try {
    for (const key of Object.keys(sessionStorage)) if (key.startsWith(prefix)) sessionStorage.removeItem(key);
  } catch {
    // Where nothing can be read, nothing was stored.
  }
}

/** What a stored JSON text holds; `undefined` when it is absent or unreadable. */
export function parseStored<T>(text: string | undefined): T | undefined {
  if (!text) return undefined;
  try {
    return (JSON.parse(text) as T) ?? undefined;
  } catch {
    return undefined;
  }
}

import { parseStored, readLocal, writeLocal } from "@/core/storage";

export interface DisplayPrefs {
  textSize: "normal" | "lg" | "xl";
  contrast: boolean;
  theme: "light" | "dark" | "system";
}

const STORAGE_KEY = "telau_ui_prefs";
const DISPLAY_PREFS_EVENT = "telau:ui-prefs";

const defaults: DisplayPrefs = { textSize: "normal", contrast: false, theme: "light" };

/** What the storage has refused: it holds until the page is left. */
let unsaved: DisplayPrefs | undefined;

/** They belong to the device, not to the account, and survive signing out. */
export function readDisplayPrefs(): DisplayPrefs {
  return unsaved ?? { ...defaults, ...parseStored<Partial<DisplayPrefs>>(readLocal(STORAGE_KEY)) };
}

function systemPrefersDark(): MediaQueryList | undefined {
  try {
    return window.matchMedia("(prefers-color-scheme: dark)");
  } catch {
    return undefined;
  }
}

/** Marks the root element; the theme's style sheet does the rest. */
function applyDisplayPrefs(prefs = readDisplayPrefs()): void {
  const { dataset, classList } = document.documentElement;
  dataset.textSize = prefs.textSize;
  classList.toggle("hc", prefs.contrast);
  classList.toggle(
    "dark",
    prefs.theme === "dark" || (prefs.theme === "system" && Boolean(systemPrefersDark()?.matches)),
  );
}

export function saveDisplayPrefs(changes: Partial<DisplayPrefs>): DisplayPrefs {
  const prefs = { ...readDisplayPrefs(), ...changes };
  unsaved = writeLocal(STORAGE_KEY, JSON.stringify(prefs)) ? undefined : prefs;
  applyDisplayPrefs(prefs);
  window.dispatchEvent(new CustomEvent<DisplayPrefs>(DISPLAY_PREFS_EVENT, { detail: prefs }));
  return prefs;
}

/** Called once, before anything is drawn. */
export function startDisplayPrefs(): void {
  applyDisplayPrefs();
  systemPrefersDark()?.addEventListener?.("change", () => {
    if (readDisplayPrefs().theme === "system") applyDisplayPrefs();
  });
}

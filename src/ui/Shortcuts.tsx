/*
 * Draws each item as a button with its icon above its label, in the order given.
 */
import type { LucideIcon } from "lucide-react";

interface Shortcut {
  /**
   * Also the React key, so no two items of one list may share it.
   */
  label: string;
  icon: LucideIcon;
  run: () => void;
}

/** What is often done next, as tiles two to a row. */
export function Shortcuts({ items }: { items: readonly Shortcut[] }) {
  // An odd last tile stands alone in its row. Large text on a phone gets a single column.
  return (
    <div className="grid flex-1 grid-cols-2 gap-2 max-sm:large-text:grid-cols-1">
      {items.map(({ label, icon: Icon, run }) => (
        <button
          key={label}
          type="button"
          onClick={run}
          className="flex flex-col items-center justify-center gap-2 rounded-md border border-line px-2 py-3.5 text-xs font-semibold transition-colors hover:border-brand-line hover:bg-brand-soft"
        >
          <Icon size={22} aria-hidden className="text-brand" />
          {label}
        </button>
      ))}
    </div>
  );
}

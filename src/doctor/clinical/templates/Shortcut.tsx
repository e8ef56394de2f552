import type { NoteTemplate } from "./api";

export function Shortcut({ of: { shortcut } }: { of: NoteTemplate }) {
  if (!shortcut) return null;
  return (
    <kbd
      dir="ltr"
      className="rounded-sm bg-brand-soft px-2 py-0.5 font-mono text-xs font-semibold wrap-anywhere text-brand"
    >
      /{shortcut}
    </kbd>
  );
}

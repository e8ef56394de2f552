import type { NoteTemplate } from "./api";
import { Shortcut } from "./Shortcut";

interface TemplateCardProps {
  template: NoteTemplate;
  specialty?: string;
  onOpen: () => void;
}

export function TemplateCard({ template, specialty, onOpen }: TemplateCardProps) {
  return (
    <li className="flex min-w-0">
      <button
        type="button"
        onClick={onOpen}
        className="flex w-full flex-col items-start justify-between gap-1.5 rounded-lg border border-line bg-surface px-4 py-3 text-start shadow-sm transition-colors hover:border-brand"
      >
        <bdi className="text-sm font-semibold wrap-anywhere">{template.name}</bdi>
        <span className="flex flex-wrap items-center gap-2 text-xs text-muted">
          <Shortcut of={template} />
          {specialty}
        </span>
      </button>
    </li>
  );
}

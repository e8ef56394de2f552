import { ChevronDown } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { optionTitle, type TemplateOption } from "./templateLanguage";

interface TemplateChoiceProps {
  options: TemplateOption[];
  chosen: TemplateOption;
  onChange: (place: string) => void;
}

/** A list cuts a long finding off, and this is what gets signed: it lies unseen over words that can wrap. */
export function TemplateChoice({ options, chosen, onChange }: TemplateChoiceProps) {
  const { t } = useI18n();
  return (
    <span className="relative my-0.5 inline-flex min-h-8 max-w-[calc(100%-0.5em)] items-center gap-1 rounded-sm border border-line-strong bg-canvas px-2 py-0.5 leading-snug font-medium outline-brand hover:border-brand has-focus-visible:outline-2">
      <span aria-hidden className="min-w-0">
        {optionTitle(chosen)}
      </span>
      <ChevronDown size={14} aria-hidden className="shrink-0 text-muted" />
      <select
        aria-label={t("notetpl_ins_choice")}
        value={options.indexOf(chosen)}
        onChange={(event) => onChange(event.target.value)}
        className="absolute inset-0 size-full cursor-pointer bg-surface text-base opacity-0"
      >
        {options.map((option, place) => (
          <option key={place} value={place}>
            {optionTitle(option)}
          </option>
        ))}
      </select>
    </span>
  );
}

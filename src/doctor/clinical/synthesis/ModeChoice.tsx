import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import type { SynthesisMode } from "./api";
import { SynthesisModes } from "./synthesis";

export function ModeChoice({
  value,
  onChange,
}: {
  value: SynthesisMode;
  onChange: (mode: SynthesisMode) => void;
}) {
  const { t } = useI18n();
  return (
    <fieldset className="grid min-w-0 gap-3 sm:grid-cols-2">
      <legend className="mb-2 text-sm font-bold">{t("srch_mode_ai")}</legend>
      {(["consensus", "university"] as const).map((mode) => {
        const { icon: Icon, title, text } = SynthesisModes[mode];
        return (
          <button
            key={mode}
            type="button"
            aria-pressed={mode === value}
            onClick={() => onChange(mode)}
            className={classes(
              "flex gap-3 rounded-lg border-2 p-3.5 text-start transition-colors",
              mode === value ? "border-brand bg-brand-soft" : "border-line hover:border-line-strong",
            )}
          >
            <Icon size={22} aria-hidden className="shrink-0 text-brand" />
            <span className="min-w-0 wrap-break-word">
              <span className="block text-sm leading-snug font-bold">{t(title)}</span>
              <span className="mt-1 block text-xs text-muted">{t(text)}</span>
            </span>
          </button>
        );
      })}
    </fieldset>
  );
}

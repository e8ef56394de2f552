import { useI18n } from "@/i18n/useI18n";
import { ChoiceTile } from "@/ui/fields/ChoiceTile";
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
        const { icon, title, text } = SynthesisModes[mode];
        return (
          <ChoiceTile
            key={mode}
            icon={icon}
            title={t(title)}
            text={t(text)}
            pressed={mode === value}
            onClick={() => onChange(mode)}
          />
        );
      })}
    </fieldset>
  );
}

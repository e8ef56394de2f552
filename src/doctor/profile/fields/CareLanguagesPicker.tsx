import { useI18n } from "@/i18n/useI18n";
import type { CareLanguageValue } from "../professionalProfile";
import { CareLanguages, chosenLanguages } from "./careLanguages";
import { ToggleChip } from "./ToggleChip";
import { toggled } from "./toggled";

interface CareLanguagesPickerProps {
  value: CareLanguageValue | undefined;
  onChange: (names: string[]) => void;
}

/** The languages in which a doctor attends. The last one stays, and so does a stored one without a chip. */
export function CareLanguagesPicker({ value, onChange }: CareLanguagesPickerProps) {
  const { t } = useI18n();
  const chosen = chosenLanguages(value);

  function toggle(name: string) {
    const names = toggled(chosen, name);
    if (names.length > 0) onChange(names);
  }

  return (
    <fieldset className="col-span-full">
      <legend className="text-sm font-semibold">{t("care_languages_label")}</legend>
      <p className="text-xs text-muted">{t("care_languages_hint")}</p>
      <div className="mt-2.5 flex flex-wrap gap-2">
        {CareLanguages.map(({ value: name, key }) => (
          <ToggleChip key={name} pressed={chosen.includes(name)} onClick={() => toggle(name)}>
            {t(key)}
          </ToggleChip>
        ))}
      </div>
    </fieldset>
  );
}

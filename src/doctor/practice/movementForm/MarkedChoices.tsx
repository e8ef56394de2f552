import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import type { MarkedChoice } from "../accounting/movements";

interface MarkedChoicesProps {
  label: string;
  choices: readonly MarkedChoice<string>[];
  value: string;
  onChange: (value: string) => void;
}

/** One of a few choices, each in the colour that it has in the books. */
export function MarkedChoices({ label, choices, value, onChange }: MarkedChoicesProps) {
  const { t } = useI18n();
  return (
    <fieldset className="flex min-w-0 flex-wrap gap-2">
      <legend className="mb-1.5 text-sm font-semibold">{label}</legend>
      {choices.map(({ id, label: name, icon: Icon, hue }) => (
        <button
          key={id}
          type="button"
          aria-pressed={id === value}
          onClick={() => onChange(id)}
          className={classes(
            "flex min-h-12 flex-1 basis-28 items-center justify-center gap-2 rounded-md border px-2 text-sm font-semibold transition-colors",
            id === value
              ? `${hueLook(hue)} ring-2 ring-hue`
              : "border-line-strong text-muted hover:bg-sunken",
          )}
        >
          <Icon size={16} aria-hidden className="shrink-0" />
          {t(name)}
        </button>
      ))}
    </fieldset>
  );
}

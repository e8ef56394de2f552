import { Check } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import { TitledCard } from "@/ui/TitledCard";
import { AppointmentKinds } from "./agenda";
import { type AgendaFocus, toggledKind } from "./filters";

interface KindPanelProps {
  kinds: AgendaFocus["kinds"];
  onChange: (kinds: AgendaFocus["kinds"]) => void;
}

/** The legend of the calendar's colours, in which each kind can be put out of sight. */
export function KindPanel({ kinds, onChange }: KindPanelProps) {
  const { t } = useI18n();
  return (
    <TitledCard title={t("docappt_types")}>
      <div className="flex flex-col gap-1.5">
        {AppointmentKinds.map(({ id, label, icon: Icon, hue }) => {
          const shown = kinds.includes(id);
          return (
            <button
              key={id}
              type="button"
              aria-pressed={shown}
              onClick={() => onChange(toggledKind(kinds, id))}
              className={classes(
                "flex min-h-11 items-center gap-3 rounded-md border px-3 py-1 text-start text-sm font-semibold transition-colors",
                shown ? hueLook(hue) : "border-line text-muted hover:bg-sunken",
              )}
            >
              <Icon size={18} aria-hidden className="shrink-0" />
              <span className="flex-1">{t(label)}</span>
              {shown && <Check size={16} aria-hidden className="shrink-0" />}
            </button>
          );
        })}
      </div>
    </TitledCard>
  );
}

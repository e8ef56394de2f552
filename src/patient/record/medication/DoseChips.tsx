import { Check, Clock, ClockAlert } from "lucide-react";
import type { MedicationDose } from "@/health/doses";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";

interface DoseChipsProps {
  doses: MedicationDose[];
  takenCount: number;
  isLongPast: (dose: MedicationDose) => boolean;
  onMark: (dose: MedicationDose, taken: boolean) => void;
}

/** The doses of a medicine that is taken several times a day, each to be marked by itself. */
export function DoseChips({ doses, takenCount, isLongPast, onMark }: DoseChipsProps) {
  const { t } = useI18n();
  return (
    <div className="flex flex-wrap items-center gap-2">
      <p className="w-full text-sm font-semibold text-muted">
        {t("doses_progress", { taken: takenCount, total: doses.length })}
      </p>
      {doses.map((dose, place) => {
        const { time, taken, taken_time } = dose;
        const longPast = isLongPast(dose);
        const Icon = taken ? Check : longPast ? ClockAlert : Clock;
        return (
          <button
            key={place}
            type="button"
            aria-pressed={Boolean(taken)}
            aria-label={t(taken ? "dose_unmark" : "dose_mark", { time })}
            title={taken && taken_time ? t("dose_taken_at", { time: taken_time }) : undefined}
            onClick={() => onMark(dose, !taken)}
            className={classes(
              "flex min-h-12 items-center gap-1.5 rounded-full border px-4 text-sm font-bold transition-colors",
              taken ? toneLook.success : longPast ? toneLook.warning : "border-line-strong hover:bg-sunken",
            )}
          >
            <Icon size={16} aria-hidden />
            {time}
          </button>
        );
      })}
    </div>
  );
}

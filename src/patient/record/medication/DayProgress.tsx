import { dosesSummary } from "@/health/doses";
import type { Medication } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";

export function DayProgress({ medications }: { medications: Medication[] }) {
  const { t } = useI18n();
  const { taken, total } = dosesSummary(medications);
  const percent = total ? Math.round((taken / total) * 100) : 0;

  return (
    <Card className="flex items-center gap-4 p-4 sm:p-5">
      <div className="min-w-0 flex-1">
        <h2 className="text-lg font-bold">{t("daily_progress")}</h2>
        <p aria-live="polite" className="text-sm text-muted">
          {t("taken_today", { taken, total })}
        </p>
      </div>
      <div className="relative flex size-20 shrink-0 items-center justify-center text-base font-extrabold">
        <svg
          viewBox="0 0 36 36"
          aria-hidden="true"
          fill="none"
          strokeWidth="3.5"
          className="absolute inset-0 -rotate-90"
        >
          <circle cx="18" cy="18" r="16" className="stroke-sunken" />
          <circle
            cx="18"
            cy="18"
            r="16"
            pathLength="100"
            strokeDasharray={`${percent} 100`}
            className={`transition-all duration-500 ${percent === 100 ? "stroke-success" : "stroke-brand"}`}
          />
        </svg>
        {percent}%
      </div>
    </Card>
  );
}

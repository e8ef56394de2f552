import { dosesSummary } from "@/health/doses";
import type { Medication } from "@/health/medications";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { ProgressRing } from "@/ui/Progress";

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
      <ProgressRing
        percent={percent}
        tone={percent === 100 ? "success" : "brand"}
        className="size-20 font-extrabold"
      >
        {percent}%
      </ProgressRing>
    </Card>
  );
}

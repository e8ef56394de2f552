import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import type { WebStats } from "./api";

/** One bar a day. Time runs from left to right in every language, and a day without views keeps a sliver. */
export function DailyViews({ series }: Pick<WebStats, "series">) {
  const { t } = useI18n();
  const top = Math.max(1, ...series.map(({ views = 0 }) => views));
  return (
    <Card dir="ltr" aria-label={t("web_stats_views")} className="p-4 sm:p-6">
      <div className="flex h-40 items-end gap-px sm:gap-0.5">
        {series.map(({ day, views = 0 }) => (
          <div
            key={day}
            role="img"
            title={`${day}: ${views}`}
            aria-label={`${day}: ${views}`}
            style={{ height: `${Math.max(2, (views / top) * 100)}%` }}
            className="min-w-0 flex-1 rounded-t-[3px] bg-brand hover:bg-brand-strong"
          />
        ))}
      </div>
      <p aria-hidden className="mt-2 flex justify-between gap-2 text-xs text-muted">
        <span>{series[0]?.day}</span>
        <span>{series.at(-1)?.day}</span>
      </p>
    </Card>
  );
}

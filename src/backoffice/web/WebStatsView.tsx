/*
 * Shows the visits to the website for a chosen period: totals, a chart by day and a card for each
 * ranking. The parent owns both the period and the loading; a choice here only calls onPeriod, and
 * the result comes back through stats. The period control stays in place whatever the state of the
 * load, so another period can be chosen while one is loading or after it has failed.
 */
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { FormError } from "@/ui/fields/FormError";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { LoadingState } from "@/ui/LoadingState";
import { TitledCard } from "@/ui/TitledCard";
import { Figures } from "../frame/Figures";
import { RANKINGS, type WebStats } from "./api";
import { DailyViews } from "./DailyViews";

/**
 * Kept as text because they serve as values and as the count in the labels. The number of days is
 * turned into text to match one of them and back into a number for onPeriod, so days should be one
 * of these three or no option matches.
 */
const PERIODS = ["7", "30", "90"];

interface WebStatsViewProps {
  /**
   * Its data is read only after the check for "ready".
   */
  stats: Load<WebStats>;
  days: number;
  onPeriod: (days: number) => void;
}

export function WebStatsView({ stats, days, onPeriod }: WebStatsViewProps) {
  // The locale groups the digits of the counts in the rankings: 1234 reads 1,234 in English.
  const { t, locale } = useI18n();
  // Only one of the three states shows at a time. In a ranking without entries the note stands in
  // for the list, whose empty element is hidden so that it takes no room. Only device names are
  // looked up for translation; other names appear as they came, left to right. The name is also
  // the key, so it must be unique within its ranking.
  return (
    <>
      <div className="flex flex-wrap items-center gap-3">
        <p className="min-w-0 flex-1 basis-72 text-sm text-muted">{t("web_stats_subtitle")}</p>
        <SegmentedControl
          label={t("web_stats_title")}
          value={String(days)}
          onChange={(period) => onPeriod(Number(period))}
          options={PERIODS.map((value) => ({
            value,
            label: t("web_stats_days").replace("{{count}}", value),
          }))}
          className="w-full min-w-0 sm:w-80"
        />
      </div>
      {stats.status === "loading" && <LoadingState label={t("web_leads_loading")} />}
      {stats.status === "failed" && <FormError text={t("web_stats_error")} />}
      {stats.status === "ready" && (
        <>
          <Figures
            figures={[
              [t("web_stats_views"), stats.data.views],
              [t("web_stats_visitors"), stats.data.visitors],
            ]}
          />
          <DailyViews series={stats.data.series} />
          <div className="grid grid-cols-1 gap-4 lg:grid-cols-2 xl:grid-cols-3">
            {RANKINGS.map((ranking) => (
              <TitledCard key={ranking} title={t(`web_stats_${ranking}`)}>
                {stats.data[ranking].length === 0 && (
                  <p className="text-sm text-muted">{t("web_stats_none")}</p>
                )}
                <dl className="flex flex-col gap-2 text-sm empty:hidden">
                  {stats.data[ranking].map(({ name, count }) => (
                    <div key={name} className="flex justify-between gap-4">
                      <dt dir="ltr" title={name} className="truncate">
                        {ranking === "devices" ? t(backendKey(`web_stats_device_${name}`), name) : name}
                      </dt>
                      <dd className="font-semibold tabular-nums">{count?.toLocaleString(locale)}</dd>
                    </div>
                  ))}
                </dl>
              </TitledCard>
            ))}
          </div>
        </>
      )}
    </>
  );
}

import { Plus } from "lucide-react";
import type { HealthReadings } from "@/health/readings";
import { useI18n } from "@/i18n/useI18n";
import { useToday } from "@/session/useClock";
import { type Load, shownOf } from "@/session/useLoad";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { ListRow } from "@/ui/ListRow";
import { LoadFailed } from "@/ui/LoadFailed";
import { formatReadingTime, READING_KINDS, type ReadingKind } from "./readingKinds";

const HISTORY_LENGTH = 12;

interface ReadingListProps {
  readings: Load<Required<HealthReadings>>;
  onChoose: (kind: ReadingKind) => void;
}

/** The latest value of each kind, as the way to note a new one, and the last readings. */
export function ReadingList({ readings, onChoose }: ReadingListProps) {
  const { t, locale } = useI18n();
  const shown = shownOf(readings);
  // A time without a day means today.
  useToday();

  return (
    <div className="flex flex-col gap-3">
      {READING_KINDS.map((kind) => {
        const latest = shown?.latest[kind.kind];
        return (
          <button
            key={kind.kind}
            type="button"
            onClick={() => onChoose(kind)}
            className="flex min-h-28 items-center gap-4 rounded-xl border border-line bg-surface p-4 text-start shadow-sm transition-colors hover:border-brand-line"
          >
            <IconTile icon={kind.icon} tone={kind.tone} size="lg" />
            <span className="flex min-w-0 flex-1 flex-wrap items-center gap-x-3 gap-y-2">
              <span className="flex-1 basis-36">
                <span className="block text-lg font-bold">{t(kind.title)}</span>
                {latest && <bdi className="font-semibold">{latest.display}</bdi>}
                <span className="block text-sm text-muted">
                  {latest ? formatReadingTime(latest.measured_at, locale) : shown && t("health_none_yet")}
                </span>
              </span>
              <Badge tone="brand" icon={Plus}>
                {t("health_add")}
              </Badge>
            </span>
          </button>
        );
      })}

      {readings.status === "failed" && !shown && <LoadFailed onRetry={readings.reload} />}
      {shown && shown.items.length > 0 && (
        <Card className="mt-3 divide-y">
          <h2 className="px-5 py-4 font-bold">{t("health_history")}</h2>
          {shown.items.slice(0, HISTORY_LENGTH).map(({ id, kind, display, measured_at }) => {
            const known = READING_KINDS.find((one) => one.kind === kind);
            return (
              <ListRow
                key={id}
                start={known && <IconTile icon={known.icon} tone={known.tone} />}
                title={
                  <>
                    {known ? t(known.title) : kind} · <bdi>{display}</bdi>
                  </>
                }
                text={formatReadingTime(measured_at, locale)}
              />
            );
          })}
        </Card>
      )}
      <p className="mt-2 px-2 text-center text-xs text-muted">{t("health_disclaimer")}</p>
    </div>
  );
}

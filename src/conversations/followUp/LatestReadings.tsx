import { SHORT_MOMENT } from "@/core/dates";
import type { HealthReading } from "@/health/readings";
import { useI18n } from "@/i18n/useI18n";
import { TitledCard } from "@/ui/TitledCard";
import { FollowUpChip } from "./FollowUpChip";
import { kindName } from "./followUp";

const READINGS_LISTED = 15;

export function LatestReadings({ readings }: { readings: HealthReading[] }) {
  const { t, locale } = useI18n();

  function timeOf({ measured_at }: HealthReading) {
    const time = Date.parse(measured_at ?? "");
    if (Number.isNaN(time)) return "";
    return `· ${new Date(time).toLocaleString(locale, SHORT_MOMENT)}`;
  }

  return (
    <TitledCard title={t("followup_readings_title")}>
      <ul className="-my-2 divide-y divide-line">
        {readings.slice(0, READINGS_LISTED).map((reading) => (
          <li key={reading.id} className="flex items-center justify-between gap-3 py-2.5 text-sm">
            <span>
              <span className="font-semibold">{kindName(reading.kind, t)}</span>{" "}
              <span className="inline-block text-muted">{timeOf(reading)}</span>
            </span>
            <FollowUpChip>
              <bdi className="whitespace-nowrap">{reading.display}</bdi>
            </FollowUpChip>
          </li>
        ))}
      </ul>
    </TitledCard>
  );
}

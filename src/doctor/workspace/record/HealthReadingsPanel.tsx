import { HeartPulse } from "lucide-react";
import { memo } from "react";
import { parseServerTime } from "@/core/dates";
import type { HealthReadings } from "@/health/readings";
import { rangeOf } from "@/health/readings";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Table } from "@/ui/Table";
import { TitledCard } from "@/ui/TitledCard";

const KINDS = [
  { kind: "blood_pressure", label: "doctordashboard_hr_bp" },
  { kind: "glucose", label: "doctordashboard_hr_glucose" },
  { kind: "weight", label: "doctordashboard_hr_weight" },
] as const;

const SHOWN = 20;
const COLUMNS = ["date", "type", "value", "source"] as const;

/** What the patient has measured at home. Not drawn anew with every letter typed to the copilot. */
export const HealthReadingsPanel = memo(function HealthReadingsPanel({ items, latest }: HealthReadings) {
  const { t, locale } = useI18n();
  const readings = Array.isArray(items) ? items : [];
  const measured = (at: string | undefined) =>
    parseServerTime(at)?.toLocaleString(locale, {
      day: "2-digit",
      month: "short",
      hour: "2-digit",
      minute: "2-digit",
    }) ?? "--";

  return (
    <TitledCard
      icon={HeartPulse}
      title={t("doctordashboard_hr_title")}
      end={
        <Badge tone="brand">
          {readings.length} {t("doctordashboard_hr_count")}
        </Badge>
      }
    >
      {readings.length === 0 ? (
        <p className="text-sm text-muted">{t("doctordashboard_hr_empty")}</p>
      ) : (
        <>
          <ul className="grid gap-3 @lg:grid-cols-3">
            {KINDS.map(({ kind, label }) => {
              const newest = latest?.[kind];
              const ofKind = readings.filter((reading) => reading.kind === kind);
              return (
                <li key={kind} className="rounded-lg border border-line p-4">
                  <p className="text-xs font-semibold text-muted">{t(label)}</p>
                  {newest ? (
                    <>
                      <p className="mt-1 text-lg font-bold">
                        <bdi>{newest.display}</bdi>
                      </p>
                      <p className="text-xs text-muted">{measured(newest.measured_at)}</p>
                      {ofKind.length > 1 && (
                        <p className="mt-2 text-xs">
                          {t("doctordashboard_hr_range")}{" "}
                          <bdi className="whitespace-nowrap">{rangeOf(ofKind, locale)}</bdi>
                        </p>
                      )}
                    </>
                  ) : (
                    <p className="mt-1 text-sm">{t("doctordashboard_hr_no_data")}</p>
                  )}
                </li>
              );
            })}
          </ul>
          <Table headings={COLUMNS.map((column) => t(`doctordashboard_hr_${column}`))} className="max-h-80">
            {readings.slice(0, SHOWN).map((reading) => {
              const label = KINDS.find(({ kind }) => kind === reading.kind)?.label;
              return (
                <tr key={reading.id} className="@lg:*:whitespace-nowrap">
                  <td className="text-muted">{measured(reading.measured_at)}</td>
                  <td>{label && t(label)}</td>
                  <td className="font-semibold">
                    <bdi>{reading.display}</bdi>
                  </td>
                  <td className="text-xs text-muted @lg:text-sm">
                    {reading.source &&
                      t(backendKey(`doctordashboard_hr_source_${reading.source}`), reading.source)}
                  </td>
                </tr>
              );
            })}
          </Table>
          <p className="text-xs text-muted">{t("doctordashboard_hr_note")}</p>
        </>
      )}
    </TitledCard>
  );
});

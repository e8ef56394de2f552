import { ChevronRight, Pill } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Avatar, initialsOf } from "@/ui/Avatar";
import type { FollowUpSummary } from "../followUpRecord";
import { FollowUpChip } from "./FollowUpChip";
import { adherenceTone, latestReadings, relativeDay } from "./followUp";

interface FollowUpRowProps {
  patient: FollowUpSummary;
  onOpen: () => void;
}

export function FollowUpRow({ patient, onOpen }: FollowUpRowProps) {
  const { t } = useI18n();
  const { name, chronic_conditions, adherence, readings_7d = 0 } = patient;
  return (
    <button
      type="button"
      onClick={onOpen}
      className="flex w-full items-center gap-3.5 px-5 py-4 text-start transition-colors hover:bg-sunken/60"
    >
      <Avatar fallback={initialsOf(name)} className="size-11 self-start max-sm:hidden" />
      <span className="min-w-0 flex-1">
        <span className="block truncate font-bold">{name}</span>
        {chronic_conditions && <span className="block text-xs text-muted">{chronic_conditions}</span>}
        <span className="my-2 flex flex-wrap gap-1.5">
          <FollowUpChip tone={adherenceTone(adherence?.pct)} icon={Pill}>
            {adherence?.pct === undefined ? t("followup_no_meds") : `${adherence.pct} %`}
          </FollowUpChip>
          {latestReadings(patient).map(({ kind, display }) => (
            <FollowUpChip key={kind}>
              <bdi>{display}</bdi>
            </FollowUpChip>
          ))}
          {readings_7d > 0 && (
            <FollowUpChip tone="brand">{t("followup_readings_7d", { count: readings_7d })}</FollowUpChip>
          )}
        </span>
        <span className="block text-xs text-muted">
          {t("followup_last_reading")}: {relativeDay(patient.last_reading_at, t)}
        </span>
      </span>
      <ChevronRight size={20} aria-hidden className="shrink-0 text-faint rtl:-scale-x-100" />
    </button>
  );
}

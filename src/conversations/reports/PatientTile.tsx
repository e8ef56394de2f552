import { ChevronRight } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import type { ReportPatientGroup } from "./reports";
import { useReportDateTime } from "./useReportDateTime";

interface PatientTileProps {
  group: ReportPatientGroup;
  onOpen: () => void;
}

export function PatientTile({ group, onOpen }: PatientTileProps) {
  const { t } = useI18n();
  const latest = useReportDateTime()(group.latest);
  const { count, pending } = group;
  return (
    <button
      type="button"
      onClick={onOpen}
      className="flex min-w-0 flex-col gap-1 rounded-xl border border-line bg-surface p-5 text-start shadow-sm transition hover:border-brand-line hover:shadow-md"
    >
      <span className="mb-2 flex flex-wrap gap-2">
        <Badge tone="brand">
          {t(count === 1 ? "creport_count_one" : "creport_count_other", { n: count })}
        </Badge>
        {pending > 0 && <Badge tone="warning">{`${t("creport_status_review")} (${pending})`}</Badge>}
      </span>
      <span className="font-bold wrap-anywhere">{group.name || t("creport_no_patient")}</span>
      {latest && <span className="text-xs text-muted">{t("creport_last", { date: latest })}</span>}
      <span className="mt-auto flex items-center gap-1 pt-3 text-sm font-semibold text-brand">
        {t("creport_view_history")}
        <ChevronRight size={18} aria-hidden className="rtl:-scale-x-100" />
      </span>
    </button>
  );
}

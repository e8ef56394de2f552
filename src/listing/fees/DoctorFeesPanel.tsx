import { Building2, Info, Video } from "lucide-react";
import type { RecordId } from "@/core/ids";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { MODALITY_LABEL_KEYS, type VisitModality } from "../doctorListing";
import { formatFee } from "./fees";
import { useDoctorFees } from "./useDoctorFees";

interface DoctorFeesPanelProps {
  apiUrl: string;
  /** The id of the doctor's listing. */
  doctorId: RecordId | undefined;
  only?: VisitModality;
  className?: string;
}

/** What a visit costs. Nothing shows while that is unknown. */
export function DoctorFeesPanel({ apiUrl, doctorId, only, className }: DoctorFeesPanelProps) {
  const { t, locale } = useI18n();
  const fees = useDoctorFees(apiUrl, doctorId)?.filter(({ modality }) => !only || modality === only);

  if (!fees?.length) return null;
  return (
    <div className={classes("rounded-lg border border-success-line bg-success-soft px-4 py-3", className)}>
      <ul className="flex flex-wrap gap-x-6 gap-y-1.5 text-sm">
        {fees.map((fee, place) => {
          const byVideo = fee.modality === "video";
          const Icon = byVideo ? Video : Building2;
          return (
            <li key={place} className="flex items-center gap-2">
              <Icon size={18} aria-hidden className="shrink-0 text-success" />
              <span>
                {t(MODALITY_LABEL_KEYS[byVideo ? "video" : "in_person"])}:{" "}
                <bdi className="font-bold">{formatFee(fee, locale)}</bdi>
              </span>
            </li>
          );
        })}
      </ul>
      <p className="mt-1.5 flex items-center gap-2 text-xs text-muted">
        <Info size={14} aria-hidden className="mx-0.5 shrink-0" />
        {t("fees_pay_at_visit")}
      </p>
    </div>
  );
}

/*
 * One entry in the on-call doctor's queue, with the patient's name, age, reason and waiting time
 * beside a button to accept. It sends nothing itself: onAccept leaves that to the parent, which
 * reports back through accepting.
 */
import { Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import type { UrgentQueueEntry } from "./api";

interface WaitingPatientProps {
  entry: UrgentQueueEntry;
  accepting: boolean;
  onAccept: () => void;
}

export function WaitingPatient({ entry, accepting, onAccept }: WaitingPatientProps) {
  const { t } = useI18n();
  // Only the waiting time has a default, 0 seconds. A missing name is replaced by a general word
  // further down, and a missing reason is left out. The age is compared with undefined instead of
  // tested for truth, so a baby of 0 years still shows its age.
  const { patient_name, patient_age, reason, waiting_seconds = 0 } = entry;
  return (
    <li className="flex animate-arrive flex-col gap-1 low:grid low:grid-cols-[minmax(0,1fr)_auto] low:items-center low:gap-x-3 rounded-lg border border-success-line bg-success-soft p-3.5">
      <p className="text-sm font-bold wrap-anywhere">
        {patient_name || t("oncall_patient")}
        {patient_age !== undefined && `, ${patient_age}`}
      </p>
      {reason && (
        <p dir="auto" className="text-sm wrap-anywhere">
          «{reason}»
        </p>
      )}
      <p className="text-xs text-muted">{t("oncall_waiting_for", { seconds: waiting_seconds })}</p>
      <Button
        icon={Video}
        loading={accepting}
        onClick={onAccept}
        className="mt-2 low:col-start-2 low:row-span-3 low:row-start-1 low:mt-0"
      >
        {t("oncall_accept")}
      </Button>
    </li>
  );
}

import { Star } from "lucide-react";
import { parseServerTime } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import type { Appointment } from "@/listing/appointment/api";
import { starLook } from "@/listing/reviews/StarRating";
import { Button } from "@/ui/Button";

interface AppointmentActionProps {
  appointment: Appointment;
  cancelling: boolean;
  rated: boolean;
  ratable: boolean;
  onCancel: () => void;
  onRate: () => void;
}

/** What a patient can still do: cancel a visit that lies ahead, or rate one that has taken place. */
export function AppointmentAction({
  appointment,
  cancelling,
  rated,
  ratable,
  onCancel,
  onRate,
}: AppointmentActionProps) {
  const { t } = useI18n();
  const { status } = appointment;
  const liesAhead = Number(parseServerTime(appointment.scheduled_at)) > Date.now();

  if ((status === "pending" || status === "confirmed") && liesAhead) {
    return (
      <Button variant="danger" disabled={cancelling} onClick={onCancel}>
        {t(cancelling ? "appts_cancelling" : "appts_cancel")}
      </Button>
    );
  }
  if (status !== "completed" || !ratable) return null;
  if (!rated)
    return (
      <Button variant="soft" icon={Star} onClick={onRate}>
        {t("reviews_rate")}
      </Button>
    );
  return (
    <span className="flex items-center gap-1.5 text-sm font-semibold">
      <Star size={18} aria-hidden className={starLook(true)} />
      {t("reviews_done")}
    </span>
  );
}

import { Building2, Video } from "lucide-react";
import type { ReactNode } from "react";
import { backendKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import type { Appointment, AppointmentStatus } from "@/listing/appointment/api";
import { MODALITY_LABEL_KEYS } from "@/listing/doctorListing";
import { Badge } from "@/ui/Badge";
import type { Tone } from "@/ui/display/tone";
import { IconTile } from "@/ui/IconTile";
import { shortMoment } from "../booking/times";

const TONES: Record<AppointmentStatus, Tone> = {
  pending: "warning",
  confirmed: "success",
  completed: "info",
  cancelled: "neutral",
  no_show: "danger",
};

interface AppointmentCardProps {
  appointment: Appointment;
  action?: ReactNode;
}

export function AppointmentCard({ appointment, action }: AppointmentCardProps) {
  const { t, locale } = useI18n();
  const { status, doctor, scheduled_at } = appointment;
  const inPerson = appointment.modality === "in_person";

  return (
    <li className="flex flex-wrap items-center gap-x-4 gap-y-3 rounded-xl border border-line bg-surface p-4 shadow-sm sm:px-5">
      <div className="flex min-w-0 grow-999 basis-64 items-center gap-3.5">
        <IconTile icon={inPerson ? Building2 : Video} tone={inPerson ? "teal" : "brand"} />
        <div className="min-w-0">
          <h2 className="font-bold wrap-anywhere">{doctor?.full_name || "—"}</h2>
          <p className="text-sm text-muted">
            {shortMoment(scheduled_at, locale)}
            <span className="sr-only">, {t(MODALITY_LABEL_KEYS[inPerson ? "in_person" : "video"])}</span>
          </p>
        </div>
      </div>
      <div className="flex grow flex-wrap items-center justify-between gap-x-4 gap-y-2">
        {status && (
          <Badge tone={TONES[status]} dot="still">
            {t(backendKey(`appts_status_${status}`), status)}
          </Badge>
        )}
        {action}
      </div>
    </li>
  );
}

/*
 * Renders a patient's appointments as cards, in the order in which they arrive. Each card falls
 * back from one field to the next: `starts_at` before `scheduled_at`, a doctor given as text
 * before `full_name`, and a dash when neither gives a name. A video appointment says so in place
 * of its address.
 */
import { dotted } from "@/health/freeText";
import { translateSpecialty } from "@/i18n/catalogTranslations";
import { useI18n } from "@/i18n/useI18n";
import type { RecordAppointment } from "./api";
import { useWording } from "./wording";

/**
 * Counted from the front of the list as it comes; nothing here sorts by time.
 */
const MOST_APPOINTMENTS = 5;

export function Appointments({ appointments }: { appointments: RecordAppointment[] }) {
  const { t, language } = useI18n();
  const { say, momentOf } = useWording();
  return (
    <ul className="space-y-3">
      {appointments
        .slice(0, MOST_APPOINTMENTS)
        .map(({ id, starts_at, scheduled_at, doctor, specialty, video, place, address }) => (
          <li key={id} className="rounded-lg border p-4">
            <p className="font-bold text-brand">{momentOf(starts_at || scheduled_at)}</p>
            <p className="text-lg font-semibold">
              {(typeof doctor === "string" ? doctor : doctor?.full_name) || "—"}
            </p>
            {specialty && specialty !== doctor && <p>{translateSpecialty(specialty, language, t)}</p>}
            <bdi className="text-sm text-muted">
              {video ? say("sh_appt_video") : place && dotted(place, address)}
            </bdi>
          </li>
        ))}
    </ul>
  );
}

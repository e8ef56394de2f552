import { CalendarDays, FlaskConical, type LucideIcon, Repeat, Stethoscope, Video } from "lucide-react";
import { localDateKey } from "@/core/dates";
import type { TextKey } from "@/i18n/lookup";
import type { Hue } from "@/ui/display/hue";

export type AppointmentStatus = "pending" | "confirmed" | "completed" | "no_show" | "cancelled";

export const AgendaStatusStyles: Record<AppointmentStatus, Hue> = {
  pending: "amber",
  confirmed: "green",
  completed: "slate",
  no_show: "orange",
  cancelled: "red",
};

/** An unknown status looks like a pending one. */
export const agendaStatusHue = (status: string): Hue =>
  Object.hasOwn(AgendaStatusStyles, status) ? AgendaStatusStyles[status as AppointmentStatus] : "amber";

export const AgendaStatusFilters = [
  "all",
  "pending",
  "confirmed",
  "completed",
  "no_show",
  "cancelled",
] as const;

export type AppointmentKindId = "in_person" | "video" | "review" | "tests" | "other";

export interface AppointmentKind {
  id: AppointmentKindId;
  label: TextKey;
  icon: LucideIcon;
  hue: Hue;
}

export const AppointmentKinds: readonly AppointmentKind[] = [
  { id: "in_person", label: "docappt_kind_in_person", icon: Stethoscope, hue: "blue" },
  { id: "video", label: "docappt_kind_video", icon: Video, hue: "emerald" },
  { id: "review", label: "docappt_kind_review", icon: Repeat, hue: "violet" },
  { id: "tests", label: "docappt_kind_tests", icon: FlaskConical, hue: "orange" },
  { id: "other", label: "docappt_kind_other", icon: CalendarDays, hue: "slate" },
];

export const appointmentKindById = (id: string) => AppointmentKinds.find((kind) => kind.id === id);

/** An appointment that the doctor wrote into the agenda, as the backend stores it. */
export interface ManualAppointment {
  id: number;
  patient_name: string;
  /** Such as "2026-03-09"; the time such as "08:30", or empty. Both as on the doctor's clock. */
  appointment_date: string;
  appointment_time?: string | null;
  appointment_type: string;
  status: string;
  reason?: string | null;
}

export const ManualStatusMap: Record<string, AppointmentStatus> = {
  confirmada: "confirmed",
  en_espera: "confirmed",
  completada: "completed",
  cancelada: "cancelled",
};

/** The same appointment in the shape of those that patients book; `undefined` when its date does not exist. */
export function normalizeManualAppointment(appointment: ManualAppointment) {
  const { id, appointment_date: date, appointment_time: time } = appointment;
  const start = new Date(`${date}T${time || "00:00"}`);
  // The browser takes 30 February for 2 March.
  if (localDateKey(start) !== date) return undefined;
  return {
    id: `m:${id}`,
    manualId: id,
    manual: true as const,
    scheduled_at: start.toISOString(),
    modality: appointment.appointment_type === "teleconsulta" ? ("video" as const) : ("in_person" as const),
    status: Object.hasOwn(ManualStatusMap, appointment.status)
      ? ManualStatusMap[appointment.status]!
      : ("confirmed" as const),
    reason: appointment.reason,
    patient: { full_name: appointment.patient_name },
  };
}

import { CalendarDays, FlaskConical, type LucideIcon, Repeat, Stethoscope, Video } from "lucide-react";
import { localDateKey } from "@/core/dates";
import { backendKey, type TextKey, type Translate } from "@/i18n/lookup";
import type { Appointment, AppointmentStatus } from "@/listing/appointment/api";
import type { Modality } from "@/listing/doctorListing";
import type { Hue } from "@/ui/display/hue";

/** A line of the agenda: what a patient booked, or with `manual` what the doctor wrote down. */
export interface AgendaEntry extends Omit<Appointment, "modality"> {
  modality?: Modality;
  manual?: true;
  manualId?: number;
}

const AgendaStatusStyles: Record<AppointmentStatus, Hue> = {
  pending: "amber",
  confirmed: "green",
  completed: "slate",
  no_show: "orange",
  cancelled: "red",
};

/** An unknown status looks like a pending one. */
export const agendaStatusHue = (status: string): Hue =>
  Object.hasOwn(AgendaStatusStyles, status) ? AgendaStatusStyles[status as AppointmentStatus] : "amber";

export const statusLabel = (t: Translate, status: string) =>
  status === "no_show" ? t("docappt_status_no_show") : t(backendKey(`appts_status_${status}`), status);

export const AgendaStatusFilters = [
  "all",
  "pending",
  "confirmed",
  "completed",
  "no_show",
  "cancelled",
] as const;

export type StatusFilter = (typeof AgendaStatusFilters)[number];

export type AppointmentKindId = "in_person" | "video" | "review" | "tests" | "other";

interface AppointmentKind {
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

const appointmentKindById = (id: string) => AppointmentKinds.find((kind) => kind.id === id);

const REVIEW_WORDS = /revisi|control|seguimiento|follow|suivi|review|مراجعة|متابعة/;
const TEST_WORDS = /prueba|anal[ií]tic|informe|ecg|radiograf|test|result|report|analys|تحليل|نتائج|\beco/;

/** Guessed from the reason, in any of the four languages. A check-up of results is a check-up. */
export function appointmentKind({
  modality,
  reason,
}: Pick<AgendaEntry, "modality" | "reason">): AppointmentKindId {
  if (modality === "video") return "video";
  const words = reason?.toLowerCase() ?? "";
  if (REVIEW_WORDS.test(words)) return "review";
  if (TEST_WORDS.test(words)) return "tests";
  return modality || words ? "in_person" : "other";
}

export const kindOf = (entry: AgendaEntry) => appointmentKindById(appointmentKind(entry))!;

export const patientNameOf = ({ patient }: AgendaEntry) => patient?.full_name || patient?.username || "";

export const modalityLabel = ({ modality }: AgendaEntry): TextKey =>
  modality === "video" ? "docappt_video" : "docappt_in_person";

export const startOf = (entry: AgendaEntry) => new Date(entry.scheduled_at);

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

const ManualStatusMap: Record<string, AppointmentStatus> = {
  confirmada: "confirmed",
  en_espera: "confirmed",
  completada: "completed",
  cancelada: "cancelled",
};

export const ManualStatusWrite: Partial<Record<AppointmentStatus, string>> = {
  completed: "completada",
  cancelled: "cancelada",
};

const TIME_OF_DAY = /^([01]?\d|2[0-3]):([0-5]\d)(:[0-5]\d(\.\d+)?)?$/;

/** The same appointment in the shape of those that patients book; `undefined` when its date does not exist. */
export function normalizeManualAppointment(appointment: ManualAppointment) {
  const { id, appointment_date: date, appointment_time: time } = appointment;
  const [, hour = "0", minute = "00"] = TIME_OF_DAY.exec(time ?? "") ?? [];
  const start = new Date(`${date}T${hour.padStart(2, "0")}:${minute}`);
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
    reason: appointment.reason ?? undefined,
    patient: { full_name: appointment.patient_name },
  };
}

/** Both lists as one, the earliest first; at the same instant the booked ones lead. Unreadable rows are left out. */
export function mergeAgenda(
  booked: readonly AgendaEntry[],
  manual: readonly ManualAppointment[],
): AgendaEntry[] {
  const written = manual.flatMap(
    (row) => (typeof row?.id === "number" && normalizeManualAppointment(row)) || [],
  );
  return [...booked, ...written]
    .map((entry) => ({ entry, start: Date.parse(entry.scheduled_at) }))
    .filter(({ start }) => !Number.isNaN(start))
    .sort((one, other) => one.start - other.start)
    .map(({ entry }) => entry);
}

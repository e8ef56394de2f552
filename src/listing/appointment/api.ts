import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestList } from "@/core/request";
import type { VisitModality } from "../doctorListing";

export type AppointmentStatus = "pending" | "confirmed" | "completed" | "cancelled" | "no_show";

/** A booked visit: the same record in the patient's list and in the doctor's agenda. */
export interface Appointment {
  id: RecordId;
  status: AppointmentStatus;
  scheduled_at: string;
  scheduled_end?: string;
  duration_minutes?: number;
  modality: VisitModality;
  /** What the patient wrote when booking. */
  reason?: string;
  doctor?: { full_name?: string };
  patient?: { full_name?: string; username?: string };
  patient_id?: RecordId;
  cancellation_reason?: string;
}

/** Those of the doctor who asks, or of the patient acted for. */
export const listAppointments = (access: BackendAccess, when?: "upcoming" | "past") =>
  requestList<Appointment>(access, "/api/appointments/me", { query: { when } });

export const cancelAppointment = (access: BackendAccess, id: RecordId, reason: string | null) =>
  request(access, "/api/appointments/:id/cancel", {
    method: "PATCH",
    params: { id },
    json: { cancellation_reason: reason },
  });

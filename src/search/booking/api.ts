import { localToday, parseServerTime } from "@/core/dates";
import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestJson, requestList } from "@/core/request";
import type { Appointment } from "@/listing/appointment/api";
import type { Modality } from "@/listing/doctorListing";

export interface BookingSlot {
  /** An instant. It is booked exactly as it was received. */
  start: string;
  modality: Modality;
}

/** A doctor's free times from today on, of every modality. */
export async function listSlots(access: BackendAccess, id: RecordId, days: number): Promise<BookingSlot[]> {
  const slots = await requestList<BookingSlot>(access, "/api/doctors/:id/slots", {
    params: { id },
    query: { from: localToday(), days },
  });
  return slots.filter((slot) => parseServerTime(slot?.start));
}

/** Refused with 409 when somebody else was faster. */
export const bookVideoVisit = (
  access: BackendAccess,
  doctorId: RecordId,
  slot: BookingSlot,
  reason: string,
) =>
  requestJson<Appointment | undefined>(access, "/api/appointments", {
    method: "POST",
    json: { doctor_id: doctorId, scheduled_at: slot.start, modality: "video", reason: reason.trim() || null },
  });

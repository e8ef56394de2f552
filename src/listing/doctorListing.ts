import type { RecordId } from "@/core/ids";
import { type BackendAccess, requestJson } from "@/core/request";
import type { TextKey } from "@/i18n/lookup";

/** How one visit takes place. */
export type VisitModality = "video" | "in_person";

/** What a doctor, or a block of a doctor's hours, offers. */
export type Modality = VisitModality | "both";

export const MODALITY_LABEL_KEYS = {
  video: "book_modality_video",
  in_person: "book_modality_in_person",
  both: "sched_modality_both",
} as const satisfies Record<Modality, TextKey>;

/** The text key of a modality; one that we don't know reads as `otherwise`. */
export const modalityKey = (modality: string | undefined, otherwise: VisitModality): TextKey =>
  MODALITY_LABEL_KEYS[
    modality && Object.hasOwn(MODALITY_LABEL_KEYS, modality) ? (modality as Modality) : otherwise
  ];

export const offersVideo = (modality: string | undefined) => modality === "video" || modality === "both";

/** A weekly block of hours that can be booked. */
export interface AvailabilitySchedule {
  /** Absent until it is saved. */
  id?: RecordId;
  /** 0 is Monday. */
  weekday: number;
  /** "09:00" or "09:00:00", on the doctor's clock. */
  start_time: string;
  end_time: string;
  modality: Modality;
  /** Without it, the listing's `appointment_duration_minutes`. */
  slot_duration_minutes?: number | null;
  /** Calendar dates, both included. */
  valid_from?: string | null;
  valid_until?: string | null;
}

/** Whether a block's dates, where it has any, hold on a day such as "2026-03-09". */
export const holdsOn = (
  { valid_from, valid_until }: Pick<AvailabilitySchedule, "valid_from" | "valid_until">,
  day: string,
) => (valid_from || day) <= day && day <= (valid_until || day);

/** "09:00" of "09:00:00". */
export const toHourMinute = (time: string | null | undefined) => (time ?? "").slice(0, 5);

export interface SpokenLanguage {
  id?: RecordId;
  code?: string;
  name: string;
}

/** A doctor as patients find and book them. Its `id` keys free times, fees, reviews and appointments. */
export interface DoctorListing {
  id: RecordId;
  full_name?: string;
  avatar_url?: string | null;
  specialties?: { id: RecordId; name: string }[];
  modality?: Modality;
  timezone?: string;
  appointment_duration_minutes?: number;
  appointment_buffer_minutes?: number;
  rating?: number;
  clinic_name?: string;
  address?: string;
  lat?: number;
  lng?: number;
  distance_km?: number;
  phone?: string;
  email?: string;
  website?: string;
  google_maps_url?: string;
  office_photos?: string[];
  availability_schedules?: AvailabilitySchedule[];
  years_experience?: number;
  education?: string;
  languages?: SpokenLanguage[];
  insurance_companies?: { id?: RecordId; name: string }[];
}

/** Public: it is asked without a session. Nothing, when the backend answers without a record. */
export const getDoctorListing = async (access: BackendAccess, id: RecordId) =>
  (await requestJson<DoctorListing | null>(access, "/api/doctors/:id", { params: { id } })) ?? undefined;

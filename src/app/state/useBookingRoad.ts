import { useCallback, useEffect, useState } from "react";
import { useNavigate } from "react-router";
import { ownPath } from "@/core/addresses";
import type { RecordId } from "@/core/ids";
import { parseStored, readLocal, writeLocal } from "@/core/storage";
import type { SpecialistFilters } from "@/search/specialistFilters";

const PENDING_KEY = "telau_pending_booking";
const PENDING_MS = 24 * 3600_000;
const SPECIALISTS = "/paciente/especialistas";
const DOCTOR_PAGE = `${SPECIALISTS}/detalle`;

interface PendingBooking {
  doctorId?: RecordId;
  back?: string;
  at?: number;
}

/** Where a patient stands between the search and the booking. Lost by a reload. */
export interface BookingRoad {
  doctorId?: RecordId;
  filters?: SpecialistFilters;
  search: (kind: "video" | "presencial", filters?: SpecialistFilters) => void;
  book: (id: RecordId | undefined, back: string) => void;
  leaveDoctor: () => void;
  leaveBooking: () => void;
  showBookedDoctor: () => void;
  /** A visitor books on a public page: it goes on after the sign-in, within a day. */
  postpone: (id: RecordId, back: string) => void;
  forget: () => void;
}

/** @param resumable signed in as a patient, with the person to act for chosen */
export function useBookingRoad(resumable: boolean): BookingRoad {
  const navigate = useNavigate();
  const [doctorId, setDoctorId] = useState<RecordId>();
  const [filters, setFilters] = useState<SpecialistFilters>();
  const [detailBack, setDetailBack] = useState(`${SPECIALISTS}/video`);
  const [bookingBack, setBookingBack] = useState(`${SPECIALISTS}/video`);

  const book = useCallback(
    (id: RecordId | undefined, back: string) => {
      if (id) setDoctorId(id);
      setBookingBack(back);
      void navigate("/paciente/reservar");
    },
    [navigate],
  );

  useEffect(() => {
    if (!resumable) return;
    const pending = parseStored<PendingBooking>(readLocal(PENDING_KEY));
    writeLocal(PENDING_KEY, undefined);
    if (pending?.doctorId && Date.now() - (pending.at ?? 0) <= PENDING_MS) {
      book(pending.doctorId, ownPath(pending.back) ?? SPECIALISTS);
    }
  }, [resumable, book]);

  return {
    doctorId,
    filters,
    search: (kind, chosen) => {
      setFilters(chosen);
      void navigate(`${SPECIALISTS}/${kind}`);
    },
    book,
    leaveDoctor: () => navigate(detailBack),
    leaveBooking: () => navigate(bookingBack),
    showBookedDoctor: () => {
      // A booking that came from the doctor's page must not make that page lead back to itself.
      if (bookingBack !== DOCTOR_PAGE) setDetailBack(bookingBack);
      void navigate(DOCTOR_PAGE);
    },
    postpone: (id, back) => {
      writeLocal(PENDING_KEY, JSON.stringify({ doctorId: id, back, at: Date.now() }));
      void navigate("/login");
    },
    forget: () => {
      setDoctorId(undefined);
      setFilters(undefined);
    },
  };
}

import { CalendarOff } from "lucide-react";
import { useMemo, useState } from "react";
import { startOfMonth } from "@/core/calendar";
import { useI18n } from "@/i18n/useI18n";
import { type DoctorListing, offersVideo } from "@/listing/doctorListing";
import { type Load, shownOf } from "@/session/useLoad";
import { buttonLook } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import { LoadingState } from "@/ui/LoadingState";
import type { BookingSlot } from "./api";
import { MonthCalendar } from "./MonthCalendar";
import { slotsByDay, timeIn } from "./times";

interface SlotPickerProps {
  slots: Load<BookingSlot[]>;
  doctor: Load<DoctorListing | undefined>;
  zone: string;
  chosen?: BookingSlot;
  /** With nothing, when another day is chosen. */
  onChoose: (slot?: BookingSlot) => void;
  /** While the chosen time is being booked. */
  locked: boolean;
}

/** The free times for a video visit: first the day, then the time. */
export function SlotPicker({ slots, doctor, zone, chosen, onChoose, locked }: SlotPickerProps) {
  const { t, locale } = useI18n();
  const [month, setMonth] = useState(() => startOfMonth(new Date()));
  const [day, setDay] = useState<string>();
  const free = shownOf(slots);
  const days = useMemo(
    () => slotsByDay(free?.filter(({ modality }) => offersVideo(modality)) ?? [], zone),
    [free, zone],
  );

  if (slots.status === "failed") return <LoadFailed message={t("book_error")} onRetry={slots.reload} />;
  // Without a free time it takes the doctor to tell why.
  const unexplained = days.size === 0 && doctor.status === "loading";
  if (slots.status === "loading" || slots.reloading || unexplained)
    return <LoadingState label={t("book_loading_slots")} />;
  if (days.size === 0) {
    const modality = shownOf(doctor)?.modality;
    const inPersonOnly = modality && !offersVideo(modality);
    return (
      <EmptyState icon={CalendarOff} title={t(inPersonOnly ? "detail_no_video_notice" : "book_no_slots")} />
    );
  }

  const times = day && days.get(day);
  return (
    <fieldset disabled={locked} className="grid min-w-0 grid-cols-1 gap-5 sm:grid-cols-[3fr_2fr]">
      <MonthCalendar
        month={month}
        onMonth={setMonth}
        hasSlots={(day) => days.has(day)}
        chosen={day}
        onChoose={(day) => {
          setDay(day);
          onChoose(undefined);
        }}
      />
      {times ? (
        <div
          key={day}
          ref={bringIntoView}
          className="grid scroll-my-28 grid-cols-[repeat(auto-fill,minmax(5.25rem,1fr))] content-start gap-2 sm:pt-2"
        >
          {times.map((slot) => {
            const isChosen = slot.start === chosen?.start;
            return (
              <button
                key={slot.start}
                type="button"
                aria-pressed={isChosen}
                onClick={() => onChoose(slot)}
                className={classes(
                  buttonLook(isChosen ? "primary" : "secondary", "md"),
                  "px-1! whitespace-nowrap",
                )}
              >
                {timeIn(slot.start, locale, zone)}
              </button>
            );
          })}
        </div>
      ) : (
        <p className="grid place-items-center rounded-lg bg-sunken p-5 text-center text-sm text-muted">
          {t(day ? "book_no_slots_day" : "book_select_datetime")}
        </p>
      )}
    </fieldset>
  );
}

import { BellRing, Pill } from "lucide-react";
import { useId } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { LAYER } from "@/ui/layers/layers";
import { Overlay } from "@/ui/layers/Overlay";
import type { DueDose } from "./dueDoses";

interface MedicationAlarmScreenProps {
  items?: DueDose[];
  /** For a try: says so, and the second button only closes. */
  test?: boolean;
  /** It rings again because the answer could not be saved. Without a word of that it would ask for a second pill. */
  unsaved?: boolean;
  onMarkTaken: () => void;
  onSnooze: () => void;
}

/** Fills the screen until it is answered. Whoever looks over a shoulder reads no medicine's name. */
export function MedicationAlarmScreen({
  items = [],
  test = false,
  unsaved = false,
  onMarkTaken,
  onSnooze,
}: MedicationAlarmScreenProps) {
  const { t } = useI18n();
  const titleId = useId();
  const first = items[0];
  // Neither the phone's back button nor Escape takes or puts off a medicine.
  useBackHandler(first !== undefined, () => {});

  if (!first) return null;
  const several = items.length > 1;
  const when = first.dose.time ? t("med_alarm_at", { time: first.dose.time }) : first.medication.time_of_day;
  return (
    <Overlay
      zIndex={LAYER.alarm}
      data-alarm
      role="alertdialog"
      aria-modal
      aria-labelledby={titleId}
      onEscape={() => {}}
      className="fixed inset-0 animate-slide-up overflow-y-auto overscroll-contain bg-surface outline-none"
    >
      {/* On a low screen the picture gives way: both answers have to be in sight. */}
      <div className="mx-auto flex h-dvh max-w-xl flex-col items-center gap-4 px-5 pt-[max(1.25rem,env(safe-area-inset-top))] text-center">
        <header className="flex items-center justify-center gap-3 text-start">
          <BellRing size={32} aria-hidden className="shrink-0 animate-bounce text-danger" />
          <h1 id={titleId} className="text-xl leading-tight font-extrabold sm:text-2xl">
            {t(several ? "med_alarm_title_many" : "med_alarm_title")}
          </h1>
        </header>
        {test && <Note>{t("med_alarm_test_note")}</Note>}
        <span className="mt-auto flex aspect-square h-40 min-h-0 items-center justify-center overflow-hidden rounded-full bg-brand-soft text-brand">
          <Pill strokeWidth={1.75} aria-hidden className="size-1/2" />
        </span>
        <h2 className="text-3xl font-extrabold text-balance sm:text-4xl">{t("med_alarm_take")}</h2>
        {when && <p className="text-2xl font-semibold text-muted">{when}</p>}
        {unsaved && <Note>{t("health_save_error")}</Note>}
        <div className="mt-auto flex w-full flex-col gap-4 pb-[max(1.25rem,env(safe-area-inset-bottom))] low:flex-row">
          <Button className="min-h-22 flex-1" onClick={onMarkTaken}>
            <span className="text-2xl font-extrabold">
              {t(several ? "med_alarm_taken_many" : "med_alarm_taken")}
            </span>
          </Button>
          <Button variant="secondary" className="min-h-18 flex-1" onClick={onSnooze}>
            <span className="text-lg font-bold">{t(test ? "med_alarm_close" : "med_alarm_snooze")}</span>
          </Button>
        </div>
      </div>
    </Overlay>
  );
}

const Note = ({ children }: { children: string }) => (
  <p className="rounded-lg bg-warning-soft px-5 py-2 font-semibold text-balance text-warning">{children}</p>
);

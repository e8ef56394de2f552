/*
 * Shows a bell with the number of missed doses and, while open, a panel that lists them. The
 * alerts, the retry and the way to a relative's medication come from the family profile context;
 * only whether the panel is open is kept here. A failed load doesn't hide alerts that are already
 * known: they stay listed as outdated beneath the retry. Choosing an alert or the appointments
 * closes the panel first.
 */
import { BellOff, Pill } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { shortNameOf } from "@/session/activeProfile";
import { formatLateness, type MissedDoseAlert, useFamilyProfile } from "@/session/familyProfile";
import { BellButton } from "@/ui/BellButton";
import { classes } from "@/ui/classes";
import { IconTile } from "@/ui/IconTile";
import { LoadingState } from "@/ui/LoadingState";
import { useDismiss } from "@/ui/layers/useDismiss";
import { NotLoaded } from "@/ui/NotLoaded";

interface NotificationBellProps {
  /** With it, the panel ends with the way to the appointments. */
  onNavigate?: (target: string) => void;
  className?: string;
}

/** The doses that the relatives whom the user looks after have missed. */
export function NotificationBell({ onNavigate, className }: NotificationBellProps) {
  const { t } = useI18n();
  // Undefined alerts mean that nothing has been loaded yet, an empty list that nothing was missed.
  // A defined `retry` marks a failed load and can come together with alerts from before.
  const { medicationAlerts, retryMedicationAlerts: retry, openFamilyMedications } = useFamilyProfile();
  const [open, setOpen] = useState(false);
  // The ref is put on the element around both the bell and the panel, so a press on the bell
  // counts as inside and is left to its own toggle.
  const holder = useDismiss(open, () => setOpen(false));
  const title = t("patienttopnav_notificaciones_y_avisos_de_salud");
  // Zero stands for both not loaded and none missed, so the panel checks `medicationAlerts` itself
  // to tell these apart.
  const count = medicationAlerts?.length ?? 0;

  // With two alerts and a `retry`, the panel shows the retry and both rows. Without a `retry` it
  // shows the loading state for undefined, the empty text for an empty list, and otherwise the
  // rows. A row's key includes the scheduled time because one person can miss the same medication
  // at several times.
  return (
    <div ref={holder} className={classes("relative", className)}>
      <BellButton label={title} count={count} open={open} onClick={() => setOpen(!open)} />
      {open && (
        <div
          role="dialog"
          aria-label={title}
          className="absolute -end-13 top-full z-10 mt-2 flex max-h-under-bar flex-col w-[min(23rem,100vw-2rem)] animate-fade-in overflow-hidden rounded-lg border border-line bg-surface shadow-lg lg:end-0"
        >
          <h2 className="border-b border-line px-5 py-4 text-sm font-bold">{title}</h2>
          {retry && (
            <div className="p-3">
              <NotLoaded onRetry={retry} />
            </div>
          )}
          {count > 0 && (
            <ul className="max-h-[50vh] min-h-0 divide-y divide-line overflow-y-auto">
              {medicationAlerts?.map((alert) => (
                <li key={`${alert.patient_id} ${alert.medication_id} ${alert.scheduled_time}`}>
                  <MissedDose
                    alert={alert}
                    outdated={retry !== undefined}
                    onOpen={() => {
                      // Closed first, so that the panel doesn't stay open over the medication.
                      // Without `openFamilyMedications` the click only closes it.
                      setOpen(false);
                      openFamilyMedications?.(alert);
                    }}
                  />
                </li>
              ))}
            </ul>
          )}
          {!medicationAlerts && !retry && <LoadingState label={t("loading")} className="py-8" />}
          {medicationAlerts?.length === 0 && !retry && (
            <div className="flex flex-col items-center gap-3 px-5 py-8 text-center text-sm text-muted">
              <BellOff size={28} aria-hidden className="text-faint" />
              {t("notifications_empty")}
            </div>
          )}
          {onNavigate && (
            <button
              type="button"
              onClick={() => {
                setOpen(false);
                onNavigate("citas");
              }}
              className="w-full border-t border-line px-5 py-3.5 text-center text-sm font-bold text-brand transition-colors hover:bg-sunken"
            >
              {t("patienttopnav_mis_consultas_y_citas")}
            </button>
          )}
        </div>
      )}
    </div>
  );
}

interface MissedDoseProps {
  alert: MissedDoseAlert;
  /** How late it is by now is not known, nor whether it has been taken. */
  outdated: boolean;
  onOpen: () => void;
}

/**
 * One row of the panel, a single button from edge to edge that leaves the opening to its parent.
 */
function MissedDose({ alert, outdated, onOpen }: MissedDoseProps) {
  const { t } = useI18n();
  // `shortNameOf` takes a profile, so the name is wrapped in an object with the field that it
  // reads.
  const name = shortNameOf({ full_name: alert.patient_name });
  const { minutes_late: late } = alert;
  // Without a relationship the filled text has empty brackets, as in "Ana ()", and the replacement
  // leaves "Ana". The lateness is compared with undefined rather than tested for truth, so 0
  // minutes is still shown. An outdated alert keeps its scheduled time, which doesn't change, but
  // drops the lateness, which does.
  return (
    <button
      type="button"
      onClick={onOpen}
      className="flex w-full gap-3 px-5 py-3.5 text-start transition-colors hover:bg-sunken"
    >
      <IconTile icon={Pill} tone="danger" />
      <span className="min-w-0 flex-1">
        <span className="block text-sm font-semibold">
          {/* A relative may be linked without a relationship. */}
          {t("bell_missed", { name, relationship: alert.relationship }).replace(" ()", "")}
          {alert.dosage && (
            <>
              {" "}
              {/* Among Arabic words the number would change places with its unit. */}
              <bdi className="whitespace-nowrap">{alert.dosage}</bdi>
            </>
          )}
        </span>
        <span className="block text-xs text-muted">
          {t("bell_scheduled", { time: alert.scheduled_time })}
          {!outdated && late !== undefined && ` · ${formatLateness(late, t)}`}
        </span>
        <span className="mt-0.5 block text-xs font-bold text-brand">{t("bell_see_meds")}</span>
      </span>
    </button>
  );
}

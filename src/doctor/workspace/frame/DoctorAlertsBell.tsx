import { type CSSProperties, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useI18n } from "@/i18n/useI18n";
import { BellButton } from "@/ui/BellButton";
import { sheetOnDemand } from "@/ui/layers/sheetOnDemand";
import { type DoctorAlert, useDoctorAlerts } from "./alerts";

const AlertsPanel = sheetOnDemand(async () => (await import("./AlertsPanel")).AlertsPanel);

interface DoctorAlertsBellProps {
  /** Without it, the patient's follow-up opens. */
  onOpenPatient?: (patientId: DoctorAlert["patient_id"]) => void;
  className?: string;
}

const GAP = 8;

/** Tells the doctor of new readings that patients share. */
export function DoctorAlertsBell({ onOpenPatient, className }: DoctorAlertsBellProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const { alerts, retry, markRead } = useDoctorAlerts();
  const bell = useRef<HTMLButtonElement>(null);
  const [place, setPlace] = useState<CSSProperties>();
  const close = () => setPlace(undefined);
  const unread = alerts?.unread ?? 0;
  const label = unread > 0 ? t("doctor_alerts_unread", { count: unread }) : t("doctor_alerts_title");

  function open(alert: DoctorAlert) {
    close();
    if (!alert.read) void markRead([alert.id]);
    if (onOpenPatient) onOpenPatient(alert.patient_id);
    else {
      void navigate("/medico", {
        state: { doctorScreen: "followup", followupPatient: String(alert.patient_id) },
      });
    }
  }

  return (
    <>
      <BellButton
        ref={bell}
        label={label}
        count={unread}
        open={place !== undefined}
        onClick={() => (place ? close() : setPlace(below(bell.current!)))}
        className={className}
      />
      {place && (
        <AlertsPanel
          bell={bell.current!}
          place={place}
          alerts={alerts?.items}
          onRetry={retry}
          onOpen={open}
          onMarkAll={unread > 0 ? () => void markRead() : undefined}
          onClose={close}
        />
      )}
    </>
  );
}

/** Under the bell, level with its outer edge. */
function below(bell: HTMLElement): CSSProperties {
  const { bottom, left, right } = bell.getBoundingClientRect();
  const end = document.documentElement.dir === "rtl" ? left : document.documentElement.clientWidth - right;
  return { top: bottom + GAP, "--end": `${end}px` } as CSSProperties;
}

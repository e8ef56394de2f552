import { isUrgentAlert } from "./alerts";
import type { FamilyAlert } from "./api";
import { FamilyAlertCard } from "./FamilyAlertCard";

interface UrgentAlertsProps {
  alerts?: FamilyAlert[];
  withCalls?: boolean;
  onTake: (id: FamilyAlert["id"]) => void;
}

/** Whoever needs help and has nobody who sees to it. */
export function UrgentAlerts({ alerts = [], ...card }: UrgentAlertsProps) {
  const urgent = alerts.filter((alert) => isUrgentAlert(alert));
  return (
    <div className="flex flex-col gap-4 empty:hidden">
      {urgent.map((alert) => (
        <FamilyAlertCard key={alert.id} alert={alert} {...card} />
      ))}
    </div>
  );
}

import { Hand, MapPin, Siren } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { alertCallsText, alertTitle } from "./alerts";
import type { FamilyAlert } from "./api";
import { formatAgo } from "./times";

interface FamilyAlertCardProps {
  alert: FamilyAlert;
  /** Also tells whom the kiosk has rung. */
  withCalls?: boolean;
  onTake: (id: FamilyAlert["id"]) => void;
}

/** Somebody needs help, and nobody has taken charge yet. */
export function FamilyAlertCard({ alert, withCalls, onTake }: FamilyAlertCardProps) {
  const i18n = useI18n();
  const { t } = i18n;
  const calls = withCalls && alertCallsText(alert, t);
  return (
    <div
      role="alert"
      className="animate-arrive space-y-3 rounded-xl border-2 border-danger bg-danger-soft p-4 sm:p-5"
    >
      <div className="flex items-center gap-3">
        <span className="flex size-11 shrink-0 items-center justify-center rounded-full bg-danger text-white">
          <Siren size={22} aria-hidden />
        </span>
        <p className="min-w-0 leading-snug font-bold wrap-break-word text-danger sm:text-lg">
          {alertTitle(alert, t)}
        </p>
      </div>
      <p className="text-sm">
        <strong>{formatAgo(alert.created_at, i18n)}</strong> · {t("alert_call_hint")}
      </p>
      {calls && (
        <p className="text-xs text-muted">
          {t("alert_calls")}: {calls}
        </p>
      )}
      <div className="flex flex-wrap gap-2 max-sm:*:grow">
        <Button variant="destructive" icon={Hand} onClick={() => onTake(alert.id)}>
          {t("alert_take")}
        </Button>
        <ButtonLink icon={MapPin} href={alert.maps_url}>
          {t("alert_open_map")}
        </ButtonLink>
      </div>
    </div>
  );
}

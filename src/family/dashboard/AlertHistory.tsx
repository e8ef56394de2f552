/*
 * Folds a list of alerts under a button that carries their number, so the count can be read
 * without opening. The list comes in as a prop and nothing is loaded here; the open state is the
 * component's own. Each row takes its title, calls and outcome from the shared helpers in
 * care/alerts, and the badge turns from danger to success once `handled` is set, which a tap on an
 * urgent alert elsewhere can do through the panel.
 */
import { Hand, History } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";
import { Chevron } from "@/ui/Chevron";
import { alertCallsText, alertOutcomeText, alertTitle } from "../care/alerts";
import type { FamilyAlert } from "../care/api";
import { formatShortDateTime } from "../care/times";

/**
 * An empty array is shown as "no alerts", so a caller must hold back while the alerts are unknown
 * or an empty list is outdated.
 */
export function AlertHistory({ alerts }: { alerts: FamilyAlert[] }) {
  const { t, locale } = useI18n();
  // Starts closed, and closes again whenever the parent unmounts the card.
  const [open, setOpen] = useState(false);
  return (
    <Card>
      <button
        type="button"
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        className="flex min-h-16 w-full items-center gap-3 rounded-xl px-4 py-2 text-start font-bold sm:px-6"
      >
        <History size={20} aria-hidden className="shrink-0 text-muted" />
        <span className="flex-1">
          {t("alert_history")}
          {alerts.length > 0 && ` (${alerts.length})`}
        </span>
        <Chevron />
      </button>
      {open && (
        <ul className="mx-4 divide-y border-t sm:mx-6">
          {alerts.length === 0 && <li className="py-4 text-sm text-muted">{t("alert_history_empty")}</li>}
          {alerts.map((alert) => (
            <li key={alert.id} className="flex flex-wrap items-start gap-x-4 gap-y-2 py-3.5">
              <div className="min-w-0 flex-1 basis-56 text-xs text-muted">
                <p className="text-sm font-semibold wrap-break-word text-ink">{alertTitle(alert, t)}</p>
                <p>{formatShortDateTime(alert.created_at, locale)}</p>
                {!!alert.calls?.length && (
                  <p>
                    {t("alert_calls")}: {alertCallsText(alert, t)}
                  </p>
                )}
              </div>
              <Badge tone={alert.handled ? "success" : "danger"} icon={alert.handled ? Hand : undefined}>
                {alertOutcomeText(alert, t)}
              </Badge>
            </li>
          ))}
        </ul>
      )}
    </Card>
  );
}

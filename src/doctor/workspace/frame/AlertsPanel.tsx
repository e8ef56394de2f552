import { Activity, Droplet, HeartPulse, type LucideIcon, Weight } from "lucide-react";
import { type CSSProperties, useEffect, useRef } from "react";
import { createPortal } from "react-dom";
import { useNavigate } from "react-router";
import { PushToggle } from "@/account/PushToggle";
import { API_BASE } from "@/core/backend";
import { parseServerTime, SHORT_MOMENT } from "@/core/dates";
import { getToken } from "@/core/token";
import { useI18n } from "@/i18n/useI18n";
import { isFeatureEnabled } from "@/session/features";
import { classes } from "@/ui/classes";
import { LinkButton } from "@/ui/LinkButton";
import { LoadingState } from "@/ui/LoadingState";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { LAYER } from "@/ui/layers/layers";
import { NotLoaded } from "@/ui/NotLoaded";
import type { DoctorAlert } from "./alerts";

const icons: Record<DoctorAlert["kind"], LucideIcon> = {
  blood_pressure: HeartPulse,
  glucose: Droplet,
  weight: Weight,
};

interface AlertsPanelProps {
  bell: HTMLElement;
  place: CSSProperties;
  /** Missing until they are known. */
  alerts?: DoctorAlert[];
  /** Given while they can't be loaded. */
  onRetry?: () => void;
  onOpen: (alert: DoctorAlert) => void;
  onMarkAll?: () => void;
  onClose: () => void;
}

/** Lies in the body, above everything that the page holds. */
export function AlertsPanel({ bell, place, alerts, onRetry, onOpen, onMarkAll, onClose }: AlertsPanelProps) {
  const { t } = useI18n();
  const navigate = useNavigate();
  const panel = useRef<HTMLDivElement>(null);
  useBackHandler(true, onClose);

  useEffect(() => {
    panel.current?.focus({ preventScroll: true });
  }, []);
  useEffect(() => {
    const pressed = (event: Event) => {
      const target = event.target as Node;
      if (!bell.contains(target) && !panel.current?.contains(target)) onClose();
    };
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key !== "Escape") return;
      onClose();
      bell.focus();
    };
    document.addEventListener("mousedown", pressed);
    document.addEventListener("keydown", closeOnEscape);
    return () => {
      document.removeEventListener("mousedown", pressed);
      document.removeEventListener("keydown", closeOnEscape);
    };
  });

  return createPortal(
    <div
      ref={panel}
      role="dialog"
      aria-label={t("doctor_alerts_title")}
      tabIndex={-1}
      style={{ ...place, zIndex: LAYER.barPanel }}
      className="fixed end-[max(1rem,var(--end))] w-[22rem] animate-fade-in overflow-hidden rounded-lg border border-line bg-surface shadow-lg outline-none max-sm:inset-x-4 max-sm:w-auto"
    >
      <div className="flex min-h-14 items-center justify-between gap-3 border-b border-line px-4 py-2">
        <h2 className="text-sm font-bold">{t("doctor_alerts_title")}</h2>
        {onMarkAll && (
          <LinkButton onClick={onMarkAll} className="text-xs">
            {t("doctor_alerts_mark_all")}
          </LinkButton>
        )}
      </div>
      {onRetry && (
        <div className="p-3">
          <NotLoaded onRetry={onRetry} />
        </div>
      )}
      {!alerts && !onRetry && <LoadingState label={t("loading")} className="py-8" />}
      {alerts?.length === 0 && !onRetry && (
        <p className="px-6 py-8 text-center text-sm text-pretty text-muted">{t("doctor_alerts_empty")}</p>
      )}
      {alerts && alerts.length > 0 && (
        <ul className="max-h-80 divide-y divide-line overflow-y-auto overscroll-contain">
          {alerts.map((alert) => (
            <li key={alert.id}>
              <AlertRow alert={alert} onOpen={() => onOpen(alert)} />
            </li>
          ))}
        </ul>
      )}
      <div className="flex flex-col items-start gap-3 border-t border-line px-4 py-3 text-xs text-muted">
        {t("doctor_alerts_push_hint")}
        <PushToggle apiUrl={API_BASE} token={getToken()} />
        {isFeatureEnabled("alerts") && (
          <LinkButton
            onClick={() => {
              onClose();
              void navigate("/notifications");
            }}
          >
            {t("medalerts_nav")}
          </LinkButton>
        )}
      </div>
    </div>,
    document.body,
  );
}

interface AlertRowProps {
  alert: DoctorAlert;
  onOpen: () => void;
}

function AlertRow({ alert, onOpen }: AlertRowProps) {
  const { t, locale } = useI18n();
  const Icon = icons[alert.kind] ?? Activity;
  const time = parseServerTime(alert.created_at)?.toLocaleString(locale, SHORT_MOMENT);
  return (
    <button
      type="button"
      onClick={onOpen}
      className={classes(
        "flex w-full items-center gap-3 px-4 py-2.5 text-start transition-colors hover:bg-sunken",
        !alert.read && "bg-brand-soft",
      )}
    >
      <Icon size={18} aria-hidden className={classes("shrink-0", alert.read ? "text-faint" : "text-brand")} />
      <span className="min-w-0">
        <span className={classes("block truncate text-sm", alert.read ? "font-medium" : "font-bold")}>
          {alert.patient_name}
        </span>
        <span className="block text-xs text-muted">
          {t(`followup_kind_${alert.kind}`)} <bdi>{alert.display}</bdi> · <bdi>{time}</bdi>
        </span>
      </span>
    </button>
  );
}

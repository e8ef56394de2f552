import { PhoneCall, Stethoscope } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { secureAddress } from "@/core/addresses";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { Switch } from "@/ui/fields/Switch";
import { LAYER } from "@/ui/layers/layers";
import { useFootRoom } from "@/ui/layers/useFootRoom";
import { Notice } from "@/ui/Notice";
import { CallRoom } from "@/ui/video/CallRoom";
import { useOnCall } from "./urgent/useOnCall";
import { WaitingPatient } from "./urgent/WaitingPatient";

type DoctorOnCallDockProps = BackendAccess;

/** Floats over the doctor's portal: going on call, the patients who wait, and the room of the one accepted. */
export function DoctorOnCallDock(access: DoctorOnCallDockProps) {
  const { t } = useI18n();
  const { ready, onCall, waiting, queueStatus, current, toggle, accept, finish } = useOnCall(access);
  const [opened, setOpened] = useState(false);
  const footRoom = useFootRoom();

  const dock = useRef<HTMLElement>(null);
  const known = useRef<string[]>([]);
  useEffect(() => {
    const ids = waiting.map(({ id }) => String(id));
    const isJoined = ids.some((id) => !known.current.includes(id));
    known.current = ids;
    // An open page covers the dock, and nobody waits for long.
    if (isJoined && dock.current?.closest("[inert]"))
      notify(`${t("oncall_title")}: ${t("oncall_pending", { count: ids.length })}`);
  }, [waiting, t]);

  if (!ready) return null;
  if (secureAddress(current?.room_url)) {
    return (
      <CallRoom
        url={current?.room_url}
        title={t("oncall_title")}
        sharesScreen
        caption={t("oncall_in_call")}
        name={current?.patient_name || t("oncall_patient")}
        hangUpLabel={t("oncall_finish")}
        onHangUp={finish}
      />
    );
  }

  const isWanted = waiting.length > 0;
  const isOpen = opened || isWanted;
  const Icon = isWanted ? PhoneCall : Stethoscope;
  return (
    <aside
      ref={dock}
      data-keep-clear
      aria-label={t("oncall_title")}
      style={{
        zIndex: LAYER.floating,
        bottom: `max(${footRoom}px, env(safe-area-inset-bottom))`,
      }}
      className={classes(
        "pointer-events-none inset-x-0 flex flex-col items-end gap-2 px-3 pb-1 *:pointer-events-auto sm:pb-3 lg:px-5 print:hidden",
        // Nobody can close it while a patient waits: it has room of its own at the end of the page.
        isWanted ? "sticky low:-mt-14" : "fixed",
      )}
    >
      {isOpen && (
        <div className="max-h-[60dvh] w-full max-w-88 low:max-w-xl animate-arrive overflow-y-auto rounded-xl border border-line bg-surface p-4 shadow-lg">
          <Switch
            label={t("oncall_title")}
            hint={t(onCall ? "oncall_on_hint" : "oncall_off_hint")}
            checked={onCall}
            disabled={toggle.busy}
            onChange={toggle.run}
            className="[&_:checked]:bg-success"
          />
          {onCall && queueStatus === "failed" && (
            <Notice tone="warning" className="mt-3">
              {t("conn_error")}
            </Notice>
          )}
          {onCall && queueStatus === "ready" && !isWanted && (
            <p className="mt-3 rounded-md bg-sunken p-3 text-center text-sm text-muted">{t("oncall_none")}</p>
          )}
          {isWanted && (
            <ul className="mt-3 flex flex-col gap-2">
              {waiting.map((entry) => (
                <WaitingPatient
                  key={entry.id}
                  entry={entry}
                  accepting={accept.pending.some(([id]) => id === entry.id)}
                  onAccept={() => accept.run(entry.id)}
                />
              ))}
            </ul>
          )}
        </div>
      )}
      <button
        type="button"
        aria-expanded={isOpen}
        aria-live="polite"
        onClick={() => setOpened(!isOpen)}
        className={classes(
          "relative isolate flex min-h-11 items-center gap-2 rounded-full border px-3.5 text-sm font-bold shadow-md transition-colors",
          onCall
            ? "border-transparent bg-success text-white"
            : "border-line-strong bg-surface hover:bg-sunken",
        )}
      >
        {isWanted && (
          <span className="absolute -inset-1.5 -z-1 animate-pulse rounded-full border-4 border-success/40" />
        )}
        <Icon size={18} aria-hidden className="shrink-0" />
        <span className={classes(!isWanted && "max-sm:large-text:sr-only")}>
          {isWanted ? t("oncall_pending", { count: waiting.length }) : t(onCall ? "oncall_on" : "oncall_off")}
        </span>
      </button>
    </aside>
  );
}

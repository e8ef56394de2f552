import { useEffect, useEffectEvent, useState } from "react";
import { formatPlayerClock } from "@/core/clocks";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { takeFocus } from "@/ui/display/takeFocus";
import { Spinner } from "@/ui/Spinner";
import type { PairingCode } from "./api";

const STEPS = ["kiosk_link_step1", "kiosk_link_step2", "kiosk_link_step3"] as const;

export function PairingCodeCard({ code, expires_in, onExpired }: PairingCode & { onExpired: () => void }) {
  const { t } = useI18n();
  const seconds = useSecondsLeft(expires_in || 0, onExpired);
  const time = formatPlayerClock(seconds);
  return (
    <Card ref={takeFocus} tabIndex={-1} className="space-y-4 p-4 outline-none sm:p-6">
      <div className="rounded-lg bg-brand-soft px-2 py-5 text-center">
        <p className="text-sm font-semibold">{t("kiosk_link_code_label")}</p>
        <p
          dir="ltr"
          className="my-1 ps-[0.2em] text-4xl font-extrabold tracking-[0.2em] text-brand tabular-nums max-sm:large-text:text-3xl"
        >
          {code}
        </p>
        <p className="text-xs text-muted tabular-nums">{t("kiosk_link_expires", { time })}</p>
      </div>
      <ol className="list-decimal space-y-2 ps-6 text-sm marker:font-bold marker:text-brand">
        {STEPS.map((step) => (
          <li key={step}>{t(step)}</li>
        ))}
      </ol>
      <p className="flex items-center justify-center gap-2 text-sm text-muted">
        <Spinner size={16} />
        {t("kiosk_link_waiting")}
      </p>
    </Card>
  );
}

/** Goes by the clock: a phone stops its timers while its owner is busy with the other device. */
function useSecondsLeft(total: number, onEnd: () => void): number {
  const [seconds, setSeconds] = useState(total);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const deadline = Date.now() + total * 1000;
    const timer = setInterval(() => {
      const left = Math.round((deadline - Date.now()) / 1000);
      if (left > 0) setSeconds(left);
      else end();
    }, 1000);
    return () => clearInterval(timer);
  }, [total]);
  return seconds;
}

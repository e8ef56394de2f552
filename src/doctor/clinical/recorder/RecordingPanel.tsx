/*
 * Shows the controls of a recording: its state, the elapsed time, one large button to start or
 * finish, and smaller ones to pause, finish or cancel. It keeps no state; everything it shows and
 * calls comes from the recording object. A failed sending adds a notice with a button to try
 * again.
 */
import { AudioLines, Check, Mic, Pause, Play, RotateCw, Square, X } from "lucide-react";
import { formatRecordingTime } from "@/core/clocks";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import type { Tone } from "@/ui/display/tone";
import { Notice } from "@/ui/Notice";
import { Spinner } from "@/ui/Spinner";
import { TitledCard } from "@/ui/TitledCard";
import type { Recording, RecordingState } from "./useRecording";

/**
 * The Record type makes the compiler demand an entry for each state. A finished recording shows
 * the same badge as an idle one, since a new one can start, and differs only in its hint. Sending
 * borrows the idle hint.
 */
const STATES: Record<RecordingState, { status: TextKey; tone: Tone; hint: TextKey; pulses?: true }> = {
  idle: { status: "tx_status_ready", tone: "neutral", hint: "tx_hint_idle" },
  recording: { status: "tx_status_recording", tone: "success", hint: "tx_hint_recording", pulses: true },
  paused: { status: "tx_status_paused", tone: "warning", hint: "tx_hint_paused" },
  sending: { status: "tx_status_sending", tone: "brand", hint: "tx_hint_idle", pulses: true },
  done: { status: "tx_status_ready", tone: "neutral", hint: "tx_hint_done" },
};

/**
 * What the panel does not unpack stays in `recording`: the seconds, the permission to cancel and
 * the functions behind the buttons.
 */
export function RecordingPanel({ state, isRunning, isStarting, retry, ...recording }: Recording) {
  const { t } = useI18n();
  const { status, tone, hint, pulses } = STATES[state];
  // Pausing and resuming share one button and one handler; only the icon and the text change. That
  // button needs isRunning, so a pause can be ended only if isRunning holds while paused.
  const isPaused = state === "paused";
  // The large button finishes a running recording and starts one otherwise, so its icon, label and
  // handler all have to follow isRunning together. A spinner takes the icon's place while starting
  // or sending.
  const Icon = isRunning ? Square : Mic;

  // The badge sits in a status element, so screen readers announce a change of state, whereas a
  // timer is not read out at each tick by default. Both finish buttons call the same function.
  // Cancelling depends on its own flag instead of isRunning, and the retry button waits while a
  // recording is starting.
  return (
    <TitledCard
      icon={AudioLines}
      title={t("tx_recording")}
      end={
        <p role="status" className="flex">
          <Badge tone={tone} dot={pulses ? "pulsing" : "still"}>
            {t(status)}
          </Badge>
        </p>
      }
    >
      <div className="flex flex-col items-center gap-1 pt-3 text-center">
        <button
          type="button"
          aria-label={t(isRunning ? "tx_finish" : "tx_start")}
          disabled={state === "sending"}
          onClick={isRunning ? recording.finishRecording : recording.startRecording}
          className="hue-pink mb-4 flex size-24 items-center justify-center rounded-full bg-hue text-white shadow-md ring-10 ring-hue-soft transition outline-offset-12 active:scale-95 disabled:opacity-60"
        >
          {state === "sending" || isStarting ? (
            <Spinner size={36} />
          ) : (
            <Icon size={36} aria-hidden className={classes(isRunning && "fill-current")} />
          )}
        </button>
        <p role="timer" className="text-3xl font-extrabold tabular-nums">
          {formatRecordingTime(recording.seconds)}
        </p>
        <p className="text-sm text-balance text-muted">{t(hint)}</p>
      </div>
      {retry && (
        <Notice
          tone="warning"
          title={retry.for}
          action={
            <Button size="sm" icon={RotateCw} disabled={isStarting} onClick={retry.run}>
              {t("retry")}
            </Button>
          }
        >
          {t("tx_send_error")}
        </Notice>
      )}
      <div className="flex flex-wrap gap-2 *:flex-1 *:px-2">
        <Button
          size="sm"
          variant="secondary"
          icon={isPaused ? Play : Pause}
          disabled={!isRunning}
          onClick={recording.togglePause}
        >
          {t(isPaused ? "tx_resume" : "tx_pause")}
        </Button>
        <Button
          size="sm"
          variant="soft"
          icon={Check}
          disabled={!isRunning}
          onClick={recording.finishRecording}
        >
          {t("tx_finish")}
        </Button>
        <Button
          size="sm"
          variant="danger"
          icon={X}
          disabled={!recording.canCancel}
          onClick={recording.cancelRecording}
        >
          {t("cancel")}
        </Button>
      </div>
    </TitledCard>
  );
}

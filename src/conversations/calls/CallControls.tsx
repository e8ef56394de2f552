import { Captions, PhoneOff } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { CallControl } from "./CallControl";
import type { CallRecording } from "./useCallRecording";

const CAPTIONS = {
  idle: "mchat_transcribe",
  starting: "mchat_transcribe",
  recording: "mchat_recording",
} as const;

interface CallControlsProps {
  recording: CallRecording;
  mayRecord: boolean;
  onEnd: () => void;
}

/**
 * The bar under the room. Microphone, camera and screen have their buttons inside the room, which this page
 * can't reach: a mute button here would let somebody believe that nobody hears them.
 */
export function CallControls({ recording, mayRecord, onEnd }: CallControlsProps) {
  const { t } = useI18n();
  const { stage, recordingError, audioDetected } = recording;
  const [askingConsent, setAskingConsent] = useState(false);

  return (
    <div className="flex shrink-0 flex-col gap-2 border-t border-white/10 px-3 py-3">
      <div className="mx-auto grid grid-cols-2 items-start gap-x-5">
        <CallControl
          icon={Captions}
          caption={t(CAPTIONS[stage])}
          hint={t("mchat_transcribe_hint")}
          aria-label={t("mchat_transcribe_aria")}
          look={stage === "recording" ? "danger" : "plain"}
          loading={stage === "starting"}
          disabled={stage !== "idle" || !mayRecord}
          onClick={() => setAskingConsent(true)}
        />
        <CallControl
          icon={PhoneOff}
          caption={t("mchat_end")}
          look="danger"
          onClick={onEnd}
          className="animate-arrive *:first:w-20"
        />
      </div>

      {recordingError && (
        <p role="alert" className="rounded-md bg-danger px-3 py-2 text-center text-xs font-semibold">
          {recordingError}
        </p>
      )}
      <p className={classes("text-center text-xs text-white/75", stage !== "recording" && "max-sm:hidden")}>
        {stage === "recording"
          ? t(audioDetected ? "mchat_audio_detected" : "mchat_no_voice_yet")
          : t("mchat_transcribe_steps")}
      </p>

      {askingConsent && (
        <ConfirmDialog
          title={t("mchat_transcribe")}
          text={t("mchat_rec_consent")}
          confirmLabel={t("mchat_transcribe")}
          onConfirm={() => {
            setAskingConsent(false);
            void recording.start();
          }}
          onCancel={() => setAskingConsent(false)}
        />
      )}
    </div>
  );
}

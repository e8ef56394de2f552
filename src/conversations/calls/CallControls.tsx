import {
  Captions,
  Ellipsis,
  Mic,
  MicOff,
  PhoneOff,
  ScreenShare,
  UserPlus,
  Video,
  VideoOff,
} from "lucide-react";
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
  processing: "mchat_processing",
} as const;

interface CallControlsProps {
  recording: CallRecording;
  mayRecord: boolean;
}

/** The bar under the room. Microphone, camera and screen are governed inside the room: here they only look it. */
export function CallControls({ recording, mayRecord }: CallControlsProps) {
  const { t } = useI18n();
  const { stage, recordingError, audioDetected } = recording;
  const [askingConsent, setAskingConsent] = useState(false);
  const [muted, setMuted] = useState(false);
  const [videoOff, setVideoOff] = useState(false);
  const [sharing, setSharing] = useState(false);

  return (
    <div className="flex shrink-0 flex-col gap-2 border-t border-white/10 px-3 py-3">
      <div className="flex flex-wrap items-start justify-center gap-x-2 gap-y-3 sm:gap-x-5">
        <CallControl
          icon={Captions}
          caption={t(CAPTIONS[stage])}
          hint={t("mchat_transcribe_hint")}
          aria-label={t("mchat_transcribe_aria")}
          look={stage === "recording" ? "danger" : "plain"}
          loading={stage === "starting" || stage === "processing"}
          disabled={stage !== "idle" || !mayRecord}
          onClick={() => setAskingConsent(true)}
          className="max-sm:max-w-22"
        />
        <CallControl
          terse
          icon={muted ? MicOff : Mic}
          caption={t("mchat_mute")}
          look={muted ? "danger" : "plain"}
          aria-pressed={muted}
          onClick={() => setMuted(!muted)}
        />
        <CallControl
          terse
          icon={videoOff ? VideoOff : Video}
          caption={t("mchat_video")}
          look={videoOff ? "danger" : "plain"}
          aria-pressed={videoOff}
          onClick={() => setVideoOff(!videoOff)}
        />
        <CallControl
          terse
          icon={ScreenShare}
          caption={t("mchat_share")}
          look={sharing ? "brand" : "plain"}
          aria-pressed={sharing}
          onClick={() => setSharing(!sharing)}
        />
        <CallControl
          terse
          icon={PhoneOff}
          caption={t("mchat_end")}
          look="danger"
          disabled={stage === "processing"}
          onClick={() => void recording.finishCallRecording()}
          className="animate-hold-off *:first:w-20"
        />
        <CallControl terse icon={UserPlus} caption={t("mchat_add")} />
        <CallControl terse icon={Ellipsis} caption={t("mchat_options")} />
      </div>

      {recordingError && (
        <p role="alert" className="rounded-md bg-danger px-3 py-2 text-center text-xs font-semibold">
          {recordingError}
        </p>
      )}
      {stage !== "processing" && (
        <p className={classes("text-center text-xs text-white/75", stage !== "recording" && "max-sm:hidden")}>
          {stage === "recording"
            ? t(audioDetected ? "mchat_audio_detected" : "mchat_no_voice_yet")
            : t("mchat_transcribe_steps")}
        </p>
      )}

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

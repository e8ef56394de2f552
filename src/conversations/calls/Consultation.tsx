import { Video } from "lucide-react";
import { type ReactNode, useState } from "react";
import { secureAddress } from "@/core/addresses";
import { formatRecordingTime } from "@/core/clocks";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { LoadingState } from "@/ui/LoadingState";
import { useLeaveGuard } from "@/ui/layers/useLeaveGuard";
import { CallBar } from "@/ui/video/CallBar";
import { RoomFrame } from "@/ui/video/RoomFrame";
import { useSeconds } from "@/ui/voice/useSeconds";
import { CallControls } from "./CallControls";
import { useCallRecording } from "./useCallRecording";

interface ConsultationProps {
  title: string;
  /** The other party. */
  name: string;
  roomUrl: string | undefined;
  mayRecord: boolean;
  /** Is handed what was recorded once the call has ended, on either side. */
  onRecorded: (audio: Blob) => void;
  onEnd: () => void;
  children?: ReactNode;
}

/** A running call: the room, its controls and the conversation. It lives exactly as long as the call. */
export function Consultation(props: ConsultationProps) {
  const { title, name, roomUrl, mayRecord, onEnd } = props;
  const { t } = useI18n();
  const [joined, setJoined] = useState(false);
  const recording = useCallRecording(props.onRecorded);
  // The other party has to hear of the end, and a recording has to be sent from this screen.
  useLeaveGuard(true, {
    title: t("mchat_confirm_end"),
    confirmLabel: t("mchat_end"),
    instead: onEnd,
  });

  return (
    <div className="m-auto flex size-full max-w-400 flex-col overflow-hidden bg-navy pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)] text-white shadow-lg lg:h-[95%] lg:w-[97%] lg:rounded-xl lg:border lg:border-white/10">
      <CallBar name={title}>
        <CallClock />
      </CallBar>
      <div className="flex min-h-0 flex-1 max-lg:flex-col max-lg:overflow-y-auto">
        <div className="flex min-w-0 flex-col max-lg:min-h-[88%] max-lg:shrink-0 lg:flex-1">
          <div className="relative flex min-h-48 flex-1 items-center justify-center bg-black/40">
            {joined && secureAddress(roomUrl) ? (
              <RoomFrame
                url={roomUrl}
                title={t("mchat_iframe_title")}
                sharesScreen
                className="absolute inset-0"
              />
            ) : (
              <div className="flex max-w-md flex-col items-center gap-2 p-5 text-center">
                <span className="mb-2 flex size-20 items-center justify-center rounded-full bg-white/10 max-sm:large-text:hidden low:hidden">
                  <Video size={36} aria-hidden />
                </span>
                <p className="text-lg font-bold">{t("mchat_live")}</p>
                <p className="text-sm text-balance text-white/80">{t("mchat_room_ready", { name })}</p>
                <Button loading={joined} onClick={() => setJoined(true)} className="mt-3">
                  {t("mchat_join")}
                </Button>
              </div>
            )}
          </div>
          <CallControls recording={recording} mayRecord={mayRecord && joined} onEnd={onEnd} />
        </div>
        <div className="flex shrink-0 flex-col justify-center bg-canvas max-lg:h-full max-lg:min-h-80 lg:w-95 xl:w-110">
          {props.children || <LoadingState label={t("mchat_loading_chat")} />}
        </div>
      </div>
    </div>
  );
}

/** By itself, so that nothing else is drawn every second. */
function CallClock() {
  return (
    <p
      role="timer"
      className="flex shrink-0 items-center gap-2 rounded-full bg-white/10 px-3 py-1 text-sm font-semibold tabular-nums before:size-2 before:animate-pulse before:rounded-full before:bg-teal"
    >
      {formatRecordingTime(useSeconds(true))}
    </p>
  );
}

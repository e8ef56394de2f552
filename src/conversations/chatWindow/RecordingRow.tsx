/*
 * Shows that a recording is running, with a clock, and offers to drop or send it. It doesn't touch
 * the recorder: both buttons only call back to the composer, which stops or cancels it and, once
 * the state is no longer "recording", takes this row away.
 */
import { Check, X } from "lucide-react";
import { formatRecordingClock } from "@/core/clocks";
import { useI18n } from "@/i18n/useI18n";
import { takeFocus } from "@/ui/display/takeFocus";
import { IconButton } from "@/ui/IconButton";
import { useSeconds } from "@/ui/voice/useSeconds";

/** Decoration: they don't follow the sound. */
const BAR_HEIGHTS = [6, 12, 8, 16, 10, 14, 6, 12];

interface RecordingRowProps {
  /**
   * Gets the seconds on the clock at the moment of the press, which the composer stores as the
   * length of the note.
   */
  onSend: (seconds: number) => void;
  onCancel: () => void;
}

/** Stands in place of the text while a voice note is recorded. */
export function RecordingRow({ onSend, onCancel }: RecordingRowProps) {
  const { t } = useI18n();
  // The composer mounts the row anew for each recording, so no count is carried over from the last
  // one.
  const seconds = useSeconds(true);
  return (
    <div className="flex items-center gap-2">
      <IconButton icon={X} label={t("mchat_cancel_recording")} onClick={onCancel} />
      <div className="flex min-h-12 min-w-0 flex-1 items-center gap-2 rounded-md bg-danger-soft px-3 text-sm font-semibold text-danger">
        <span className="size-2.5 shrink-0 animate-pulse rounded-full bg-current" />
        <span role="timer" className="flex-1 tabular-nums">
          {t("mchat_recording")} {formatRecordingClock(seconds)}
        </span>
        <span className="flex items-center gap-0.5 @max-xs:hidden">
          {BAR_HEIGHTS.map((height, place) => (
            <span key={place} style={{ height }} className="w-1 rounded-full bg-current" />
          ))}
        </span>
      </div>
      <IconButton
        ref={takeFocus}
        icon={Check}
        variant="brand"
        label={t("mchat_send_audio")}
        onClick={() => onSend(seconds)}
      />
    </div>
  );
}

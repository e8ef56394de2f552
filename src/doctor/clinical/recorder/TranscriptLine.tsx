import { formatRecordingClock } from "@/core/clocks";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { hueLook } from "@/ui/display/hue";
import { SPEAKER_NAMES, type TranscriptSegment } from "./transcript";

export function TranscriptLine({ line, onFlip }: { line: TranscriptSegment; onFlip: () => void }) {
  const { t } = useI18n();
  return (
    <article className="flex flex-wrap items-baseline gap-x-2 gap-y-1">
      <span className="text-xs text-muted tabular-nums">{formatRecordingClock(line.at)}</span>
      <button
        type="button"
        title={t("tx_toggle_speaker")}
        onClick={onFlip}
        className={classes(
          "min-h-8 min-w-20 rounded-full border px-2.5 text-xs font-semibold",
          hueLook(line.speaker === "doctor" ? "blue" : "pink"),
        )}
      >
        {t(SPEAKER_NAMES[line.speaker])}
      </button>
      <p dir="auto" className="min-w-0 flex-1 basis-52 wrap-break-word">
        {line.text}
      </p>
    </article>
  );
}

/*
 * Plays one voice note with its own button, bar and clocks around a hidden audio element. The
 * element is the source of truth: toggle only asks it to play or pause, and its events then set
 * playing, position and duration, from which everything is drawn. The bar that is seen is plain
 * decoration, while a transparent range input on top of it takes the pointer and the keyboard.
 */
import { Pause, Play } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { formatPlayerClock } from "@/core/clocks";
import { notify } from "@/core/notify";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";

interface VoicePlayerProps {
  src: string;
  isMine: boolean;
}

export function VoicePlayer({ src, isMine }: VoicePlayerProps) {
  const { t } = useI18n();
  const audio = useRef<HTMLAudioElement>(null);
  const [playing, setPlaying] = useState(false);
  const [position, setPosition] = useState(0);
  // Zero means not known yet. The bar then stays empty and the slider runs to 100; with a duration
  // of 20 and a position of 5 the bar is 25% wide.
  const [duration, setDuration] = useState(0);
  const Sign = playing ? Pause : Play;

  // A call hides the conversation and keeps it: the note would play on, out of reach.
  useEffect(() => {
    // Taken now, because React may already have emptied the ref by the time the cleanup runs.
    const player = audio.current;
    return () => player?.pause();
  }, []);

  function toggle() {
    // The playing state isn't set here but by the events of the element, so it also stays right
    // when the browser itself pauses the note.
    if (playing) audio.current?.pause();
    else audio.current?.play().catch(tellFailure);
  }

  function tellFailure(error: unknown) {
    // Paused before it had begun.
    if (error instanceof DOMException && error.name === "AbortError") return;
    // Any other refusal, such as a format the browser can't play, reaches the user.
    console.warn("Could not play a voice note:", error);
    notify(t("mchat_audio_failed"), "error");
  }

  function seek(seconds: number) {
    if (audio.current) audio.current.currentTime = seconds;
    // Set at once, so that the slider follows the hand without waiting for the next time event.
    setPosition(seconds);
  }

  return (
    <div
      dir="ltr"
      className={classes(
        "flex w-64 max-w-full items-center gap-3 rounded-md p-2 pe-3",
        isMine ? "bg-black/15" : "bg-sunken",
      )}
    >
      {/* biome-ignore lint/a11y/useMediaCaption: a voice note has none */}
      <audio
        ref={audio}
        src={src}
        preload="metadata"
        onPlay={() => setPlaying(true)}
        onPause={() => setPlaying(false)}
        onEnded={() => setPosition(0)}
        onTimeUpdate={({ currentTarget }) => setPosition(currentTarget.currentTime)}
        // Some recordings learn their length only once they have been played.
        onDurationChange={({ currentTarget }) =>
          setDuration(Number.isFinite(currentTarget.duration) ? currentTarget.duration : 0)
        }
      />
      <button
        type="button"
        aria-label={t(playing ? "mchat_pause_audio" : "mchat_play_audio")}
        onClick={toggle}
        className={classes(
          "flex size-11 shrink-0 items-center justify-center rounded-full",
          isMine ? "bg-white text-(--color-brand)" : "bg-brand text-white",
        )}
      >
        <Sign size={18} aria-hidden fill="currentColor" />
      </button>
      <div className="min-w-0 flex-1">
        <div className="relative flex h-6 items-center rounded-sm has-focus-visible:outline-2">
          <div className="h-1.5 flex-1 overflow-hidden rounded-full bg-current/25">
            <div
              style={{ width: `${duration ? (position / duration) * 100 : 0}%` }}
              className={classes("h-full", isMine ? "bg-white" : "bg-brand")}
            />
          </div>
          <input
            type="range"
            aria-label={t("mchat_voice_msg")}
            aria-valuetext={formatPlayerClock(position)}
            max={duration || 100}
            step="any"
            value={position}
            onChange={(event) => seek(Number(event.target.value))}
            className="absolute inset-0 size-full cursor-pointer opacity-0"
          />
        </div>
        <p className="flex justify-between text-xs tabular-nums">
          <span>{formatPlayerClock(position)}</span>
          <span>{formatPlayerClock(duration)}</span>
        </p>
      </div>
    </div>
  );
}

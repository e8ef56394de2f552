/*
 * Shows a transcript while it grows, along with the choice of its language and of who is speaking.
 * All of that state lives in the transcript object, to which each change goes back. Finished lines
 * come first, then the words still being recognised.
 */
import { Captions } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { SegmentedControl } from "@/ui/fields/SegmentedControl";
import { SelectField } from "@/ui/fields/SelectField";
import { TitledCard } from "@/ui/TitledCard";
import { useFollowEnd } from "@/ui/text/useFollowEnd";
import { TranscriptLine } from "./TranscriptLine";
import { type TranscriptLanguage, TranscriptLanguages } from "./transcript";
import type { LiveTranscript } from "./useLiveTranscript";

/**
 * The codes themselves serve as labels, in capitals, so a language added to TranscriptLanguages
 * appears here by itself.
 */
const LANGUAGES = (Object.keys(TranscriptLanguages) as TranscriptLanguage[]).map((value) => ({
  value,
  label: value.toUpperCase(),
}));

export function LiveTranscriptPanel({
  transcript,
  isRunning,
}: {
  transcript: LiveTranscript;
  /**
   * Locks the language, drives the scrolling and picks the text for an empty transcript. The
   * speaker can still be switched meanwhile.
   */
  isRunning: boolean;
}) {
  const { t } = useI18n();
  // The interim text is not a line yet: it has no id and its speaker cannot be flipped.
  const { segments, interim } = transcript;
  // The ref belongs on the box of fixed height below, as that is the element that scrolls.
  const scroller = useFollowEnd(isRunning);
  // Interim words alone already end the empty state, so the listening text goes before the first
  // line is finished.
  const isEmpty = segments.length === 0 && !interim;

  return (
    <TitledCard
      icon={Captions}
      title={t("tx_live")}
      end={
        <SelectField
          label={t("tx_lang")}
          labelHidden
          options={LANGUAGES}
          disabled={isRunning}
          value={transcript.language}
          onChange={transcript.setLanguage}
          className="w-24"
        />
      }
    >
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1.5">
        <p className="text-sm font-semibold">{t("tx_speaking")}</p>
        <SegmentedControl
          label={t("tx_speaking")}
          value={transcript.speaker}
          onChange={transcript.setSpeaker}
          options={[
            { value: "doctor", label: t("tx_doctor") },
            { value: "patient", label: t("tx_patient") },
          ]}
          className="flex-1 basis-48"
        />
      </div>
      <div ref={scroller} className="h-72 overflow-y-auto rounded-lg bg-canvas p-3 lg:h-[26rem]">
        <div className="flex min-h-full flex-col gap-3 text-sm">
          {segments.map((line) => (
            <TranscriptLine key={line.id} line={line} onFlip={() => transcript.flipSpeaker(line)} />
          ))}
          {interim && (
            <p dir="auto" className="text-muted italic">
              {interim}…
            </p>
          )}
          {isEmpty && (
            <p className="m-auto text-center text-muted">{t(isRunning ? "tx_listening" : "tx_empty")}</p>
          )}
        </div>
      </div>
    </TitledCard>
  );
}

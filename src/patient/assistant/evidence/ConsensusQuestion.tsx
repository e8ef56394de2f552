/*
 * Renders the question card of the patient's page: a microphone button, a text box and a send
 * button around one text. That text lives in the meter passed in, so typed and spoken words end up
 * in the same place, and both Enter and the send button hand it to meter.ask. Recording,
 * transcribing and a running evaluation together decide which controls respond.
 */
import { Mic, SendHorizontal, Square } from "lucide-react";
import type { KeyboardEvent } from "react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { isEnter } from "@/ui/fields/isEnter";
import { TextArea } from "@/ui/fields/TextArea";
import { IconButton } from "@/ui/IconButton";
import { joinHeard } from "@/ui/voice/heardText";
import type { ConsensusMeter } from "./useConsensusMeter";
import { useSpokenQuestion } from "./useSpokenQuestion";

interface ConsensusQuestionProps extends BackendAccess {
  meter: ConsensusMeter;
}

/** Where patients type or say what they want to know. */
export function ConsensusQuestion({ meter, ...access }: ConsensusQuestionProps) {
  const { t } = useI18n();
  const { text, setText, evaluation } = meter;
  const { running, showError } = evaluation;
  // The microphone is disabled during an evaluation only if nothing is being recorded, so a
  // recording under way can still be stopped.
  const { recording, transcribing, toggle } = useSpokenQuestion(access, {
    // The updater form joins the heard words to whatever the box holds when they arrive, so typing
    // done in the meantime is kept.
    onText: (heard) => setText((typed) => joinHeard(typed, heard)),
    onError: showError,
  });
  // Spaces alone can't be sent. While speech is being recorded or transcribed the question would
  // go out without the words still to come.
  const canSend = Boolean(text.trim()) && !running && !recording && !transcribing;

  const sendOnEnter = (event: KeyboardEvent) => {
    // Enter also ends the composing of a word in some languages.
    if (!isEnter(event)) return;
    // Enter adds no line break, even when nothing can be sent yet.
    event.preventDefault();
    if (canSend) meter.ask(text);
  };

  const placeholder = t("pav_ask_placeholder");
  return (
    <Card className="space-y-3 p-5">
      <h3 className="text-base font-bold">{t("pav_ask_title")}</h3>
      <div className="flex items-center justify-end gap-2 max-sm:flex-wrap">
        <IconButton
          icon={recording ? Square : Mic}
          label={t(recording ? "pcons_mic_stop" : "pcons_mic")}
          variant={recording ? "listening" : "outlined"}
          loading={transcribing}
          disabled={running && !recording}
          onClick={toggle}
        />
        <TextArea
          label={`${placeholder} ${t("pav_ask_placeholder_hint")}`}
          labelHidden
          placeholder={placeholder}
          rows={2}
          dir="auto"
          enterKeyHint="send"
          value={text}
          onChange={setText}
          onKeyDown={sendOnEnter}
          className="max-sm:order-first max-sm:w-full sm:flex-1"
        />
        <IconButton
          icon={SendHorizontal}
          mirrored
          label={t("pcons_button")}
          variant="brand"
          loading={running}
          disabled={!canSend}
          onClick={() => meter.ask(text)}
        />
      </div>
      {recording && (
        <p role="status" className="text-sm font-semibold text-danger">
          {t("pav_listening")}
        </p>
      )}
    </Card>
  );
}

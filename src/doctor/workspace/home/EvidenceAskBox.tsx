import { Mic, SendHorizontal, Square } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { useDictation } from "@/ui/voice/useDictation";
import type { OpenDoctorScreen } from "../frame/doctorScreens";
import { askEvidenceQuestion } from "./homeTiles";

interface EvidenceAskBoxProps {
  onNavigate: OpenDoctorScreen;
  /** Names the dictation button, at rest and while it listens. */
  dictateLabel: string;
  stopLabel?: string;
  className?: string;
}

/** A clinical question, typed or dictated. What was heard is only sent once the doctor has read it. */
export function EvidenceAskBox({
  onNavigate,
  dictateLabel,
  stopLabel = dictateLabel,
  className,
}: EvidenceAskBoxProps) {
  const { t } = useI18n();
  const [question, setQuestion] = useState("");
  const { listening, toggle } = useDictation({ text: question, onText: setQuestion });
  const dictation = listening ? stopLabel : dictateLabel;

  const ask = (event: FormEvent) => {
    event.preventDefault();
    if (question.trim()) askEvidenceQuestion(question.trim(), onNavigate);
  };

  return (
    <form
      onSubmit={ask}
      className={classes(
        "flex items-center gap-1 rounded-full border border-line-strong bg-surface p-1 ps-5 shadow-sm transition-colors",
        "focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20",
        className,
      )}
    >
      <input
        type="text"
        enterKeyHint="send"
        value={question}
        onChange={(event) => setQuestion(event.target.value)}
        placeholder={t("dh2_ask")}
        aria-label={t("dh2_ask")}
        className="min-h-11 min-w-0 flex-1 truncate bg-transparent text-base outline-none"
      />
      <IconButton
        icon={listening ? Square : Mic}
        label={dictation}
        variant={listening ? "listening" : "plain"}
        aria-pressed={listening}
        onClick={toggle}
      />
      <IconButton type="submit" icon={SendHorizontal} mirrored label={t("dh2_ask")} variant="brand" />
    </form>
  );
}

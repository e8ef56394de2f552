import { LifeBuoy, SendHorizontal } from "lucide-react";
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { useDelay } from "@/session/useDelay";
import { classes } from "@/ui/classes";
import { useMessageBox } from "@/ui/fields/useMessageBox";
import { IconButton } from "@/ui/IconButton";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { bubbleLook, TypingDots } from "@/ui/text/bubble";
import { useFollowEnd } from "@/ui/text/useFollowEnd";
import { type SupportMessage, useSupportConversation } from "./support/useSupportConversation";

interface SupportChatProps {
  isOpen: boolean;
  onClose: () => void;
  audience?: "doctor" | "patient";
}

/** Answers questions about the application. While it stays mounted, closing it keeps what was said. */
export function SupportChat({ isOpen, onClose, audience = "doctor" }: SupportChatProps) {
  const { t } = useI18n();
  const conversation = useSupportConversation(isOpen);
  const [question, setQuestion] = useState("");
  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      maxWidth="4xl"
      icon={<LifeBuoy size={20} aria-hidden />}
      title={t("support_title")}
      subtitle={t(audience === "patient" ? "support_sub_patient" : "support_sub")}
      bodyClassName="flex min-h-0 flex-col"
    >
      <Conversation {...conversation} question={question} onQuestion={setQuestion} />
    </FullScreenPage>
  );
}

interface ConversationProps extends ReturnType<typeof useSupportConversation> {
  question: string;
  onQuestion: (question: string) => void;
}

function Conversation({ messages, busy, waiting, ask, question, onQuestion }: ConversationProps) {
  const { t } = useI18n();
  const scroller = useFollowEnd(messages.findLast(({ role }) => role === "user"));
  const nothingToSend = !question.trim();
  const { box, submit, submitOnEnter } = useMessageBox({
    busy,
    nothingToSend,
    onSend: () => {
      onQuestion("");
      void ask(question.trim());
    },
  });

  useDelay(true, 100, () => box.current?.focus());

  return (
    <>
      <div ref={scroller} className="min-h-0 flex-1 overflow-y-auto overscroll-contain scroll-smooth">
        <div role="log" aria-busy={busy} className="flex flex-col gap-3 pb-5">
          {messages.map((message, position) => (
            <Bubble key={position} message={message} />
          ))}
          {waiting && <TypingDots role="img" aria-label={t("creport_status_processing")} />}
        </div>
      </div>
      <form
        onSubmit={submit}
        className="flex items-end gap-2 rounded-xl border border-line-strong bg-surface p-2 shadow-md transition focus-within:border-brand focus-within:ring-3 focus-within:ring-brand/20"
      >
        <textarea
          ref={box}
          rows={1}
          value={question}
          disabled={busy}
          aria-label={t("support_ph")}
          placeholder={t("support_ph")}
          onChange={(event) => onQuestion(event.target.value)}
          onKeyDown={submitOnEnter}
          className="field-sizing-content max-h-32 min-h-12 min-w-0 flex-1 resize-none px-3 py-2.5 outline-none disabled:opacity-60"
        />
        <IconButton
          type="submit"
          icon={SendHorizontal}
          mirrored
          variant="brand"
          label={t("support_send")}
          disabled={busy || nothingToSend}
        />
      </form>
      <p className="mt-2 text-center text-xs text-pretty text-muted">{t("support_stored_notice")}</p>
    </>
  );
}

function Bubble({ message: { role, content, isError } }: { message: SupportMessage }) {
  return (
    <p
      dir="auto"
      role={isError ? "alert" : undefined}
      className={classes(
        bubbleLook(isError ? "failure" : role === "user" ? "own" : "other"),
        "max-w-[88%] whitespace-pre-line",
      )}
    >
      {content}
    </p>
  );
}

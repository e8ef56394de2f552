import { RotateCw } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Spinner } from "@/ui/Spinner";
import { useFollowEnd } from "@/ui/text/useFollowEnd";
import { ChatMessage } from "./ChatMessage";
import type { Assistant } from "./conversation";

interface MessageListProps extends Pick<Assistant, "messages" | "answer" | "isLoading" | "onRetry"> {
  patientPhoto?: string | null;
  /** Follows the last message. */
  children?: ReactNode;
}

/** The open conversation, from its first question to the answer that is arriving. */
export function MessageList({
  messages,
  answer,
  isLoading,
  onRetry,
  patientPhoto,
  children,
}: MessageListProps) {
  const { t } = useI18n();
  const scroller = useFollowEnd(messages.findLast(({ type }) => type === "user"));
  const last = messages.length - 1;
  return (
    <div
      ref={scroller}
      className="relative min-h-0 flex-1 -outline-offset-2 overflow-y-auto overscroll-contain scroll-smooth"
    >
      <h1 className="sr-only">{t("ask_zorvane")}</h1>
      <div
        role="log"
        aria-busy={isLoading}
        className="mx-auto flex max-w-3xl flex-col gap-6 px-4 py-6 sm:px-6"
      >
        {messages.map((message, position) => (
          <ChatMessage
            key={position}
            message={message}
            answer={position === last ? answer : undefined}
            patientPhoto={patientPhoto}
            action={
              position === last &&
              message.isError &&
              message.retryText && (
                <Button
                  variant="secondary"
                  icon={RotateCw}
                  disabled={isLoading}
                  onClick={() => onRetry(message)}
                >
                  {t("chat_retry")}
                </Button>
              )
            }
          />
        ))}
        {isLoading && (
          <p className="flex items-center gap-3 text-sm text-muted">
            <img src="/images/telau_hero_feathered.webp" alt="" className="size-11" />
            <Spinner className="text-brand" />
            {t("patientchat_telau_ai_esta_analizando_tu")}
          </p>
        )}
      </div>
      {children && <div className="px-4 pb-2">{children}</div>}
    </div>
  );
}

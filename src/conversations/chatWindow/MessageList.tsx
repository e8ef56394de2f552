/*
 * Chooses what fills the space of the messages according to the state of their load. Loaded
 * messages go to MessageScroller, which brings its own scrolling box; placeholder bars, a failure
 * with a retry and the invitation to start share one centred box here.
 */
import { MessageCircle } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { EmptyState } from "@/ui/EmptyState";
import { LoadFailed } from "@/ui/LoadFailed";
import type { ConversationMessage } from "../chat/records";
import { MessageScroller } from "./MessageScroller";

interface MessageListProps {
  messages: Load<ConversationMessage[]>;
  currentUserId: string | undefined;
  isTyping: boolean;
}

export function MessageList({ messages, currentUserId, isTyping }: MessageListProps) {
  const { t } = useI18n();
  // Has to come first: past this return, "ready" can only mean an empty conversation, and the
  // check for the empty state below relies on that.
  if (messages.status === "ready" && messages.data.length > 0) {
    return <MessageScroller messages={messages.data} currentUserId={currentUserId} isTyping={isTyping} />;
  }
  return (
    <div className="flex min-h-0 flex-1 flex-col overflow-y-auto *:m-auto">
      {messages.status === "loading" && <MessageSkeleton />}
      {messages.status === "failed" && (
        <LoadFailed
          message={[t("mchat_err_load_msgs"), messages.error.detail].filter(Boolean).join(" ")}
          onRetry={messages.reload}
        />
      )}
      {messages.status === "ready" && (
        <EmptyState icon={MessageCircle} title={t("mchat_start_conv")} text={t("mchat_start_conv_hint")} />
      )}
    </div>
  );
}

function MessageSkeleton() {
  return (
    <div aria-busy="true" className="flex w-full max-w-4xl flex-col gap-3 px-4">
      {[1, 2, 3, 4].map((place) => (
        <div
          key={place}
          className="h-14 w-1/2 animate-pulse rounded-lg bg-sunken odd:rounded-es-sm even:self-end even:rounded-ee-sm"
        />
      ))}
    </div>
  );
}

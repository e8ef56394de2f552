import { ArrowLeft, MessagesSquare, Trash2, Video } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import type { Load } from "@/session/useLoad";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { classes } from "@/ui/classes";
import { takeFocus } from "@/ui/display/takeFocus";
import { EmptyState } from "@/ui/EmptyState";
import { useBackHandler } from "@/ui/layers/backHandlers";
import { counterpartOf, otherRoleKey } from "../chat/conversation";
import type { Conversation, ConversationMessage, Viewer } from "../chat/records";
import { MessageList } from "./MessageList";

/** A header button shows its words only where the window is wide. */
const COMPACT = "min-h-11! shrink-0 @max-3xl:w-10 @max-3xl:px-0! *:[svg]:size-5";
const WORDS = "@max-3xl:hidden";

interface ChatWindowProps {
  conversation: Conversation | undefined;
  messages: Load<ConversationMessage[]>;
  viewer: Viewer;
  isTyping: boolean;
  /** Beside a running call there is nothing to do but write. */
  isInCall: boolean;
  onBack: () => void;
  onStartVideoCall?: (conversation: Conversation) => void;
  onDeleteConversation: (conversation: Conversation) => void;
  /** The composer. */
  children?: ReactNode;
}

/** One open conversation. */
export function ChatWindow(props: ChatWindowProps) {
  const { conversation, viewer, isInCall, onStartVideoCall } = props;
  const { t } = useI18n();
  const isDoctor = viewer.role === "doctor";
  useBackHandler(!isDoctor && !isInCall, props.onBack);

  if (!conversation) {
    return (
      <EmptyState
        icon={MessagesSquare}
        title={t(isDoctor ? "mchat_pick_patient" : "mchat_pick_conv")}
        text={t(isDoctor ? "mchat_pick_hint_doctor" : "mchat_pick_hint_patient")}
        action={
          <Button variant="secondary" onClick={props.onBack}>
            {t("mchat_back_to_cards")}
          </Button>
        }
        className="m-auto"
      />
    );
  }

  const { name, initials } = counterpartOf(conversation, viewer.role, t);
  const Title = isInCall ? "h3" : "h1";
  return (
    <section aria-label={name} className="@container flex min-h-0 min-w-0 flex-1 flex-col bg-canvas text-ink">
      <header className="flex min-h-16 shrink-0 items-center gap-1 border-b border-line bg-surface px-2 py-2 md:min-h-18 @3xl:gap-2 @3xl:px-4 low:min-h-0 low:py-0.5">
        {!isInCall && (
          <Button
            variant="ghost"
            size="sm"
            icon={ArrowLeft}
            aria-label={t("mchat_close_back")}
            title={t("mchat_close_back")}
            onClick={props.onBack}
            // For a patient in senior mode the bar has the one way back.
            className={classes(COMPACT, "rtl:*:[svg]:-scale-x-100", !isDoctor && "senior:hidden")}
          >
            <span className={WORDS}>{t("mchat_close_chat")}</span>
          </Button>
        )}
        <Avatar vivid fallback={initials} className="size-10 @max-xs:hidden" />
        <div className="min-w-0 flex-1 ps-1.5">
          <Title
            ref={isInCall ? undefined : takeFocus}
            tabIndex={-1}
            dir="auto"
            className="w-fit max-w-full truncate leading-snug font-bold outline-none"
          >
            {name}
          </Title>
          <p className="flex items-center gap-1.5 text-xs text-muted before:size-2 before:rounded-full before:bg-success">
            {t(otherRoleKey(viewer.role))}
          </p>
        </div>
        {!isInCall && onStartVideoCall && (
          <Button
            variant="soft"
            size="sm"
            icon={Video}
            title={t("mchat_start_video")}
            onClick={() => onStartVideoCall(conversation)}
            className={COMPACT}
          >
            <span className={WORDS}>{t("mchat_videoconf")}</span>
          </Button>
        )}
        {!isInCall && (
          <Button
            variant="ghost"
            size="sm"
            icon={Trash2}
            aria-label={t("mchat_delete_conv")}
            title={t("mchat_delete_conv")}
            onClick={() => props.onDeleteConversation(conversation)}
            className={COMPACT}
          >
            <span className={WORDS}>{t("mchat_delete")}</span>
          </Button>
        )}
      </header>
      <MessageList messages={props.messages} currentUserId={viewer.userId} isTyping={props.isTyping} />
      {props.children}
    </section>
  );
}

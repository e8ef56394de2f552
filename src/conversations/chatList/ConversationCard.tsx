import { MessageCircle, Star, Trash2, Video } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { starLook } from "@/listing/reviews/StarRating";
import { Avatar } from "@/ui/Avatar";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { Counter } from "@/ui/Counter";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { cardPreview, cardTime, counterpartOf, otherRoleKey, pendingCount } from "../chat/conversation";
import type { Conversation, Viewer } from "../chat/records";
import { SHOWN_ON_HOVER } from "../chat/shownOnHover";

interface ConversationCardProps {
  conversation: Conversation;
  viewer: Viewer;
  reviewed: boolean;
  onSelectChat: (conversation: Conversation) => void;
  onDeleteConversation: (conversation: Conversation) => void;
  onStartVideoCall?: (conversation: Conversation) => void;
  /** Only a patient rates. */
  onReview?: (conversation: Conversation, name: string) => void;
}

export function ConversationCard(props: ConversationCardProps) {
  const { conversation, viewer, reviewed, onStartVideoCall, onReview } = props;
  const { t, locale } = useI18n();
  const { name, initials } = counterpartOf(conversation, viewer.role, t);
  const count = pendingCount(conversation, viewer);
  const pending = count > 0;
  const specialty = viewer.role === "patient" && conversation.doctor?.specialty;

  return (
    <article
      aria-label={name}
      className={classes(
        "group relative flex min-w-0 flex-col gap-4 rounded-xl border bg-surface p-4 shadow-sm",
        pending ? "border-success ring-3 ring-success-line" : "border-line",
      )}
    >
      <header className="flex flex-col items-center gap-2 pt-2 text-center">
        <span className="relative">
          <Avatar vivid fallback={initials} className="size-16 text-xl" />
          {pending && (
            <Counter tone="success" onCorner>
              {count}
            </Counter>
          )}
        </span>
        <h2 dir="auto" className="leading-snug font-bold wrap-anywhere">
          {name}
        </h2>
        {pending ? (
          <Badge tone="success" dot="pulsing">
            {t("mchat_pending_msg")}
          </Badge>
        ) : (
          <Badge>{specialty || t(otherRoleKey(viewer.role))}</Badge>
        )}
      </header>
      <IconButton
        icon={Trash2}
        label={t("mchat_delete_conv")}
        onClick={() => props.onDeleteConversation(conversation)}
        className={classes("absolute end-2 top-2", SHOWN_ON_HOVER)}
      />

      <div
        className={classes(
          "flex flex-1 flex-col gap-1 rounded-lg p-3",
          pending ? "bg-success-soft" : "bg-sunken",
        )}
      >
        {pending && (
          <p className="flex justify-between gap-2 text-xs font-bold text-success">
            <span>{t("mchat_pending")}</span>
            <span>{t(count === 1 ? "mchat_new_one" : "mchat_new_many", { count })}</span>
          </p>
        )}
        <p dir="auto" className={classes("line-clamp-2 text-sm wrap-anywhere", pending && "font-bold")}>
          {cardPreview(conversation) || t("mchat_no_messages")}
        </p>
        <p className="mt-auto text-end text-xs text-muted">{cardTime(conversation, locale)}</p>
      </div>

      <footer className="flex flex-wrap gap-2 *:grow">
        <Button
          size="sm"
          icon={MessageCircle}
          onClick={() => props.onSelectChat(conversation)}
          className="min-h-11!"
        >
          {t("mchat_open_chat")}
        </Button>
        {onStartVideoCall && (
          <Button
            size="sm"
            variant="soft"
            icon={Video}
            onClick={() => onStartVideoCall(conversation)}
            className="min-h-11!"
          >
            {t("mchat_videocall")}
          </Button>
        )}
        {onReview && reviewed && (
          <p className="flex min-h-10 basis-full items-center justify-center gap-1.5 text-xs font-semibold text-muted">
            <Star size={16} aria-hidden className={starLook(true)} />
            {t("mchat_reviewed")}
          </p>
        )}
        {onReview && !reviewed && (
          <Button
            size="sm"
            variant="ghost"
            icon={Star}
            onClick={() => onReview(conversation, name)}
            className="basis-full"
          >
            {t("mchat_review_doctor")}
          </Button>
        )}
      </footer>
    </article>
  );
}

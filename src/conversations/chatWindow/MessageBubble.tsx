/*
 * Draws one entry of a conversation, either as a centred notice or as a bubble on its writer's
 * side. A message for which noticeOf gives a result ends there, and its attachments are not looked
 * at. Otherwise the text comes first, then the attachments, then the time, with ticks on one's own
 * messages only. Text from the other side goes through TranslatedText, one's own is shown as
 * written.
 */
import { Check, CheckCheck, Mic, Video } from "lucide-react";
import { memo } from "react";
import { TranslatedText } from "@/i18n/TranslatedText";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { toneLook } from "@/ui/display/tone";
import { bubbleLook } from "@/ui/text/bubble";
import { formatMessageTime, isOwn, noticeOf, sentAt, textOf, VOICE_NOTE_TEXT } from "../chat/messages";
import type { ConversationMessage } from "../chat/records";
import { AttachmentView } from "./AttachmentView";

const WRITTEN = "text-sm wrap-anywhere whitespace-pre-wrap";

interface MessageBubbleProps {
  /**
   * The memo compares by identity: a changed message has to arrive as a new object, since one
   * altered in place would keep its old drawing.
   */
  message: ConversationMessage;
  currentUserId: string | undefined;
}

/** One message. A conversation may hold thousands, so it is drawn anew only when it changes. */
export const MessageBubble = memo(function MessageBubble({ message, currentUserId }: MessageBubbleProps) {
  const { t } = useI18n();
  const time = formatMessageTime(sentAt(message));

  const notice = noticeOf(message, t);
  if (notice) {
    return (
      <p
        className={classes(
          "my-1 flex items-center gap-2 self-center rounded-lg border px-3 py-1.5 text-xs",
          toneLook[notice.ended ? "neutral" : "teal"],
        )}
      >
        <Video size={16} aria-hidden className="shrink-0" />
        <span className="min-w-0 font-semibold wrap-anywhere">{notice.text}</span>
        <span className="shrink-0">{time}</span>
      </p>
    );
  }

  const isMine = isOwn(message, currentUserId);
  // The stock text of a voice note is dropped, so that it doesn't stand beside the player or the
  // label below. Only an exact match counts; a longer text containing it is shown.
  const text = textOf(message) === VOICE_NOTE_TEXT ? "" : textOf(message);
  // A message without the list counts as having none, which also lets the audio label further down
  // appear.
  const { attachments = [] } = message;
  return (
    <div
      className={classes(
        bubbleLook(isMine ? "own" : "other"),
        "flex max-w-[88%] flex-col items-start gap-1.5 pb-1.5 @xl:max-w-[70%]",
      )}
    >
      {text && isMine && (
        <p dir="auto" className={WRITTEN}>
          {text}
        </p>
      )}
      {text && !isMine && <TranslatedText text={text} className={WRITTEN} />}
      {attachments.map((attachment, place) => (
        <AttachmentView
          key={attachment.id ?? `attachment-${place}`}
          attachment={attachment}
          isMine={isMine}
        />
      ))}
      {attachments.length === 0 && message.attachment_type === "audio" && (
        <p className="flex items-center gap-2 text-sm font-semibold">
          <Mic size={18} aria-hidden />
          {t("mchat_voice_msg")}
        </p>
      )}
      <p className={classes("-mt-1 flex items-center gap-1 self-end text-xs", !isMine && "text-muted")}>
        {time}
        {isMine && <ReadTicks message={message} />}
      </p>
    </div>
  );
});

function ReadTicks({ message }: { message: ConversationMessage }) {
  const { t } = useI18n();
  // Anything but a truthy is_read shows as sent, with a single tick.
  const label = t(message.is_read ? "mchat_read" : "mchat_sent");
  const Ticks = message.is_read ? CheckCheck : Check;
  return (
    <span role="img" title={label} aria-label={label}>
      <Ticks size={16} aria-hidden />
    </span>
  );
}

/*
 * Shows the messages under day headings in a scrolling box, with buttons that lead to either end.
 * Each scroll event runs measure, which compares the position with the two margins and sets which
 * buttons are shown. The scroller ref from useFollowEnd is shared by following new messages,
 * measuring and the buttons. The day groups are memoised apart from that state, so scrolling
 * doesn't build them again.
 */
import { ChevronDown, ChevronUp } from "lucide-react";
import { memo, type UIEvent, useMemo, useState } from "react";
import { parseDocDate } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { useToday } from "@/session/useClock";
import { Button } from "@/ui/Button";
import { TypingDots } from "@/ui/text/bubble";
import { useFollowEnd } from "@/ui/text/useFollowEnd";
import { groupMessagesByDay, isOwn } from "../chat/messages";
import type { ConversationMessage } from "../chat/records";
import { MessageBubble } from "./MessageBubble";

const NEAR_END_PX = 120;
const NEAR_TOP_PX = 200;

interface MessageScrollerProps {
  messages: ConversationMessage[];
  currentUserId: string | undefined;
  isTyping: boolean;
}

/** The messages by day. One's own new message always comes into view, the other's only for a reader at the end. */
export const MessageScroller = memo(function MessageScroller(props: MessageScrollerProps) {
  const { messages, currentUserId, isTyping } = props;
  const { t, locale } = useI18n();
  // Given the id of one's own latest message, or undefined if there is none, and the same margin
  // that measure uses for being at the end.
  const scroller = useFollowEnd(
    messages.findLast((message) => isOwn(message, currentUserId))?.id,
    NEAR_END_PX,
  );
  const [showToEnd, setShowToEnd] = useState(false);
  const [showUp, setShowUp] = useState(false);

  const scrollTo = (top: number) => scroller.current?.scrollTo({ top });
  // The full height lies beyond the furthest possible position; the browser clamps it, which lands
  // exactly at the end.
  const toEnd = () => scrollTo(scroller.current?.scrollHeight ?? 0);

  function measure({ currentTarget: box }: UIEvent<HTMLElement>) {
    // What is left below the visible part: with a height of 2000, a window of 600 and a position
    // of 1300 it is 100, so the reader counts as at the end; at 1200 it is 200 and the button
    // appears.
    const isAway = box.scrollHeight - box.scrollTop - box.clientHeight > NEAR_END_PX;
    // Here showToEnd still holds the value from before this event, so this runs when the reader
    // comes back within the margin, and covers the last stretch for them.
    if (showToEnd && !isAway) toEnd();
    setShowToEnd(isAway);
    setShowUp(box.scrollTop > NEAR_TOP_PX);
  }

  const today = useToday();
  // Today is among the dependencies because the grouping is given it: the headings are worked out
  // again when the day changes.
  const days = useMemo(
    () =>
      groupMessagesByDay(messages, t, locale, parseDocDate(today)).map(({ dateLabel, items }) => (
        <div key={dateLabel} className="flex flex-col gap-2">
          <p className="my-2 self-center rounded-full bg-sunken px-3 py-1 text-xs font-semibold text-muted">
            {dateLabel}
          </p>
          {items.map((message, place) => (
            <MessageBubble
              key={message.id ?? `msg-${dateLabel}-${place}`}
              message={message}
              currentUserId={currentUserId}
            />
          ))}
        </div>
      )),
    [messages, currentUserId, t, locale, today],
  );

  return (
    <div className="relative min-h-0 flex-1">
      <div
        ref={scroller}
        onScroll={measure}
        className="absolute inset-0 overflow-y-auto -outline-offset-2 motion-safe:scroll-smooth"
      >
        <div role="log" className="mx-auto flex max-w-4xl flex-col gap-2 px-3 py-3 @xl:px-6">
          {days}
          {isTyping && <TypingDots data-typing />}
        </div>
      </div>
      {showUp && (
        <Button
          variant="secondary"
          size="sm"
          icon={ChevronUp}
          title={t("mchat_older")}
          onClick={() => scrollTo(0)}
          className="absolute end-3 top-2 shadow-md"
        >
          {t("mchat_up")}
        </Button>
      )}
      {showToEnd && (
        <Button
          size="sm"
          icon={ChevronDown}
          title={t("mchat_newest")}
          onClick={toEnd}
          className="absolute end-3 bottom-2"
        >
          {t("mchat_to_end")}
        </Button>
      )}
    </div>
  );
});

/*
 * Renders one message of the conversation, as the patient's bubble or as an answer of the
 * assistant. A finished answer shows its stored words; one that is still arriving comes with a
 * GrowingText, which replaces them until it is done. While words arrive, the time and the feedback
 * buttons are held back.
 */
import { Check, FileText, ThumbsDown, ThumbsUp } from "lucide-react";
import { memo, type ReactNode, useState } from "react";
import { CLOCK_TIME } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import { bubbleLook } from "@/ui/text/bubble";
import { closeBold, type GrowingText, useGrowingText } from "@/ui/text/growingText";
import { Markdown } from "@/ui/text/Markdown";
import { shownAnswer } from "./answerText";
import { type AssistantMessage, type MessageAttachment, wordsOf } from "./conversation";

/**
 * The browser lays out only the messages in sight, so a long conversation does not slow down an answer that
 * grows below it. The padding leaves room for focus rings, which would be cut off.
 */
const SKIPPED_OUT_OF_SIGHT = "-mx-1 px-1 pb-1 [contain-intrinsic-size:auto_12rem] [content-visibility:auto]";

interface ChatMessageProps {
  /**
   * Its type decides between the two layouts: "user" gives the patient's bubble, and everything
   * else is drawn as an answer.
   */
  message: AssistantMessage;
  /** The words while they are still arriving. */
  answer?: GrowingText;
  /**
   * If it is missing, the default avatar comes next in the list of sources.
   */
  patientPhoto?: string | null;
  /** Below the words. */
  action?: ReactNode;
}

/**
 * memo compares props by identity, which spares the older messages a new render while an answer
 * grows. It works only as long as the parent passes the same message object again; a message that
 * is changed in place would not be redrawn, and an action element created anew on each render
 * defeats the saving.
 */
export const ChatMessage = memo(function ChatMessage({
  message,
  answer,
  patientPhoto,
  action,
}: ChatMessageProps) {
  return message.type === "user" ? (
    <PatientMessage message={message} photo={patientPhoto} />
  ) : (
    <AnswerMessage message={message} answer={answer} action={action} />
  );
});

/**
 * A ready-made time is shown as it stands; otherwise created_at is put in the form of the locale.
 */
function timeOf({ time, created_at }: AssistantMessage, locale: string): string {
  if (time) return time;
  const date = new Date(created_at ?? "");
  // A missing created_at becomes new Date(""), an invalid date. It gives an empty text here, where
  // formatting it would print "Invalid Date".
  if (Number.isNaN(date.getTime())) return "";
  return date.toLocaleTimeString(locale, CLOCK_TIME);
}

/**
 * The patient's words are plain text and do not go through Markdown: asterisks stay as typed, and
 * whitespace-pre-wrap keeps the line breaks.
 */
function PatientMessage({ message, photo }: { message: AssistantMessage; photo?: string | null }) {
  const { locale } = useI18n();
  return (
    <article className={classes("flex items-end justify-end gap-2.5", SKIPPED_OUT_OF_SIGHT)}>
      <div className="flex min-w-0 flex-col items-end gap-1.5 ps-8">
        <MessageAttachments message={message} />
        <p dir="auto" className={classes(bubbleLook("own"), "max-w-full whitespace-pre-wrap")}>
          {wordsOf(message)}
        </p>
        <span className="flex items-center gap-1 text-xs text-muted">
          {timeOf(message, locale)}
          <Check size={14} aria-hidden />
        </span>
      </div>
      <SafeImage
        sources={[photo, "/images/telau_avatar_default.png"]}
        alt=""
        className="mb-6 size-9 shrink-0 rounded-full object-cover"
      />
    </article>
  );
}

/** Older messages name no attachments: they carry a picture, or the mark of a document. */
function attachmentsOf({ attachments, image, pdf }: AssistantMessage): Partial<MessageAttachment>[] {
  // An empty list counts as no list, so the older fields still get their turn.
  if (attachments && attachments.length > 0) return attachments;
  // The empty object stands for a document of which nothing else is known: without name or preview
  // it ends up as the file icon with a general label. A message with both marks yields two
  // entries, the picture first.
  return [...(image ? [{ previewUrl: image }] : []), ...(pdf ? [{}] : [])];
}

function MessageAttachments({ message }: { message: AssistantMessage }) {
  const { t } = useI18n();
  const attachments = attachmentsOf(message);
  if (attachments.length === 0) return null;
  // Entries made from older messages can be empty, so the position is the one key that each of
  // them has.
  return (
    <div className="flex max-w-full flex-wrap items-end justify-end gap-2">
      {attachments.map(({ name, previewUrl }, position) => (
        <SafeImage
          key={position}
          sources={[previewUrl]}
          alt={name || t("attachment")}
          className="max-h-44 max-w-full rounded-lg border border-line object-contain"
          fallback={
            <span className="flex max-w-full items-center gap-2 rounded-md border border-line bg-surface px-3 py-2 text-sm font-medium">
              <FileText size={18} aria-hidden className="shrink-0 text-brand" />
              <span dir="auto" className="truncate">
                {name || t("attached_document")}
              </span>
            </span>
          }
        />
      ))}
    </div>
  );
}

interface AnswerMessageProps {
  message: AssistantMessage;
  /**
   * Being present is what marks the answer as unfinished; without it the stored words are shown
   * and the footer can appear.
   */
  answer?: GrowingText;
  action?: ReactNode;
}

function AnswerMessage({ message, answer, action }: AnswerMessageProps) {
  const { t, locale } = useI18n();
  // The hook stands before the early return because React needs the same hooks in the same order
  // on each render.
  const words = useGrowingText(answer, wordsOf(message));
  // Until its first word the answer is what the waiting line below announces.
  if (answer && !words) return null;
  // Only growing words pass through closeBold, since they may break off inside a bold passage.
  // shownAnswer comes last in both cases and decides what is finally displayed. A message marked
  // as passing gets no footer even when it is complete.
  return (
    <article className={classes("flex flex-col items-start gap-2", SKIPPED_OUT_OF_SIGHT)}>
      <header className="flex items-center gap-2.5">
        <SafeImage
          sources={["/images/telau_hero_circle_clean.webp", "/logo.webp"]}
          alt=""
          className="size-9 shrink-0 rounded-full object-cover"
        />
        <span className="text-sm font-bold">TELAU</span>
      </header>
      <div dir="auto" className={classes(bubbleLook(message.isError ? "failure" : "other"), "w-full py-4")}>
        <Markdown text={shownAnswer(answer ? closeBold(words) : words, t)} />
        {action && <div className="mt-4">{action}</div>}
      </div>
      {!answer && !message.passing && (
        <footer className="flex items-center gap-1 text-xs text-muted">
          <span className="pe-1 empty:hidden">{timeOf(message, locale)}</span>
          <Feedback />
        </footer>
      )}
    </article>
  );
}

/** What the patient thinks of an answer. It is neither sent nor kept. */
function Feedback() {
  const { t } = useI18n();
  // One value for both buttons, so choosing one releases the other; undefined means no opinion,
  // and pressing the chosen button again returns to it.
  const [opinion, setOpinion] = useState<"up" | "down">();
  // A function that is called, not a component: a component defined in here would be a new type on
  // each render, and React would mount its buttons afresh, losing the focus.
  const button = (value: "up" | "down", icon: typeof ThumbsUp, label: string) => (
    <IconButton
      icon={icon}
      label={label}
      aria-pressed={opinion === value}
      onClick={() => setOpinion(opinion === value ? undefined : value)}
      className={classes("size-10", opinion === value && "bg-brand-soft text-brand")}
    />
  );
  return (
    <>
      {button("up", ThumbsUp, t("patientchat_respuesta_util"))}
      {button("down", ThumbsDown, t("patientchat_respuesta_no_util"))}
    </>
  );
}

import { CLOCK_TIME, LONG_DATE, localDateKey } from "@/core/dates";
import { sameId } from "@/core/ids";
import { madeForZone } from "@/core/timeZone";
import type { TextKey, Translate } from "@/i18n/lookup";
import type { ConversationMessage } from "./records";

export const isOwn = ({ sender_id, senderId, sender }: ConversationMessage, userId: string | undefined) =>
  sameId(sender_id ?? senderId ?? sender?.id, userId);

export const textOf = ({ message, content }: ConversationMessage) => message ?? content ?? "";

export const sentAt = ({ created_at, createdAt }: ConversationMessage) => created_at ?? createdAt;

/** The same message comes as the answer to sending it and over the socket. */
export const withMessage = (messages: ConversationMessage[], message: ConversationMessage) =>
  messages.some(({ id }) => sameId(id, message.id)) ? messages : [...messages, message];

/** What the backend writes as the text of a voice note. */
export const VOICE_NOTE_TEXT = "[Mensaje de Voz]";
export const CALL_ENDED_TEXT = "[Videollamada finalizada]";

const NOTICE_TEXTS: [pattern: RegExp, key: TextKey][] = [
  [/^Videollamada médica iniciada$/, "mchat_call_started"],
  [/^Videollamada finalizada$/, "mchat_call_ended"],
  [/^Videollamada grabada/, "mchat_call_recorded"],
  [/^Informe médico/, "mchat_report_ready"],
];

/** A line about a call or a report, which nobody wrote; nothing for an ordinary message. */
export function noticeOf(message: ConversationMessage, t: Translate) {
  const text = textOf(message);
  const isNotice = /^\[(Videollamada|Videoconferencia|Llamada|Informe médico)/.test(text);
  if (!isNotice && message.attachment_type !== "video_call") return undefined;
  const inner = text.replace(/^\[|\]$/g, "");
  const key = NOTICE_TEXTS.find(([pattern]) => pattern.test(inner))?.[1];
  return { text: key ? t(key) : inner, ended: /finalizada|terminada|cancelada/i.test(inner) };
}

function messageDayLabel(date: Date, t: Translate, locale: string, now = new Date()): string {
  if (Number.isNaN(date.getTime())) return t("mchat_unknown_date");
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  if (localDateKey(date) === localDateKey(now)) return t("mchat_today");
  if (localDateKey(date) === localDateKey(yesterday)) return t("mchat_yesterday");
  return date.toLocaleDateString(locale, LONG_DATE);
}

/** The days in the order of their first message. One without a time was written now. */
export function groupMessagesByDay(
  messages: readonly ConversationMessage[],
  t: Translate,
  locale: string,
  now = new Date(),
) {
  const days = new Map<string, { dateLabel: string; items: ConversationMessage[] }>();
  for (const message of messages) {
    const date = new Date(sentAt(message) ?? now);
    const key = localDateKey(date);
    const day = days.get(key) ?? { dateLabel: messageDayLabel(date, t, locale, now), items: [] };
    day.items.push(message);
    days.set(key, day);
  }
  return [...days.values()];
}

const hourAndMinute = madeForZone(() => new Intl.DateTimeFormat(undefined, CLOCK_TIME));

/** As the device's own clock writes it. */
export function formatMessageTime(moment: string | undefined): string {
  const time = Date.parse(moment ?? "");
  return Number.isNaN(time) ? "" : hourAndMinute().format(time);
}

import { CLOCK_TIME } from "@/core/dates";
import type { I18n } from "@/i18n/useI18n";
import type { ChatSession } from "./conversation";

/** One row of the conversations. */
export interface SessionListItem {
  id: string;
  title: string;
  time: string;
  preview: string;
}

/** "05/03". Asked for two digits each, some locales still write "5/3". */
function dayAndMonth(date: Date, locale: string): string {
  const zero = (0).toLocaleString(locale);
  return new Intl.DateTimeFormat(locale, { day: "2-digit", month: "2-digit" })
    .formatToParts(date)
    .map(({ type, value }) => (type === "literal" ? value : value.padStart(2, zero)))
    .join("");
}

/** Today's conversations show their time, older ones their day. */
function timeOf(session: ChatSession, locale: string): string {
  const date = new Date(session.created_at ?? "");
  if (Number.isNaN(date.getTime())) return "";
  return date.toDateString() === new Date().toDateString()
    ? date.toLocaleTimeString([], CLOCK_TIME)
    : dayAndMonth(date, locale);
}

/** The rows whose title or preview holds the searched words. */
export function sessionItems(
  sessions: ChatSession[],
  search: string,
  { t, locale }: Pick<I18n, "t" | "locale">,
): SessionListItem[] {
  const items = sessions.map((session) => ({
    id: session.id,
    title: session.title || t("patientchat_consulta_medica"),
    time: timeOf(session, locale),
    preview: session.preview || t("patientchat_consulta_con_telau_ai"),
  }));
  if (!search.trim()) return items;
  const wanted = search.toLowerCase();
  return items.filter(
    ({ title, preview }) => title.toLowerCase().includes(wanted) || preview.toLowerCase().includes(wanted),
  );
}

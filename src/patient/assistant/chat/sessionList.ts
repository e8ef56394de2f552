import type { I18n } from "@/i18n/useI18n";
import type { ChatSession } from "../conversation";

/** One row of the conversations. */
export interface SessionListItem {
  id: string;
  title: string;
  time: string;
  preview: string;
}

/** Today's conversations show their time, older ones their day. */
function timeOf(session: ChatSession, locale: string): string {
  const date = new Date(session.created_at ?? "");
  if (Number.isNaN(date.getTime())) return "";
  return date.toDateString() === new Date().toDateString()
    ? date.toLocaleTimeString([], { hour: "2-digit", minute: "2-digit" })
    : date.toLocaleDateString(locale, { day: "2-digit", month: "2-digit" });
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

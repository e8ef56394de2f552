import { saveFile } from "@/core/files";
import { CALENDAR_UID_DOMAIN } from "@/core/settings";
import { inOneLine } from "@/core/text";
import type { Translate } from "@/i18n/lookup";
import { type AgendaEntry, modalityLabel, startOf } from "./agenda";

const USUAL_MINUTES = 30;

const utc = (time: Date) => time.toISOString().replace(/[-:]|\.\d+/g, "");

/** After a line end, a patient's words would be read as a property of the event. */
const escaped = (text: string) =>
  inOneLine(text.replace(/[\v\f\r\u0085\u2028\u2029]/g, "\n")).replace(/[\\,;]/g, "\\$&");

function eventLines(entry: AgendaEntry, t: Translate, now: Date): string[] {
  const start = startOf(entry);
  const end =
    Date.parse(entry.scheduled_end ?? "") ||
    start.getTime() + (entry.duration_minutes || USUAL_MINUTES) * 60_000;
  const summary = `${entry.patient?.full_name || t("docappt_patient")} · ${t(modalityLabel(entry))}`;
  return [
    "BEGIN:VEVENT",
    `UID:${escaped(String(entry.id))}@${CALENDAR_UID_DOMAIN}`,
    `DTSTAMP:${utc(now)}`,
    `DTSTART:${utc(start)}`,
    `DTEND:${utc(new Date(end))}`,
    `SUMMARY:${escaped(summary)}`,
    ...(entry.reason ? [`DESCRIPTION:${escaped(entry.reason)}`] : []),
    "END:VEVENT",
  ];
}

/** The appointments since this hour yesterday, as an iCalendar text. */
export function agendaIcs(entries: readonly AgendaEntry[], t: Translate, now: Date): string {
  const since = new Date(now);
  since.setDate(now.getDate() - 1);
  return [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//TELAU//Agenda//ES",
    ...entries
      .filter((entry) => entry.status !== "cancelled" && startOf(entry) >= since)
      .flatMap((entry) => eventLines(entry, t, now)),
    "END:VCALENDAR",
  ].join("\r\n");
}

export function exportAgendaIcs(entries: readonly AgendaEntry[], t: Translate, now: Date) {
  saveFile(new Blob([agendaIcs(entries, t, now)], { type: "text/calendar" }), "telau-agenda.ics", 1000);
}

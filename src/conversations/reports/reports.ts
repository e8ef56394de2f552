/*
 * Decides what may be done with a report and which title its card gets, and gathers records into
 * one group per patient for a searchable list. The count of pending reports in a group follows
 * isApprovable, so a change to that rule also changes the numbers in the list.
 */
import { parseServerTime } from "@/core/dates";
import { foldText } from "@/core/text";
import type { TextKey } from "@/i18n/lookup";
import { type CallTranscription, isInPerson, isProcessing } from "../callTranscriptions";

export const isEditable = (record: CallTranscription) => !record.summary_approved && !isProcessing(record);

/**
 * Approval needs a patient and a text that isn't empty, on top of everything that editing needs.
 */
export const isApprovable = (record: CallTranscription) =>
  isEditable(record) && Boolean(record.patient_id && record.summary_text);

/**
 * The patient only matters in person: a video call has the same title with or without one.
 */
export function cardTitleKey(record: CallTranscription): TextKey {
  if (!isInPerson(record)) return "creport_card_video";
  return record.patient_id ? "creport_card_inperson" : "creport_card_personal";
}

export interface ReportPatientGroup {
  id: string;
  name?: string;
  count: number;
  /** When the most recent one was recorded. */
  latest?: string;
  /** So many reports wait for the doctor's review. */
  pending: number;
}

/**
 * A missing or unreadable time counts as 0, so it loses against any later one and sorts to the
 * end.
 */
const timeOf = (moment: string | undefined) => parseServerTime(moment)?.getTime() ?? 0;

/** One group for each patient, the one seen last first. */
export function groupByPatient(records: readonly CallTranscription[]): ReportPatientGroup[] {
  const groups = new Map<string, ReportPatientGroup>();
  for (const record of records) {
    if (!record.patient_id) continue;
    // Ids may come as numbers or as text; without this, 5 and "5" would be two groups.
    const id = String(record.patient_id);
    const { patient_name: name, recorded_at } = record;
    // The group takes its name from the first of its records in the list; later records change
    // only the counts and the latest time.
    const group = groups.get(id) ?? { id, name, count: 0, latest: recorded_at, pending: 0 };
    group.count += 1;
    if (isApprovable(record)) group.pending += 1;
    // Only a strictly later time replaces the one held, so of two equal times the first stays.
    if (timeOf(recorded_at) > timeOf(group.latest)) group.latest = recorded_at;
    groups.set(id, group);
  }
  return [...groups.values()].sort((one, other) => timeOf(other.latest) - timeOf(one.latest));
}

export const searchGroups = (groups: readonly ReportPatientGroup[], search: string) =>
  groups.filter(({ name }) => foldText(name ?? "").includes(foldText(search.trim())));

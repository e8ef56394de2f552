import { isCalendarDate } from "@/core/dates";
import type { TextKey } from "@/i18n/lookup";
import { type Modality, toHourMinute } from "@/listing/doctorListing";
import { type Block, newTempId, type ScheduleException, weekdaysInRange, zonedIsoDateTime } from "./schedule";

/** What a form makes, or the text that says why it makes nothing. */
export type Applied<Made> = { made: Made } | { problem: TextKey };

export interface Hours {
  start: string;
  end: string;
}

export interface BlockDraft extends Hours {
  modality: Modality;
  /** Minutes; "" for the general duration. */
  slot: string;
}

export interface PeriodDraft extends BlockDraft {
  from: string;
  to: string;
  /** In the order in which they were pressed. */
  weekdays: number[];
}

export interface AbsenceDraft extends Hours {
  from: string;
  to: string;
  allDay: boolean;
  reason: string;
}

export interface ExtraDraft extends Hours {
  date: string;
  modality: Modality;
}

const MORNING = { start: "09:00", end: "13:00" };
export const NEW_BLOCK: BlockDraft = { ...MORNING, modality: "video", slot: "" };
export const NEW_PERIOD: PeriodDraft = { ...NEW_BLOCK, from: "", to: "", weekdays: [0, 1, 2, 3, 4] };
export const NEW_ABSENCE: AbsenceDraft = { ...MORNING, from: "", to: "", allDay: true, reason: "" };
export const NEW_EXTRA: ExtraDraft = { start: "10:00", end: "10:30", date: "", modality: "video" };

export const draftOfBlock = (block: Block): BlockDraft => ({
  start: toHourMinute(block.start_time),
  end: toHourMinute(block.end_time),
  modality: block.modality,
  slot: String(block.slot_duration_minutes ?? ""),
});

/** The draft with a modality that the listing offers: its own, else the first. */
export const offered = <Draft extends { modality: Modality }>(draft: Draft, choices: Modality[]): Draft =>
  choices.includes(draft.modality) ? draft : { ...draft, modality: choices[0]! };

const inOrder = ({ start, end }: Hours) => Boolean(start) && start < end;

const valuesOf = ({ start, end, modality, slot }: BlockDraft) => ({
  start_time: `${start}:00`,
  end_time: `${end}:00`,
  modality,
  slot_duration_minutes: slot ? Number(slot) : null,
});

/** An edited block keeps its id, weekday and dates. */
export function applyBlock(draft: BlockDraft, weekday: number, edited?: Block): Applied<Block> {
  if (!inOrder(draft)) return { problem: "sched_time_order_error" };
  return { made: { ...(edited ?? { _tmp: newTempId(), weekday }), ...valuesOf(draft) } };
}

export function applyPeriod(draft: PeriodDraft): Applied<Block[]> {
  const { from, to } = draft;
  if (!isCalendarDate(from) || !isCalendarDate(to)) return { problem: "sched_date_required" };
  if (from > to) return { problem: "sched_range_order_error" };
  if (!inOrder(draft)) return { problem: "sched_time_order_error" };
  const inPeriod = weekdaysInRange(from, to);
  const weekdays = draft.weekdays.filter((weekday) => inPeriod.has(weekday));
  if (weekdays.length === 0) return { problem: "sched_range_no_days" };
  const shared = { ...valuesOf(draft), valid_from: from, valid_until: to };
  return { made: weekdays.map((weekday) => ({ _tmp: newTempId(), weekday, ...shared })) };
}

/** Part of a day is part of the first day alone. */
export function applyAbsence(draft: AbsenceDraft, zone: string): Applied<ScheduleException> {
  const { from, allDay } = draft;
  const to = (allDay && draft.to) || from;
  if (!isCalendarDate(from) || !isCalendarDate(to)) return { problem: "sched_date_required" };
  const hours = allDay ? { start: "00:00", end: "23:59" } : draft;
  if (to < from || !inOrder(hours)) return { problem: "sched_time_order_error" };
  const start_at = zonedIsoDateTime(from, hours.start, zone);
  const end_at = zonedIsoDateTime(to, hours.end, zone);
  if (Date.parse(start_at) >= Date.parse(end_at)) return { problem: "sched_time_order_error" };
  const reason = draft.reason.trim() || null;
  return { made: { _tmp: newTempId(), kind: "unavailable", start_at, end_at, modality: null, reason } };
}

export function applyExtra(draft: ExtraDraft, zone: string): Applied<ScheduleException> {
  const { date, start, end, modality } = draft;
  if (!isCalendarDate(date)) return { problem: "sched_date_required" };
  if (!inOrder(draft)) return { problem: "sched_time_order_error" };
  const start_at = zonedIsoDateTime(date, start, zone);
  const end_at = zonedIsoDateTime(date, end, zone);
  return { made: { _tmp: newTempId(), kind: "extra", start_at, end_at, modality, reason: null } };
}

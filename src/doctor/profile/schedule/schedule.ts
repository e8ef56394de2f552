import { daysFrom, weekdayOf } from "@/core/calendar";
import { parseDocDate, parseServerTime } from "@/core/dates";
import type { RecordId } from "@/core/ids";
import { type AvailabilitySchedule, type Modality, toHourMinute } from "@/listing/doctorListing";

export const SLOT_DURATIONS = [15, 20, 30, 45, 60, 90];

/** What is not saved yet has no `id`, and is told apart by `_tmp`. */
export interface Row {
  id?: RecordId;
  _tmp?: string;
}

export type Block = AvailabilitySchedule & Row;

/** A period without consultations, or one more with them. It is made and deleted, never changed. */
export interface ScheduleException extends Row {
  kind: "unavailable" | "extra";
  start_at: string;
  end_at: string;
  modality?: Modality | null;
  reason?: string | null;
}

export interface ScheduleLists {
  blocks: Block[];
  exceptions: ScheduleException[];
}

export const NO_LISTS: ScheduleLists = { blocks: [], exceptions: [] };

export const newTempId = () => crypto.randomUUID?.() ?? `tmp-${Math.random()}`;

export const rowKey = (row: Row) => String(row.id ?? row._tmp);

export const hasValidityRange = (block: Block) => Boolean(block.valid_from || block.valid_until);

/** A block as it is sent, and as it is compared. */
export const blockBody = (block: Block) => ({
  weekday: block.weekday,
  start_time: toHourMinute(block.start_time),
  end_time: toHourMinute(block.end_time),
  modality: block.modality,
  slot_duration_minutes: block.slot_duration_minutes ?? null,
  valid_from: block.valid_from || null,
  valid_until: block.valid_until || null,
});

/** Equal for two rows that say the same, whatever their ids and however their times are written. */
export const blockPrint = (block: Block) => JSON.stringify(blockBody(block));

export const exceptionPrint = ({ kind, start_at, end_at, modality, reason }: ScheduleException) =>
  JSON.stringify([
    kind,
    parseServerTime(start_at),
    parseServerTime(end_at),
    modality || null,
    reason || null,
  ]);

export const scheduleFingerprint = (blocks: Block[]) => blocks.map(blockPrint).sort().join();

export const exceptionsFingerprint = (exceptions: ScheduleException[]) =>
  exceptions.map(exceptionPrint).sort().join();

export const modalityChoices = (offered: string | undefined): [Modality, ...Modality[]] =>
  offered === "video" || offered === "in_person" ? [offered] : ["video", "in_person", "both"];

/** The weekdays that fall between two calendar dates, both included. 0 is Monday. */
export function weekdaysInRange(from: string, to: string): Set<number> {
  const last = parseDocDate(to);
  return new Set(
    daysFrom(parseDocDate(from), 7)
      .filter((day) => day <= last)
      .map(weekdayOf),
  );
}

/** The dated blocks that differ in their weekday alone, as they were added together; the earliest first. */
export function datedGroups(blocks: Block[]): [Block, ...Block[]][] {
  const groups = new Map<string, [Block, ...Block[]]>();
  for (const block of blocks.filter(hasValidityRange)) {
    const key = blockPrint({ ...block, weekday: 0 });
    groups.set(key, [...(groups.get(key) ?? []), block] as [Block, ...Block[]]);
  }
  const start = ([first]: [Block, ...Block[]]) => first.valid_from || "null";
  return [...groups.values()].sort((one, other) => start(one).localeCompare(start(other)));
}

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** The minutes by which a zone's clocks are ahead of UTC at an instant. */
function offsetAt(instant: number, timeZone: string): number {
  const onItsClocks = new Date(instant).toLocaleString("sv", { timeZone }).replace(" ", "T");
  return Math.round((Date.parse(`${onItsClocks}Z`) - instant) / MINUTE);
}

/**
 * A time on the clocks of a zone, with that zone's offset. The device's own zone has no part in it.
 * A time that the clocks skip or show twice has the offset from before their change.
 */
export function zonedIsoDateTime(date: string, time: string, timeZone: string): string {
  const asUtc = Date.parse(`${date}T${time}:00Z`);
  const [before, after] = [offsetAt(asUtc - DAY, timeZone), offsetAt(asUtc + DAY, timeZone)];
  const offset = [before, after].find((one) => offsetAt(asUtc - one * MINUTE, timeZone) === one) ?? before;
  const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, "0");
  const minutes = Math.abs(offset);
  return `${date}T${time}:00${offset < 0 ? "-" : "+"}${twoDigits(minutes / 60)}:${twoDigits(minutes % 60)}`;
}

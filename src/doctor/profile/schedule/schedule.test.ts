import { expect, test } from "vitest";
import {
  type AbsenceDraft,
  applyAbsence,
  applyBlock,
  applyPeriod,
  NEW_ABSENCE,
  NEW_BLOCK,
  NEW_PERIOD,
  type PeriodDraft,
} from "./drafts";
import { matchLists } from "./matching";
import {
  type Block,
  datedGroups,
  exceptionsFingerprint,
  scheduleFingerprint,
  zonedIsoDateTime,
} from "./schedule";

const block = (weekday: number, fields: Partial<Block> = {}): Block => ({
  weekday,
  start_time: "09:00",
  end_time: "13:00",
  modality: "video",
  ...fields,
});

test.each([
  ["2026-01-15", "Europe/London", "+00:00"],
  ["2026-07-15", "Europe/London", "+01:00"],
  ["2026-01-15", "America/Bogota", "-05:00"],
  ["2026-01-15", "America/St_Johns", "-03:30"],
  ["2026-01-15", "Asia/Kathmandu", "+05:45"],
])("on %s a time in %s ends in %s", (date, zone, offset) => {
  expect(zonedIsoDateTime(date, "00:30", zone)).toBe(`${date}T00:30:00${offset}`);
});

test.each([
  ["2026-03-29", "01:30", "Europe/Madrid", "+01:00"],
  ["2026-03-29", "03:00", "Europe/Madrid", "+02:00"],
  ["2026-10-25", "01:30", "Europe/Madrid", "+02:00"],
  ["2026-03-08", "06:00", "America/New_York", "-04:00"],
  ["2026-04-04", "23:59", "Australia/Sydney", "+11:00"],
  // The clocks skip this time: it is the hour that follows, on the same day.
  ["2026-09-06", "00:00", "America/Santiago", "-04:00"],
  ["2026-03-29", "02:30", "Europe/Madrid", "+01:00"],
])("around a change of the clocks, %s %s in %s ends in %s", (date, time, zone, offset) => {
  expect(zonedIsoDateTime(date, time, zone)).toBe(`${date}T${time}:00${offset}`);
});

test("order, ids and the way a time is written are no change", () => {
  const stored = scheduleFingerprint([block(0, { id: 1, start_time: "09:00:00", valid_from: "" }), block(1)]);
  expect(scheduleFingerprint([block(1), block(0, { _tmp: "a" })])).toBe(stored);
  expect(scheduleFingerprint([block(1), block(0, { slot_duration_minutes: 20 })])).not.toBe(stored);

  const from = (start_at: string) =>
    exceptionsFingerprint([{ kind: "extra", start_at, end_at: "2026-05-06T10:00:00Z" }]);
  expect(from("2026-05-06T10:00:00+02:00")).toBe(from("2026-05-06T08:00:00"));
  expect(from("2026-05-06T10:00:00+02:00")).not.toBe(from("2026-05-06T10:00:00Z"));
});

test.each(["13:00", ""])("a block from '%s' to 13:00 is refused", (start) => {
  expect(applyBlock({ ...NEW_BLOCK, start }, 0)).toEqual({ problem: "sched_time_order_error" });
});

test.each<[Partial<PeriodDraft>, string | number[]]>([
  [{ to: "" }, "sched_date_required"],
  [{ from: "2024-05-10" }, "sched_range_order_error"],
  [{ weekdays: [5] }, "sched_range_no_days"],
  [{}, [0, 1, 2]],
  [{ from: "2024-05-03", to: "2024-05-06", weekdays: [6, 1, 0, 4] }, [6, 0, 4]],
])("a period from Monday to Wednesday with %j: %j", (fields, outcome) => {
  const applied = applyPeriod({ ...NEW_PERIOD, from: "2024-05-06", to: "2024-05-08", ...fields });
  expect("made" in applied ? applied.made.map(({ weekday }) => weekday) : applied.problem).toEqual(outcome);
});

test.each<[Partial<AbsenceDraft>, object]>([
  [
    {},
    { made: { start_at: "2024-05-06T00:00:00+02:00", end_at: "2024-05-06T23:59:00+02:00", reason: null } },
  ],
  [
    { to: "2024-05-10", allDay: false, reason: " Curso " },
    { made: { end_at: "2024-05-06T13:00:00+02:00", reason: "Curso" } },
  ],
  [{ to: "2024-05-05" }, { problem: "sched_time_order_error" }],
])("an absence with %j", (fields, applied) => {
  expect(applyAbsence({ ...NEW_ABSENCE, from: "2024-05-06", ...fields }, "Europe/Madrid")).toMatchObject(
    applied,
  );
});

test("dated blocks are listed as they were added together, the earliest first", () => {
  const [june, may] = [{ valid_from: "2026-06-01" }, { valid_from: "2026-05-01" }];
  const groups = datedGroups([
    block(0, june),
    block(1),
    block(2, may),
    block(3, june),
    block(4, { ...june, modality: "both" }),
  ]);
  expect(groups.map((group) => group.map(({ weekday }) => weekday))).toEqual([[2], [0, 3], [4]]);
});

const stored = block(0, { id: 1 });
const added = block(1, { _tmp: "a" });
const arrived = block(1, { id: 2 });

test.each<[string, working: Block[], fresh: Block[], ids: unknown[]]>([
  ["a block that arrived is not created again", [stored, added], [stored, arrived], [1, 2]],
  ["one of two equal blocks arrived", [added, { ...added, _tmp: "b" }], [arrived], [2, undefined]],
  ["a block that arrived and was removed since is to be deleted", [stored], [stored, arrived], [1]],
  ["another device's block stays", [stored], [stored, block(5, { id: 9 })], [1, 9]],
  ["what another device deleted stays deleted", [stored], [], []],
  ["unless it was edited here", [{ ...stored, end_time: "14:00" }], [], [undefined]],
])("after a save that stopped: %s", (_name, working, fresh, ids) => {
  const lists = (blocks: Block[]) => ({ blocks, exceptions: [] });
  const { blocks } = matchLists({
    loaded: lists([stored]),
    attempted: lists([added]),
    working: lists(working),
    fresh: lists(fresh),
  });
  expect(blocks.map(({ id }) => id)).toEqual(ids);
});

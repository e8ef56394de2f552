import { expect, test } from "vitest";
import { addOnce } from "./lostAnswer";
import { RequestError } from "./request";

const LINE_DOWN = new RequestError(0);
/** It looks the same as the new one. */
const OLDER = { id: 0 };

/** For each press: how the backend answers it, and what the list says whenever it is read then. */
const cases: [string, statuses: number[], lists: (number[] | RequestError)[]][] = [
  ["could not be read just then", [504, 200], [LINE_DOWN, [1]]],
  ["did not have it yet", [504, 200], [[], [1]]],
  ["had it only after a refusal", [504, 409, 200], [[], [], [1]]],
];

test.each(cases)("a row whose answer was lost is not added again, where the list %s", async (...row) => {
  const [, statuses, lists] = row;
  const inDoubt = {};
  const isAdded = () => true;
  const endings: unknown[] = [];
  for (const [press, status] of statuses.entries()) {
    const add = async () => {
      if (status === 200) return "added again";
      throw new RequestError(status);
    };
    const readList = async () => {
      const list = lists[press]!;
      if (list instanceof RequestError) throw list;
      return [OLDER, ...list.map((id) => ({ id }))];
    };
    // What shows by then may hold it already.
    const before = press ? [OLDER, { id: 1 }] : [OLDER];
    endings.push(await addOnce(inDoubt, add, before, readList, isAdded).catch(({ status }) => status));
  }
  expect(endings).toEqual([...statuses.slice(0, -1), { id: 1 }]);

  // The next one is meant, however equal.
  const readList = async () => [OLDER, { id: 1 }];
  expect(await addOnce(inDoubt, async () => "another", await readList(), readList, isAdded)).toBe("another");
});

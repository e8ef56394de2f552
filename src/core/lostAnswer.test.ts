import { expect, test } from "vitest";
import { addOnce } from "./lostAnswer";
import { RequestError } from "./request";

const OFFLINE = new RequestError(0);

/** Each press: how adding ends, and what the list answers whenever it is read. */
test.each([
  [
    "could not be read just then",
    [
      [504, OFFLINE],
      [200, [1]],
    ],
  ],
  [
    "did not have it yet",
    [
      [504, []],
      [200, [1]],
    ],
  ],
  [
    "had it only after a refusal",
    [
      [504, []],
      [409, []],
      [200, [1]],
    ],
  ],
] as [string, [status: number, list: number[] | RequestError][]][])(
  "a row whose answer was lost is not added again, where the list %s",
  async (_case, presses) => {
    const form = {};
    const endings: unknown[] = [];
    for (const [status, list] of presses) {
      const ending = addOnce(
        form,
        async () => {
          if (status === 200) return "added again";
          throw new RequestError(status);
        },
        [],
        async () => {
          if (list instanceof RequestError) throw list;
          return list.map((id) => ({ id }));
        },
        () => true,
      );
      endings.push(await ending.catch(({ status }) => status));
    }
    expect(endings).toEqual([...presses.slice(0, -1).map(([status]) => status), { id: 1 }]);
  },
);

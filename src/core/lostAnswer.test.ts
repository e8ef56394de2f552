import { expect, test } from "vitest";
import { addOnce } from "./lostAnswer";
import { RequestError } from "./request";

test.each([
  ["could not be read just then", [new RequestError(0), [1]]],
  ["did not have it yet", [[], [1]]],
])("a row whose answer was lost is not added again, where the list %s", async (_case, answers) => {
  const form = {};
  let added = 0;
  const press = () =>
    addOnce(
      form,
      async () => {
        added++;
        throw new RequestError(504);
      },
      [],
      async () => {
        const answer = answers.shift();
        if (!Array.isArray(answer)) throw answer;
        return answer.map((id) => ({ id }));
      },
      () => true,
    );
  await expect(press()).rejects.toThrow("504");
  await expect(press()).resolves.toEqual({ id: 1 });
  expect(added).toBe(1);
});

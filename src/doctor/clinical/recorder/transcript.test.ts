import { expect, test } from "vitest";
import { readResults } from "./transcript";

test("only changed results count: final ones are lines, the others one interim text", () => {
  const said = (transcript: string, isFinal: boolean) => ({ isFinal, 0: { transcript } });
  const results = [
    said("ya dicho", true),
    said(" me duele ", true),
    said(" ", true),
    said("desde ", false),
    said(" ayer", false),
  ];
  expect(readResults({ resultIndex: 1, results }, { at: 7, speaker: "patient" })).toEqual({
    lines: [{ id: expect.stringMatching(/^\d+-1$/), at: 7, speaker: "patient", text: "me duele" }],
    interim: "desde ayer",
  });
});

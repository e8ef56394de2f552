import { expect, test } from "vitest";
import { formatRecordingTime, formatSegmentTime, readResults } from "./transcript";

test("an hour, two minutes and five seconds on the timer and beside a line", () => {
  expect([formatRecordingTime(3725), formatSegmentTime(3725)]).toEqual(["01:02:05", "62:05"]);
});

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

import { expect, test } from "vitest";
import { type CallState, withAnswer } from "./callState";

test.each([
  ["starting", ["ringing"], "calling", undefined],
  ["ringing_in", ["ringing"], "ringing_in", undefined],
  ["calling", ["active", "ringing"], "active", undefined],
  ["calling", ["missed", "active"], "over", "fcall_missed"],
  ["calling", ["declined", "ended"], "over", "fcall_declined"],
  ["ringing_in", ["ended"], "over", "fcall_ended"],
] as const)("from %s, the statuses %j lead to %s", (from, statuses, phase, text) => {
  const state = statuses.reduce<CallState>((now, status) => withAnswer(now, { id: 1, status }), {
    phase: from,
  });
  expect([state.phase, state.end?.text]).toEqual([phase, text]);
});

import { expect, test, vi } from "vitest";
import { afterFrame, type CallState, NO_CALL, signalTarget } from "./call";
import { ringTones } from "./ringTones";

const calling: CallState = {
  serial: 1,
  callStatus: "calling",
  callData: { room_url: "own", target_name: "Ana" },
};

test.each([
  [{ action: "call_accepted", type: "CALL_ENDED" }, "in-call", true],
  [{ type: "Video_Call_Rejected" }, "idle", false],
  [{ type: "CALL_CANCELLED" }, "idle", false],
  [{ type: "VIDEO_CALL_INVITE" }, "ringing", false],
  [{ type: "PING" }, "calling", true],
])("%j while calling leads to %s", (frame, callStatus, isSameCall) => {
  const after = afterFrame(calling, frame, "");
  expect([after.callStatus, after.serial === calling.serial]).toEqual([callStatus, isSameCall]);
});

test("an acceptance fills in only what the call lacks", () => {
  const frame = { type: "CALL_ACCEPTED", room_url: "other", room_name: "n" };
  expect(afterFrame(calling, frame, "?").callData).toEqual({
    room_url: "own",
    room_name: "n",
    target_name: "Ana",
  });
  expect(afterFrame(NO_CALL, frame, "?").callData).toEqual({
    room_url: "other",
    room_name: "n",
    target_name: "?",
  });
});

test.each(["CALL_ACCEPTED", "CALL_REJECTED", "CALL_ENDED"])(
  "%s counts only in its own conversation",
  (type) => {
    const call = { ...calling, callData: { conversation_id: 1 } };
    expect(afterFrame(call, { type, conversation_id: 2 }, "")).toBe(call);
    expect(afterFrame(call, { type, conversation_id: "1" }, "").callStatus).not.toBe("calling");
  },
);

test.each([
  ["CALL_ACCEPTED", "2", 1],
  ["CALL_REJECTED", "2", 1],
  ["CALL_CANCELLED", "1", 2],
  ["CALL_ENDED", "1", 2],
  ["CALL_ENDED", "2", 1],
] as const)("%s of user %s goes to user %i", (signal, userId, target) => {
  expect(signalTarget(signal, { from_user: 1, target_user: 2 }, userId)).toBe(target);
});

test("a ring repeats until another takes its place or it is stopped", () => {
  const pitches: number[] = [];
  const curve = (setValueAtTime = (_value: number) => {}) => ({
    setValueAtTime,
    exponentialRampToValueAtTime() {},
  });
  class AudioContext {
    state = "running";
    createGain = () => ({ gain: curve(), connect() {} });
    createOscillator = () => ({
      frequency: curve((pitch) => void pitches.push(pitch)),
      connect() {},
      start() {},
      stop() {},
    });
  }
  vi.stubGlobal("window", { AudioContext });
  vi.useFakeTimers();
  ringTones.playOutgoingRing();
  vi.advanceTimersByTime(3499);
  ringTones.playIncomingRing();
  vi.advanceTimersByTime(2500);
  ringTones.stop();
  vi.advanceTimersByTime(10_000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  expect(pitches).toEqual([440, 480, 480, 520, 480, 520]);
});

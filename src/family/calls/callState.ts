import type { TextKey } from "@/i18n/lookup";
import type { FamilyCall } from "./api";

type CallPhase = "ringing_in" | "starting" | "calling" | "active" | "over";

export interface CallState {
  phase: CallPhase;
  call?: FamilyCall;
  /** Why it is over; `said` are the backend's own words for it. */
  end?: { text: TextKey; said?: string };
}

const END_TEXTS = new Map<unknown, TextKey>([
  ["missed", "fcall_missed"],
  ["declined", "fcall_declined"],
  ["ended", "fcall_ended"],
]);

/** Takes in what the backend says of the call. A call only goes forward, whatever order answers arrive in. */
export function withAnswer(state: CallState, answer: FamilyCall): CallState {
  if (state.phase === "over") return state;
  const call = { ...state.call, ...answer, room_url: answer?.room_url || state.call?.room_url };
  const text = END_TEXTS.get(call.status);
  if (text) return { phase: "over", call, end: { text } };
  if (call.status === "active") return { phase: "active", call };
  return { phase: state.phase === "starting" ? "calling" : state.phase, call };
}

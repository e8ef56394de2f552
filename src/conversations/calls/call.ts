import { type RecordId, sameId } from "@/core/ids";
import type { VideoRoom } from "../chat/records";
import { type ChatFrame, frameKind } from "../chat/socket";

interface CallData extends VideoRoom {
  conversation_id?: RecordId;
  /** Who started the call, and who was called. */
  from_user?: RecordId;
  target_user?: RecordId;
  caller_name?: string;
  target_name?: string;
}

export interface CallState {
  /** Tells one call from the next, for whatever ends later than the call that it belongs to. */
  serial: number;
  callStatus: "idle" | "calling" | "ringing" | "in-call";
  callData?: CallData;
}

export const NO_CALL: CallState = { serial: 0, callStatus: "idle" };

export const ended = ({ serial }: CallState): CallState => ({ serial: serial + 1, callStatus: "idle" });

export const isInvitation = (frame: ChatFrame) =>
  ["INCOMING_CALL", "VIDEO_CALL_INVITE"].includes(frameKind(frame));

const ACCEPTANCES = ["CALL_ACCEPTED", "VIDEO_CALL_ACCEPTED"];
const ENDINGS = ["CALL_REJECTED", "VIDEO_CALL_REJECTED", "CALL_CANCELLED", "CALL_ENDED", "VIDEO_CALL_ENDED"];

/** Somebody who was called earlier may answer or decline only now. */
const isOfAnotherCall = ({ conversation_id: named }: ChatFrame, { conversation_id: own }: CallData = {}) =>
  named !== undefined && own !== undefined && !sameId(named, own);

/** The call after a frame of the other side. `unnamed` names somebody of whom nothing is known. */
export function afterFrame(state: CallState, frame: ChatFrame, unnamed: string): CallState {
  if (isInvitation(frame)) return { serial: state.serial + 1, callStatus: "ringing", callData: frame };
  if (isOfAnotherCall(frame, state.callData)) return state;
  if (ENDINGS.includes(frameKind(frame))) return ended(state);
  if (!ACCEPTANCES.includes(frameKind(frame))) return state;
  const known = state.callData;
  const callData = {
    ...known,
    conversation_id: known?.conversation_id ?? frame.conversation_id,
    room_url: known?.room_url || frame.room_url,
    room_name: known?.room_name || frame.room_name,
    target_name: known?.target_name || frame.caller_name || unnamed,
  };
  return { ...state, callStatus: "in-call", callData };
}

export type CallSignal = "CALL_ACCEPTED" | "CALL_REJECTED" | "CALL_CANCELLED" | "CALL_ENDED";

/** To whom a signal goes, where the call itself says so. */
export function signalTarget(
  signal: CallSignal,
  { from_user, target_user }: CallData,
  userId: string | undefined,
) {
  if (signal === "CALL_CANCELLED") return target_user || from_user;
  if (signal === "CALL_ENDED" && sameId(from_user, userId)) return target_user;
  return from_user || target_user;
}

export const otherPartyName = (
  { from_user, target_name, caller_name }: CallData,
  userId: string | undefined,
) => (sameId(from_user, userId) ? target_name : caller_name);

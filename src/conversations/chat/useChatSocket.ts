/*
 * Opens a chat socket once there is a user id and stops it when the id changes or the screen
 * closes. The effect events call the handlers of the latest render, so new handlers don't reopen
 * the line.
 */
import { useCallback, useEffect, useEffectEvent, useRef } from "react";
import { type ChatFrame, openChatSocket } from "./socket";

/** The signed-in person's line, for as long as the conversation screen is open. */
export function useChatSocket(
  userId: string | undefined,
  handleFrame: (frame: ChatFrame) => void,
  handleReconnect: () => void,
) {
  const onFrame = useEffectEvent(handleFrame);
  const onReconnect = useEffectEvent(handleReconnect);
  const line = useRef<ReturnType<typeof openChatSocket>>(undefined);

  useEffect(() => {
    if (!userId) return;
    line.current = openChatSocket(userId, {
      onFrame: (frame) => onFrame(frame),
      onReconnect: () => onReconnect(),
    });
    return line.current.stop;
  }, [userId]);

  // Keeps its identity across renders; before a line exists, a frame is dropped without a log
  // entry.
  return { sendWsMessage: useCallback((frame: ChatFrame) => line.current?.send(frame), []) };
}

import { useEffect, useRef, useState } from "react";
import { type RecordId, sameId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useCall } from "../calls/useCall";
import { conversationCounterpart } from "./conversation";
import type { Conversation } from "./records";
import { type ChatFrame, frameKind } from "./socket";
import { useChatSocket } from "./useChatSocket";
import type { Conversations } from "./useConversations";

const TYPING_MS = 3000;

/** What travels over the socket: new messages, typing and the signals of calls. */
export function useLiveChat(access: BackendAccess, userId: string | undefined, chat: Conversations) {
  const [typingIn, setTypingIn] = useState<RecordId>();
  const typingTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(typingTimer.current), []);

  const { sendWsMessage } = useChatSocket(userId, handleChatFrame, chat.catchUp);
  const calls = useCall(access, userId, chat, sendWsMessage);

  function handleChatFrame(frame: ChatFrame): void {
    switch (frameKind(frame)) {
      case "NEW_MESSAGE": {
        const id = frame.message?.conversation_id ?? frame.conversation_id;
        chat.add(id, frame.message);
        if (chat.isSelected(id)) setTypingIn(undefined);
        chat.list.reload();
        break;
      }
      case "TYPING":
        if (!chat.isSelected(frame.conversation_id) || sameId(frame.from_user ?? frame.user_id, userId))
          break;
        setTypingIn(frame.conversation_id);
        clearTimeout(typingTimer.current);
        typingTimer.current = setTimeout(() => setTypingIn(undefined), TYPING_MS);
        break;
      case "CONVERSATION_CREATED":
        chat.list.reload();
        break;
      default:
        calls.hear(frame);
    }
  }

  function tellTyping(conversation: Conversation) {
    const target_user = conversationCounterpart(conversation, userId);
    if (target_user)
      sendWsMessage({ action: "TYPING", conversation_id: conversation.id, user_id: userId, target_user });
  }

  return { calls, isTyping: chat.isSelected(typingIn), tellTyping };
}

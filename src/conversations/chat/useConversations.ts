import { useEffect, useEffectEvent, useState } from "react";
import { type RecordId, sameId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import { shownOf, useLoad } from "@/session/useLoad";
import { ChatApi } from "./api";
import { withMessage } from "./messages";
import type { Conversation, ConversationMessage } from "./records";

interface Selection {
  id: RecordId;
  /** As it was when chosen: a new one is not in the list yet. */
  conversation?: Conversation;
}

/** The list of conversations, the one that is selected with its messages, and the view that shows them. */
export function useConversations(access: BackendAccess, userId: string | undefined) {
  const list = useLoad(userId ? access : undefined, ChatApi.getConversations);
  const conversations = shownOf(list) ?? [];
  const [view, setView] = useState<"grid" | "chat">("grid");
  const [selection, setSelection] = useState<Selection>();
  const listed = (id: RecordId | undefined) =>
    conversations.find((conversation) => sameId(conversation.id, id));
  const selected = listed(selection?.id) ?? selection?.conversation;
  const isSelected = (id: RecordId | undefined) => sameId(selected?.id, id);

  // Behind the cards nobody sees a conversation but in its call, and what is read counts as seen.
  const [hasCall, setHasCall] = useState(false);
  const seen = view === "chat" || hasCall ? selected : undefined;
  const messages = useLoad(seen && access, ChatApi.getMessages, String(selected?.id));

  // The backend marks as read what it hands out, so the list's counts have changed.
  const hasRead = view === "chat" && messages.status === "ready" && !messages.reloading;
  const reloadList = useEffectEvent(list.reload);
  useEffect(() => {
    if (hasRead) reloadList();
  }, [hasRead]);

  function openConversation(conversation: Conversation) {
    if (isSelected(conversation.id)) messages.reload();
    setSelection({ id: conversation.id, conversation });
    setView("chat");
  }

  function showCards() {
    setSelection(undefined);
    setView("grid");
  }

  const remove = useAction(access, ChatApi.deleteConversation, {
    failure: "mchat_err_delete",
    repeat: "parallel",
    onDone: (_answer, id) => isSelected(id) && showCards(),
    reload: list.reload,
  });

  return {
    list,
    conversations,
    view,
    selected,
    isSelected,
    messages,
    openConversation,
    showCards,
    remove,
    setHasCall,

    /** For a call: its conversation is selected beneath it, whichever view is open. */
    select(id: RecordId) {
      if (isSelected(id)) return;
      if (!listed(id)) void list.refresh();
      setSelection({ id, conversation: listed(id) });
    },

    /** A message enters only the list of its own conversation. */
    add(conversationId: RecordId | undefined, message: ConversationMessage | undefined) {
      if (!message || !isSelected(conversationId)) return;
      // An answer on its way may be older than this message, and would be dropped with all that it brings.
      const askAgain = messages.isReading() || messages.status !== "ready";
      messages.replace((shown) => withMessage(shown, message));
      if (askAgain) void messages.refresh();
    },

    catchUp() {
      void list.refresh();
      void messages.refresh();
    },
  };
}

export type Conversations = ReturnType<typeof useConversations>;

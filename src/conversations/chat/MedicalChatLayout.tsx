/*
 * Lays out the conversation screen and wires its hooks together. `useConversations` holds the
 * list, the selection and the view, and its one `chat` object is handed to the hooks for the
 * outbox, the live line and new conversations, so they all work on the same selection. The call
 * state from `useLiveChat` then decides which permissions hold, whether the pages are hidden and
 * where the chat window appears. A finished recording goes from the call overlay through
 * `unsent.add` into the list of unsent ones.
 */
import { Activity, useState } from "react";
import type { RecordId } from "@/core/ids";
import { useI18n } from "@/i18n/useI18n";
import { useAuth } from "@/session/auth";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { UnsentRecordings } from "../calls/UnsentRecordings";
import { useUnsentRecordings } from "../calls/useUnsentRecordings";
import { VideoCallOverlay } from "../calls/VideoCallOverlay";
import { ContactPickerModal } from "../chatList/ContactPickerModal";
import { ConversationGrid } from "../chatList/ConversationGrid";
import { ConversationSidebar } from "../chatList/ConversationSidebar";
import { ChatWindow } from "../chatWindow/ChatWindow";
import { MessageComposer } from "../chatWindow/MessageComposer";
import { counterpartOf } from "./conversation";
import type { ChatPermissions, ChatRole, Conversation, Viewer } from "./records";
import { useConversations } from "./useConversations";
import { useLiveChat } from "./useLiveChat";
import { useNewConversation } from "./useNewConversation";
import { useOutbox } from "./useOutbox";

/**
 * What holds where the caller passes nothing: writing and voice notes, but no files, images, calls
 * or new conversations.
 */
const USUAL: ChatPermissions = {
  canCreateConversation: false,
  canStartVideoCall: false,
  canReply: true,
  canSendAudio: true,
  canSendFiles: false,
  canSendImages: false,
};

interface MedicalChatLayoutProps extends Partial<ChatPermissions> {
  role: ChatRole;
  /** For a doctor: the patient whose conversation opens first. */
  initialPatientId?: RecordId;
}

/** The one screen on which doctors and patients write to each other and hold video calls. */
export function MedicalChatLayout({ role, initialPatientId, ...granted }: MedicalChatLayoutProps) {
  const { t } = useI18n();
  const { user, apiUrl, authHeaders } = useAuth();
  const access = { apiUrl, authHeaders };
  const userId = user?.id;
  const isDoctor = role === "doctor";

  // Comes first because the three hooks below take its result.
  const chat = useConversations(access, userId);
  const outboxOf = useOutbox(access, role, chat);
  const { calls, isTyping, tellTyping } = useLiveChat(access, userId, chat);
  // An `initialPatientId` given to a patient is ignored.
  const starting = useNewConversation(access, userId, chat, isDoctor ? initialPatientId : undefined);
  // Set from the cards, the sidebar and the chat window alike; the confirm dialog is rendered as
  // long as it holds a conversation.
  const [toDelete, setToDelete] = useState<Conversation>();

  const isInCall = calls.callStatus === "in-call";
  // Held here, above both the overlay that adds a recording and the list that shows it, so a
  // recording outlasts its call.
  const unsent = useUnsentRecordings(access, isInCall);

  const { selected } = chat;
  // Later spreads win, so a running call allows files and images even where the caller passed
  // false: `canSendFiles: false` becomes true during the call and is false again after it.
  const permissions = { ...USUAL, ...granted, ...(isInCall && { canSendFiles: true, canSendImages: true }) };
  const viewer: Viewer = { role, userId, permissions };
  // A patient gets no handler, even with `canStartVideoCall` granted.
  const onStartVideoCall = isDoctor && permissions.canStartVideoCall ? calls.onStartVideoCall : undefined;
  const actions = { onStartVideoCall, onDeleteConversation: setToDelete };

  // Used by the page and by the overlay. In a call begun from the chat view both windows exist at
  // once, each with its own component state but with the same messages and outbox.
  const chatWindow = (inCall: boolean) => (
    <ChatWindow
      // A pending attachment and a running voice note don't follow into another conversation.
      key={selected?.id}
      conversation={selected}
      messages={chat.messages}
      viewer={viewer}
      isTyping={isTyping}
      isInCall={inCall}
      onBack={chat.showCards}
      {...actions}
    >
      {selected && (
        <MessageComposer
          {...outboxOf(selected)}
          permissions={permissions}
          onTyping={() => tellTyping(selected)}
        />
      )}
    </ChatWindow>
  );
  // The overlay includes the chat only if it belongs to the call: with a call in conversation 7
  // and conversation 9 selected, it is left out. A call that carries no id accepts whatever is
  // selected.
  const callsOwn = calls.callData?.conversation_id;

  return (
    <main className="flex min-h-0 flex-1 flex-col">
      {/* Pages that were open when the call was answered would lie above it. They come back after it. */}
      <Activity mode={isInCall ? "hidden" : "visible"}>
        <div className="flex min-h-0 flex-1">
          {chat.view === "grid" ? (
            <ConversationGrid
              {...access}
              list={chat.list}
              viewer={viewer}
              onSelectConversation={chat.openConversation}
              onCreateConversation={
                isDoctor && permissions.canCreateConversation ? starting.openContactPicker : undefined
              }
              {...actions}
            />
          ) : (
            <>
              <ConversationSidebar
                conversations={chat.conversations}
                selected={selected}
                viewer={viewer}
                onOpen={chat.openConversation}
                onDelete={setToDelete}
                onShowCards={chat.showCards}
              />
              {chatWindow(false)}
            </>
          )}
        </div>
        <UnsentRecordings {...unsent} />
        {starting.pickerOpen && <ContactPickerModal {...access} {...starting.picker} />}
        {toDelete && (
          <ConfirmDialog
            danger
            title={t("mchat_confirm_delete")}
            text={counterpartOf(toDelete, role, t).name}
            confirmLabel={t("mchat_delete_conv")}
            busy={chat.remove.pending.some(([id]) => id === toDelete.id)}
            onConfirm={() => chat.remove.run(toDelete.id)}
            onCancel={() => setToDelete(undefined)}
          />
        )}
      </Activity>
      <VideoCallOverlay {...calls} senderId={userId} onRecorded={unsent.add}>
        {selected && (callsOwn === undefined || chat.isSelected(callsOwn)) && chatWindow(true)}
      </VideoCallOverlay>
    </main>
  );
}

import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type RecordId, sameId } from "@/core/ids";
import type { BackendAccess } from "@/core/request";
import { useAction } from "@/session/useAction";
import { ChatApi } from "./api";
import type { Conversations } from "./useConversations";

/** A doctor's two ways to a patient: the contact picker, and arriving with that patient from another screen. */
export function useNewConversation(
  access: BackendAccess,
  doctorId: string | undefined,
  chat: Conversations,
  initialPatientId: RecordId | undefined,
) {
  const [pickerOpen, setPickerOpen] = useState(false);
  const [search, setSearch] = useState("");
  const create = useAction(access, ChatApi.createConversation, {
    failure: "creport_error",
    // Whoever has opened another conversation meanwhile may be writing in it.
    subject: chat.selected?.id,
    onDone(conversation) {
      setPickerOpen(false);
      chat.openConversation(conversation);
    },
    reload: chat.list.reload,
  });

  function startConversationWith(patientId: RecordId | undefined) {
    if (patientId && doctorId) void create.run(patientId, doctorId);
  }

  const arrived = useRef(false);
  const arrive = useEffectEvent(() => {
    if (arrived.current) return;
    arrived.current = true;
    const existing = chat.conversations.find(({ patient_id }) => sameId(patient_id, initialPatientId));
    if (existing) chat.openConversation(existing);
    else startConversationWith(String(initialPatientId));
  });
  const mayArrive = Boolean(initialPatientId) && chat.list.status !== "loading";
  useEffect(() => {
    if (mayArrive) arrive();
  }, [mayArrive]);

  return {
    pickerOpen,
    openContactPicker: () => setPickerOpen(true),
    picker: {
      search,
      onSearch: setSearch,
      startingWith: create.pending[0]?.[0],
      onPick: startConversationWith,
      onClose: () => setPickerOpen(false),
    },
  };
}

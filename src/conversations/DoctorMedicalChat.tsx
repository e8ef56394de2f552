import { useLocation } from "react-router";
import type { RecordId } from "@/core/ids";
import { useAuth } from "@/session/auth";
import { shownOf, useLoad } from "@/session/useLoad";
import { getChatFeatures } from "./chat/api";
import { MedicalChatLayout } from "./chat/MedicalChatLayout";

/** A doctor's conversations. The router state `initialPatientId` opens the one with that patient. */
export function DoctorMedicalChat() {
  const auth = useAuth();
  const features = shownOf(useLoad(auth, getChatFeatures));
  const state = useLocation().state as { initialPatientId?: RecordId } | null;
  return (
    // biome-ignore lint/a11y/useValidAriaRole: it is the person's role
    <MedicalChatLayout
      key={auth.user?.id}
      role="doctor"
      initialPatientId={state?.initialPatientId}
      canCreateConversation
      canStartVideoCall={features?.video_calls === true}
      canSendFiles
      canSendImages
    />
  );
}

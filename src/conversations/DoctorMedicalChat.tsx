import { useLocation } from "react-router";
import { useAuth } from "@/session/auth";
import { shownOf, useLoad } from "@/session/useLoad";
import { getChatFeatures } from "./chat/api";
import { MedicalChatLayout } from "./chat/MedicalChatLayout";
import type { Id } from "./chat/records";

/** A doctor's conversations. The router state `initialPatientId` opens the one with that patient. */
export function DoctorMedicalChat() {
  const auth = useAuth();
  const features = shownOf(useLoad(auth, getChatFeatures));
  const state = useLocation().state as { initialPatientId?: Id } | null;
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

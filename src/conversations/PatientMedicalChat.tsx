import { useAuth } from "@/session/auth";
import { MedicalChatLayout } from "./chat/MedicalChatLayout";

/** A patient answers doctors and their calls, and starts neither. */
export function PatientMedicalChat() {
  const { user } = useAuth();
  // biome-ignore lint/a11y/useValidAriaRole: it is the person's role
  return <MedicalChatLayout key={user?.id} role="patient" canSendFiles canSendImages />;
}

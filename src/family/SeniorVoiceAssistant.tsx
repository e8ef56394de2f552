import { personOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { VoiceScreen } from "./senior/VoiceScreen";

interface SeniorVoiceAssistantProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  firstName: string;
  /** Opened by a request to talk at once: the greeting is short. */
  wake?: boolean;
}

/** A spoken conversation with the assistant. Every opening starts a new one. */
export function SeniorVoiceAssistant({ isOpen, firstName, wake, ...screen }: SeniorVoiceAssistantProps) {
  const { t } = useI18n();
  if (!isOpen) return null;
  const usual = firstName ? t("senior_voice_greeting_name", { name: firstName }) : t("senior_voice_greeting");
  return (
    <VoiceScreen
      key={personOf(screen.authHeaders)}
      {...screen}
      greeting={wake ? t("senior_voice_wake_greeting") : usual}
    />
  );
}

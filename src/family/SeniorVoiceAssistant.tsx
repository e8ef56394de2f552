import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";

interface SeniorVoiceAssistantProps extends BackendAccess {
  isOpen: boolean;
  onClose: () => void;
  firstName: string;
  /** Opened by its wake word: it answers shorter. */
  wake?: boolean;
}

export function SeniorVoiceAssistant({ isOpen, onClose }: SeniorVoiceAssistantProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage open={isOpen} onClose={onClose} title={t("patientchat_voice_chat")}>
      <p>{t("coming_soon_text")}</p>
    </FullScreenPage>
  );
}

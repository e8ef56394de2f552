/*
 * Shows two short translated notices with a lock before the second; from the sm width up the first
 * has a line of its own.
 */
import { Lock } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";

/** Who answers, and who can read it. */
export function ChatNotices() {
  const { t } = useI18n();
  return (
    <p className="text-center text-xs text-pretty text-muted">
      <span className="sm:block">{t("ai_generated_notice")} </span>
      <Lock size={12} aria-hidden className="me-1 inline align-[-1px]" />
      {t("patientchat_tus_datos_estan_protegidos_cifrado")}
    </p>
  );
}

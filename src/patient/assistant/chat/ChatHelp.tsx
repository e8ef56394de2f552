/*
 * Offers a help button and the full-screen page that explains the assistant. The two are joined
 * only through their parent: the button reports a click, and the page shows according to the open
 * prop and asks to be closed through onClose.
 */
import { CircleQuestionMark, FlaskConical, type LucideIcon, Mic, Paperclip, ShieldCheck } from "lucide-react";
import { emergencyNumber } from "@/i18n/country";
import type { TextKey } from "@/i18n/lookup";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconTile } from "@/ui/IconTile";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { Notice } from "@/ui/Notice";

interface ChatHelpButtonProps {
  onClick: () => void;
  /**
   * Passed on to the button, so that the parent can place it in its own layout.
   */
  className?: string;
}

export function ChatHelpButton({ onClick, className }: ChatHelpButtonProps) {
  const { t } = useI18n();
  return (
    <Button
      variant="ghost"
      size="sm"
      icon={CircleQuestionMark}
      title={t("patientchat_ayuda_y_soporte")}
      onClick={onClick}
      className={className}
    >
      {t("chat_toolbar_how_it_works")}
    </Button>
  );
}

/**
 * Shown in this order. The text key also serves as the React key of its list item, so no text may
 * appear twice.
 */
const POINTS: [icon: LucideIcon, key: TextKey][] = [
  [FlaskConical, "patientchat_puedes_consultar_dudas_sobre_sintoma"],
  [Paperclip, "patientchat_adjunta_imagenes_o_informes_en"],
  [Mic, "patientchat_dicta_por_voz_con_el"],
  [ShieldCheck, "patientchat_tus_consultas_estan_protegidas_con"],
];

interface ChatHelpProps {
  open: boolean;
  /**
   * Called from two places: the page's own way of closing and the button at the end of the text.
   */
  onClose: () => void;
}

/** What the assistant can do, and what it is not for. */
export function ChatHelp({ open, onClose }: ChatHelpProps) {
  // The country selects the emergency number that is put into the clinical warning, so the warning
  // fits where the patient is rather than the language in use.
  const { t, country } = useI18n();
  return (
    <FullScreenPage
      open={open}
      onClose={onClose}
      maxWidth="lg"
      icon={<CircleQuestionMark size={22} aria-hidden />}
      title={t("patientchat_como_funciona_telau_ai")}
    >
      <Card className="flex flex-col gap-6 p-6">
        <p>
          <strong>TELAU</strong> {t("patientchat_es_tu_asistente_medico_impulsado")}
        </p>
        <ul className="flex flex-col gap-4">
          {POINTS.map(([icon, key]) => (
            <li key={key} className="flex items-center gap-4 text-sm">
              <IconTile icon={icon} />
              {t(key)}
            </li>
          ))}
        </ul>
        <Notice tone="warning" title={t("patientchat_aviso_clinico")}>
          {t("patientchat_telau_ai_ofrece_orientacion_clinica", { number: emergencyNumber(country) })}
        </Notice>
        <Button onClick={onClose}>{t("patient_understood")}</Button>
      </Card>
    </FullScreenPage>
  );
}

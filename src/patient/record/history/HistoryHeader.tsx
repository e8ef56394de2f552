import { Pencil, X } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ScreenHeader } from "@/ui/ScreenHeader";

interface HistoryHeaderProps {
  editing: boolean;
  /** Without it the switch waits. */
  onSwitch?: () => void;
}

export function HistoryHeader({ editing, onSwitch }: HistoryHeaderProps) {
  const { t } = useI18n();
  return (
    <ScreenHeader
      title={
        <>
          {t("your_info")} <br />
          <span className="text-brand">{t("centralized_clinical")}</span>
        </>
      }
      subtitle={t("medicalhistory_manten_tu_informacion_biologica_actu")}
      actions={
        <div className="flex flex-col items-end gap-3">
          <p className="text-end text-xs text-muted max-lg:hidden">
            <span className="block text-sm font-bold text-teal">
              {t("medicalhistory_tu_salud_siempre_contigo")}
            </span>
            {t("medicalhistory_informacion_segura_mejor_atencion_ma")}
          </p>
          <Button variant="secondary" icon={editing ? X : Pencil} disabled={!onSwitch} onClick={onSwitch}>
            {t(editing ? "cancel" : "edit_information")}
          </Button>
        </div>
      }
    />
  );
}

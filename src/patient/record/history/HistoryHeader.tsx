import { Pencil, X } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";

interface HistoryHeaderProps {
  editing: boolean;
  /** Without it the switch waits. */
  onSwitch?: () => void;
}

export function HistoryHeader({ editing, onSwitch }: HistoryHeaderProps) {
  const { t } = useI18n();
  return (
    <header className="mb-2 flex flex-wrap items-end gap-x-8 gap-y-4">
      <div className="min-w-0 flex-1 basis-80">
        <h1 className="text-2xl leading-tight font-extrabold tracking-tight sm:text-4xl">
          {t("your_info")} <br />
          <span className="text-brand">{t("centralized_clinical")}</span>
        </h1>
        <p className="mt-2 max-w-xl text-sm text-muted">
          {t("medicalhistory_manten_tu_informacion_biologica_actu")}
        </p>
      </div>
      <div className="flex flex-col items-end gap-4">
        <p className="text-end text-xs text-muted max-lg:hidden">
          <span className="block text-base font-bold text-teal">
            {t("medicalhistory_tu_salud_siempre_contigo")}
          </span>
          {t("medicalhistory_informacion_segura_mejor_atencion_ma")}
        </p>
        <Button variant="secondary" icon={editing ? X : Pencil} disabled={!onSwitch} onClick={onSwitch}>
          {t(editing ? "cancel" : "edit_information")}
        </Button>
      </div>
    </header>
  );
}

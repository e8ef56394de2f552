import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { Sheet } from "@/ui/layers/Sheet";

interface FullAppQuestionProps {
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asked in large letters: whoever leaves senior mode by mistake doesn't find back alone. */
export function FullAppQuestion({ onConfirm, onCancel }: FullAppQuestionProps) {
  const { t } = useI18n();
  return (
    <Sheet
      role="alertdialog"
      title={<span className="text-2xl">{t("senior_full_app")}</span>}
      maxWidth="xl"
      onClose={onCancel}
      actions={
        <>
          <Button variant="secondary" className="min-h-16 text-xl" onClick={onCancel}>
            {t("senior_stay")}
          </Button>
          <Button className="min-h-16 text-xl" onClick={onConfirm}>
            {t("senior_full_app")}
          </Button>
        </>
      }
    >
      <p className="text-xl">{t("senior_full_app_ask")}</p>
    </Sheet>
  );
}

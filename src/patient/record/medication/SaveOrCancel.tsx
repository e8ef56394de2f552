import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormError } from "@/ui/fields/FormError";

interface SaveOrCancelProps {
  saving: boolean;
  error?: string;
  onCancel: () => void;
}

/** The end of each form on the plan. */
export function SaveOrCancel({ saving, error, onCancel }: SaveOrCancelProps) {
  const { t } = useI18n();
  return (
    <>
      <FormError text={error} />
      <div className="flex flex-wrap justify-end gap-2 max-sm:*:flex-1">
        <Button variant="secondary" onClick={onCancel}>
          {t("cancel")}
        </Button>
        <Button type="submit" loading={saving}>
          {t("save")}
        </Button>
      </div>
    </>
  );
}

import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FormButtons } from "@/ui/fields/FormButtons";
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
      <FormButtons onCancel={onCancel}>
        <Button type="submit" loading={saving}>
          {t("save")}
        </Button>
      </FormButtons>
    </>
  );
}

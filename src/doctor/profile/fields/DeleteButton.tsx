import { Trash2 } from "lucide-react";
import { type ComponentProps, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "@/ui/IconButton";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";

interface DeleteButtonProps extends Omit<ComponentProps<typeof IconButton>, "icon" | "onClick"> {
  question: string;
  onDelete: () => void;
}

/** A bin that asks first. */
export function DeleteButton({ question, onDelete, ...button }: DeleteButtonProps) {
  const { t } = useI18n();
  const [asking, setAsking] = useState(false);
  return (
    <>
      <IconButton icon={Trash2} variant="danger" {...button} onClick={() => setAsking(true)} />
      {asking && (
        <ConfirmDialog
          danger
          title={question}
          confirmLabel={t("sched_delete")}
          onCancel={() => setAsking(false)}
          onConfirm={() => {
            setAsking(false);
            onDelete();
          }}
        />
      )}
    </>
  );
}

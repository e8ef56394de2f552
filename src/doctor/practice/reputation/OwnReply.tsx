import { Pencil, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "@/ui/IconButton";

interface OwnReplyProps {
  reply: string;
  onEdit: () => void;
  onDelete: () => void;
}

/** The doctor's published answer, as it was written. */
export function OwnReply({ reply, onEdit, onDelete }: OwnReplyProps) {
  const { t } = useI18n();
  return (
    <div className="rounded-lg bg-brand-soft px-4 pb-3">
      <div className="-me-3 flex items-center">
        <p className="flex-1 text-xs font-bold text-brand">{t("reviews_your_reply")}</p>
        <IconButton icon={Pencil} label={t("reviews_reply_edit")} onClick={onEdit} />
        <IconButton icon={Trash2} variant="danger" label={t("reviews_reply_delete")} onClick={onDelete} />
      </div>
      <p dir="auto" className="text-sm wrap-anywhere whitespace-pre-line">
        {reply}
      </p>
    </div>
  );
}

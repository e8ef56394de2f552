import { Paperclip, X } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FilePicker } from "@/ui/fields/FilePicker";
import { IconButton } from "@/ui/IconButton";

export const RECEIPT_TYPES = ".pdf,image/jpeg,image/png,image/webp";

interface ReceiptFieldProps {
  file?: File;
  onFile: (file: File) => void;
  onRemove: () => void;
}

export function ReceiptField({ file, onFile, onRemove }: ReceiptFieldProps) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);
  return (
    <fieldset className="flex min-w-0 flex-wrap items-center gap-x-3 gap-y-1">
      <legend className="mb-1.5 text-sm font-semibold">
        {t("acc_receipt")} ({t("acc_optional")})
      </legend>
      <FilePicker
        ref={picker}
        multiple={false}
        accept={RECEIPT_TYPES}
        onPick={([picked]) => onFile(picked!)}
      />
      <Button variant="secondary" icon={Paperclip} onClick={() => picker.current?.click()}>
        {t(file ? "acc_change_file" : "acc_pick_file")}
      </Button>
      {file && (
        <div className="flex min-w-0 items-center">
          <bdi className="truncate text-sm">{file.name}</bdi>
          <IconButton icon={X} label={t("acc_remove_file")} onClick={onRemove} />
        </div>
      )}
    </fieldset>
  );
}

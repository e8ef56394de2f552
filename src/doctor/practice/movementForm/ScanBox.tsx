import { Camera, CircleCheck, Upload } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { FilePicker } from "@/ui/fields/FilePicker";
import { FormError } from "@/ui/fields/FormError";
import { Spinner } from "@/ui/Spinner";
import { RECEIPT_TYPES } from "./ReceiptField";

interface ScanBoxProps {
  scanning: boolean;
  done: boolean;
  error?: string;
  onFile: (file: File) => void;
}

/** Has a receipt read in place of typing it. */
export function ScanBox({ scanning, done, error, onFile }: ScanBoxProps) {
  const { t } = useI18n();
  const camera = useRef<HTMLInputElement>(null);
  const files = useRef<HTMLInputElement>(null);
  const one = { multiple: false, onPick: ([file]: File[]) => onFile(file!) };
  return (
    <section
      aria-label={t("acc_scan_title")}
      className="flex flex-col gap-3 rounded-lg border border-brand-line bg-brand-soft p-4"
    >
      <div>
        <h2 className="text-sm font-bold">{t("acc_scan_title")}</h2>
        <p className="text-xs text-muted">{t("acc_scan_sub")}</p>
      </div>
      <FilePicker ref={camera} {...one} accept="image/*" capture="environment" />
      <FilePicker ref={files} {...one} accept={RECEIPT_TYPES} />
      <div className="flex flex-wrap gap-2 max-sm:*:flex-auto">
        <Button icon={Camera} disabled={scanning} onClick={() => camera.current?.click()}>
          {t("acc_scan_photo")}
        </Button>
        <Button variant="secondary" icon={Upload} disabled={scanning} onClick={() => files.current?.click()}>
          {t("acc_scan_file")}
        </Button>
      </div>
      {(scanning || done) && (
        <p role="status" className="flex items-center gap-2 text-sm font-semibold">
          {scanning ? (
            <Spinner size={18} />
          ) : (
            <CircleCheck size={18} aria-hidden className="shrink-0 text-success" />
          )}
          {t(scanning ? "acc_scan_reading" : "acc_scan_done")}
        </p>
      )}
      <FormError text={error} />
    </section>
  );
}

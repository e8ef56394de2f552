import { Camera, CircleCheck, FileText, RotateCw, Trash2, Upload } from "lucide-react";
import { useRef } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { FilePicker } from "@/ui/fields/FilePicker";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { SafeImage } from "@/ui/SafeImage";
import type { CapturedFile } from "../camera/capturedFile";

interface CertificateFieldProps {
  attached?: CapturedFile;
  onFile: (file: File) => void;
  onCamera: () => void;
  onRemove: () => void;
}

/** A photo brings its own address; a chosen picture gets one for as long as it is shown. */
function usePreview(attached: CapturedFile | undefined) {
  const address = useObjectAddress(attached?.isImage && !attached.previewUrl ? attached.file : undefined);
  return attached?.previewUrl ?? address;
}

/** The professional card: chosen, or photographed. */
export function CertificateField({ attached, onFile, onCamera, onRemove }: CertificateFieldProps) {
  const { t } = useI18n();
  const picker = useRef<HTMLInputElement>(null);
  const preview = usePreview(attached);
  const choose = () => picker.current?.click();

  return (
    <fieldset className="min-w-0">
      <legend className="mb-1.5 flex w-full flex-wrap items-baseline justify-between gap-x-3 text-sm font-semibold">
        {t("dcf_certificate")}
        <span className="text-xs font-normal text-muted">{t("dcf_certificate_hint")}</span>
      </legend>
      <FilePicker
        ref={picker}
        multiple={false}
        accept="image/*,.pdf,application/pdf"
        onPick={([file]) => onFile(file!)}
      />
      {attached ? (
        <div className="flex flex-wrap items-center gap-x-3 gap-y-1 rounded-lg border border-success-line bg-success-soft p-3">
          <SafeImage
            sources={[preview]}
            alt=""
            className="size-11 rounded-md object-cover"
            fallback={<IconTile icon={FileText} />}
          />
          <div className="min-w-0 flex-1 basis-32">
            <p className="truncate text-sm font-semibold">{attached.name}</p>
            <p className="flex flex-wrap items-center gap-x-1.5 text-xs text-success">
              <CircleCheck size={14} aria-hidden />
              <bdi>{attached.size}</bdi> • {t("dcf_attached")}
            </p>
          </div>
          <div className="ms-auto flex">
            <IconButton icon={Camera} label={t("dcf_take_photo")} onClick={onCamera} />
            <IconButton icon={RotateCw} label={t("dcf_change_file")} onClick={choose} />
            <IconButton icon={Trash2} label={t("dcf_remove")} variant="danger" onClick={onRemove} />
          </div>
        </div>
      ) : (
        <div className="flex flex-wrap gap-2 rounded-lg border border-dashed border-line-strong p-3">
          <Button variant="secondary" icon={Upload} onClick={choose} className="grow">
            {t("dcf_upload_file")}
          </Button>
          <Button variant="secondary" icon={Camera} onClick={onCamera} className="grow">
            {t("dcf_take_photo")}
          </Button>
          <p className="w-full text-center text-xs text-muted">{t("dcf_formats")}</p>
        </div>
      )}
    </fieldset>
  );
}

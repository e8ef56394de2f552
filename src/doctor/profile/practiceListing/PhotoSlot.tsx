import { Camera, Image, Trash2 } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { FileButton, PICTURE_TYPES } from "@/ui/fields/FileButton";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import { Spinner } from "@/ui/Spinner";

interface PhotoSlotProps {
  position: number;
  photo?: string;
  /** The position whose request is on its way: there is one at a time. */
  running?: number;
  onFile: (file: File) => void;
  onCamera: () => void;
  onRemove: () => void;
}

export function PhotoSlot({ position, photo, running, onFile, onCamera, onRemove }: PhotoSlotProps) {
  const { t } = useI18n();
  const name = position === 1 ? t("gpe_photo_main") : t("gpe_photo_n", { n: position });
  const disabled = running !== undefined;
  return (
    <fieldset aria-label={name} className="flex min-w-0 flex-col gap-2">
      <div className="relative flex aspect-2/1 flex-col items-center justify-center gap-1 overflow-hidden rounded-lg border border-line bg-sunken text-xs text-muted sm:aspect-4/3">
        <SafeImage
          sources={[photo]}
          alt={t("gpe_photo_alt", { n: position })}
          className="absolute inset-0 size-full object-cover"
          fallback={<Image size={28} aria-hidden />}
        />
        {!photo && t("gpe_photo_empty")}
        <Badge tone={position === 1 ? "brand" : "neutral"} className="absolute start-2 top-2 border">
          {name}
        </Badge>
        {running === position ? (
          <div aria-busy className="absolute inset-0 flex items-center justify-center bg-surface/70">
            <Spinner size={28} className="text-brand" />
          </div>
        ) : (
          photo && (
            <IconButton
              icon={Trash2}
              label={t("gpe_photo_delete")}
              variant="outlined"
              disabled={disabled}
              onClick={onRemove}
              className="absolute end-1.5 top-1.5"
            />
          )
        )}
      </div>
      <div className="flex flex-wrap gap-2 *:flex-1">
        <FileButton size="sm" accept={PICTURE_TYPES} disabled={disabled} onPick={onFile}>
          {t("gpe_photo_upload")}
        </FileButton>
        <Button size="sm" variant="secondary" icon={Camera} disabled={disabled} onClick={onCamera}>
          {t("gpe_photo_camera")}
        </Button>
      </div>
    </fieldset>
  );
}

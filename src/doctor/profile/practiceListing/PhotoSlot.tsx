/*
 * Draws one numbered place for a practice photo, with its picture, a delete mark and two ways to
 * fill it. It holds no state: the parent supplies the photo and the running request, and carries
 * out what the callbacks report.
 */
import { Camera } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { FileButton, PICTURE_TYPES } from "@/ui/fields/FileButton";
import { PhotoFrame } from "@/ui/PhotoFrame";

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
  // Position 1 is the main photo, so counting starts at 1, not 0.
  const name = position === 1 ? t("gpe_photo_main") : t("gpe_photo_n", { n: position });
  // A request for one slot locks the buttons of every slot, while only the slot at that position
  // looks busy. With `running` 2, slot 1 is disabled but shows no progress.
  const disabled = running !== undefined;
  return (
    <fieldset aria-label={name} className="flex min-w-0 flex-col gap-2">
      <PhotoFrame
        photo={photo}
        alt={t("gpe_photo_alt", { n: position })}
        marks={<Badge tone={position === 1 ? "brand" : "neutral"}>{name}</Badge>}
        remove={photo ? { label: t("gpe_photo_delete"), onClick: onRemove, disabled } : undefined}
        busy={running === position}
        className="aspect-2/1 rounded-md sm:aspect-4/3"
      >
        {!photo && t("gpe_photo_empty")}
      </PhotoFrame>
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

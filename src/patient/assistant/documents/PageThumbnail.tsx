import { FileImage, X } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "@/ui/IconButton";
import { SafeImage } from "@/ui/SafeImage";
import type { CapturedPage } from "./capturedPages";

interface PageThumbnailProps {
  page: CapturedPage;
  label: string;
  disabled: boolean;
  onRemove: () => void;
}

export function PageThumbnail({ page, label, disabled, onRemove }: PageThumbnailProps) {
  const { t } = useI18n();
  return (
    <li className="relative overflow-hidden rounded-lg border border-line">
      <SafeImage
        sources={[page.preview]}
        alt={label}
        className="aspect-3/4 w-full bg-sunken object-cover"
        fallback={
          <span className="flex aspect-3/4 items-center justify-center bg-sunken text-muted">
            <FileImage size={32} aria-hidden />
          </span>
        }
      />
      <IconButton
        variant="outlined"
        icon={X}
        label={t("symptomcamera_remove_page")}
        disabled={disabled}
        onClick={onRemove}
        className="absolute end-1.5 top-1.5 size-11"
      />
      <p className="px-2 py-1.5 text-center text-xs font-semibold">{label}</p>
    </li>
  );
}

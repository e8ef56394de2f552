import { Camera } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { CameraPanel } from "./CameraPanel";
import { type CapturedFile, capturedPhoto } from "./capturedFile";

interface CameraCaptureModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** Called once, just before `onClose`. */
  onCapture: (photo: CapturedFile) => void;
  title?: string;
  subtitle?: string;
  /** What the file's name begins with. */
  fileName?: string;
}

/** Takes one photo of a document. Draw it beside a form, not inside: its events would reach the form. */
export function CameraCaptureModal({
  isOpen,
  onClose,
  onCapture,
  title,
  subtitle,
  fileName = "documento",
}: CameraCaptureModalProps) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      open={isOpen}
      onClose={onClose}
      title={title || t("cam_title")}
      subtitle={subtitle || t("cam_subtitle")}
      icon={<Camera size={20} aria-hidden />}
      zIndex={LAYER.dialog}
      bodyClassName="flex flex-col"
    >
      <CameraPanel
        onGiveUp={onClose}
        onUse={(photo) => {
          onCapture(capturedPhoto(photo, fileName));
          onClose();
        }}
      />
    </FullScreenPage>
  );
}

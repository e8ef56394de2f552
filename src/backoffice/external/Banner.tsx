import { X } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { bringIntoView } from "@/ui/display/bringIntoView";
import { IconButton } from "@/ui/IconButton";
import { Notice } from "@/ui/Notice";

interface BannerProps {
  tone: "danger" | "success";
  title: string;
  text?: string;
  onClose: () => void;
}

/** Stands at the top of a long form, so each new text brings it into view. */
export function Banner({ tone, title, text, onClose }: BannerProps) {
  const { t } = useI18n();
  if (!text) return null;
  return (
    <div key={text} ref={bringIntoView} className="scroll-mt-[40dvh] scroll-mb-4">
      <Notice
        tone={tone}
        title={title}
        close={<IconButton icon={X} label={t("acc_close")} onClick={onClose} />}
        className="wrap-break-word"
      >
        <bdi>{text}</bdi>
      </Notice>
    </div>
  );
}

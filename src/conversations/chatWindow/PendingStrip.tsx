/*
 * Shows the attachment that waits above the text box, with its name, kind and size or length, and
 * a button to take it back. It keeps no state of its own: the composer owns the attachment, and
 * the button, locked during sending, only calls onRemove.
 */
import { Mic, X } from "lucide-react";
import { formatRecordingClock } from "@/core/clocks";
import { useI18n } from "@/i18n/useI18n";
import { useObjectAddress } from "@/ui/display/useObjectAddress";
import { IconButton } from "@/ui/IconButton";
import { IconTile } from "@/ui/IconTile";
import { SafeImage } from "@/ui/SafeImage";
import { formatFileSize, type PendingAttachment } from "../chat/attachments";
import { FileKindBadge } from "./FileKindBadge";

interface PendingStripProps {
  pending: PendingAttachment;
  sending: boolean;
  onRemove: () => void;
}

/** What goes out with the next press of the send button. */
export function PendingStrip({ pending, sending, onRemove }: PendingStripProps) {
  const { t } = useI18n();
  // The hook runs on every draw, as hooks must, and gets undefined unless there is an image. Other
  // files then have no preview, and their badge serves as the fallback.
  const previewUrl = useObjectAddress(pending.type === "image" ? pending.file : undefined);
  const isVoice = pending.type === "voice";
  // A voice note carries seconds and a recording, the other kinds a file; reading the file has to
  // stay behind this check.
  const amount = isVoice ? formatRecordingClock(pending.seconds) : formatFileSize(pending.file.size);

  return (
    <div className="mb-2 flex items-center gap-3 rounded-lg bg-sunken p-2">
      {isVoice ? (
        <IconTile icon={Mic} />
      ) : (
        <SafeImage
          sources={[previewUrl]}
          alt={t("mchat_preview")}
          fallback={<FileKindBadge name={pending.file.name} type={pending.file.type} />}
          className="size-14 shrink-0 rounded-sm object-cover"
        />
      )}
      <div className="min-w-0 flex-1">
        <p dir="auto" className="w-fit max-w-full truncate text-sm font-semibold">
          {isVoice ? t("mchat_voice_msg") : pending.file.name}
        </p>
        <p className="text-xs text-muted">
          {!isVoice && `${t(pending.type === "image" ? "mchat_image" : "mchat_file")} · `}
          <bdi>{amount}</bdi> · {t("mchat_ready")}
        </p>
      </div>
      <IconButton icon={X} label={t("mchat_remove_attachment")} disabled={sending} onClick={onRemove} />
    </div>
  );
}

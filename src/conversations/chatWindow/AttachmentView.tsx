import { safeWebAddress } from "@/core/addresses";
import { API_BASE } from "@/core/backend";
import { useI18n } from "@/i18n/useI18n";
import { classes } from "@/ui/classes";
import { attachmentKind, formatFileSize } from "../chat/attachments";
import type { MessageAttachment } from "../chat/records";
import { FileKindBadge } from "./FileKindBadge";
import { FileLink } from "./FileLink";
import { ImageAttachment } from "./ImageAttachment";
import { VoicePlayer } from "./VoicePlayer";

interface AttachmentViewProps {
  attachment: MessageAttachment;
  isMine: boolean;
}

export function AttachmentView({ attachment, isMine }: AttachmentViewProps) {
  const { t } = useI18n();
  const address = safeWebAddress(attachment.file_url || attachment.url, API_BASE);
  const name = attachment.file_name || t("mchat_file");
  const kind = attachmentKind(attachment);

  if (address && kind === "image") return <ImageAttachment address={address} name={name} />;
  if (address && kind === "audio") return <VoicePlayer src={address} isMine={isMine} />;
  if (address && kind === "video") {
    return (
      <div className="flex max-w-full flex-col items-end">
        {/* biome-ignore lint/a11y/useMediaCaption: what people send has none */}
        <video
          ref={pauseWhenHidden}
          controls
          preload="metadata"
          src={address}
          aria-label={name}
          className="max-h-72 rounded-md bg-black"
        />
        <FileLink address={address} label={t("mchat_open_other_tab")}>
          {t("mchat_open_other_tab")}
        </FileLink>
      </div>
    );
  }
  return (
    <div
      className={classes(
        "flex w-80 max-w-full flex-wrap items-center gap-x-2.5 rounded-md p-2",
        isMine ? "bg-black/15" : "bg-sunken",
      )}
    >
      <FileKindBadge name={name} type={attachment.mime_type} isMine={isMine} />
      <div className="min-w-0 flex-1 basis-20">
        <p dir="auto" title={name} className="w-fit max-w-full truncate text-sm font-semibold">
          {name}
        </p>
        {Boolean(attachment.file_size) && (
          <p className="text-xs">
            <bdi>{formatFileSize(attachment.file_size!)}</bdi>
          </p>
        )}
      </div>
      {address && (
        <div className="ms-auto flex">
          <FileLink address={address} label={t("mchat_open_other_tab")} />
          <FileLink address={address} label={t("mchat_download_file")} download={name} />
        </div>
      )}
    </div>
  );
}

/** A call hides the conversation and keeps it: the video would play on, out of reach. */
const pauseWhenHidden = (player: HTMLVideoElement | null) => () => player?.pause();

/*
 * Shows a picture cropped to a fixed frame inside a message and, while isOpen is set, the
 * uncropped picture on a full-screen page. Both places use the same address for the image and for
 * the links beside it, so opening and saving lead to the same source. The open state belongs to
 * each picture, and the page is mounted only while it is true.
 */
import { useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { SHOWN_ON_HOVER } from "../chat/shownOnHover";
import { FileLink } from "./FileLink";

interface ImageProps {
  address: string;
  name: string;
}

/** A picture in its bubble; a press shows the whole of it. */
export function ImageAttachment({ address, name }: ImageProps) {
  const { t } = useI18n();
  // Set by the press on the picture and cleared by the page's onClose; the links in the strip are
  // siblings of that button, so following one doesn't open the page as well.
  const [isOpen, setOpen] = useState(false);
  return (
    <div className="group relative w-80 max-w-full overflow-hidden rounded-md">
      <button
        type="button"
        onClick={() => setOpen(true)}
        className="block w-full cursor-pointer -outline-offset-2"
      >
        {/* Its room is fixed, so that the list doesn't jump when it arrives. */}
        <img src={address} alt={name} loading="lazy" className="aspect-4/3 w-full bg-sunken object-cover" />
      </button>
      <div
        className={`absolute inset-x-0 bottom-0 flex items-center bg-black/65 ps-3 text-white ${SHOWN_ON_HOVER}`}
      >
        <span aria-hidden dir="auto" className="min-w-0 flex-1 truncate text-xs">
          {name}
        </span>
        <FileLink address={address} label={t("mchat_open_new_tab")} />
        <FileLink address={address} label={t("mchat_download_image")} download={name} />
      </div>
      {isOpen && <ImageLightbox address={address} name={name} onClose={() => setOpen(false)} />}
    </div>
  );
}

/**
 * Links without a download name open the address, those with one save it under that name. On
 * narrow screens their words are hidden, and the label still names them.
 */
function ImageLightbox({ address, name, onClose }: ImageProps & { onClose: () => void }) {
  const { t } = useI18n();
  return (
    <FullScreenPage
      title={name}
      maxWidth="5xl"
      onClose={onClose}
      actions={
        <div className="flex text-brand">
          <FileLink address={address} label={t("mchat_open_other_tab")}>
            <span className="max-sm:hidden">{t("mchat_open_other_tab")}</span>
          </FileLink>
          <FileLink address={address} label={t("mchat_download")} download={name}>
            <span className="max-sm:hidden">{t("mchat_download")}</span>
          </FileLink>
        </div>
      }
    >
      <Card className="p-3">
        <img src={address} alt={name} className="mx-auto max-h-[80dvh] rounded-md object-contain" />
      </Card>
    </FullScreenPage>
  );
}

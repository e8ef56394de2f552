import { Check, Copy, Download, MessageCircle, Share2 } from "lucide-react";
import { notify } from "@/core/notify";
import { canShare, share, whatsAppShareUrl } from "@/core/sharing";
import { useI18n } from "@/i18n/useI18n";
import { Button, buttonLook } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { pngAddress } from "@/ui/QrImage";
import { useCopy } from "@/ui/text/useCopy";
import type { BookingLink } from "./api";

/** The ways in which the address reaches patients. */
export function LinkActions({ url, slug, qr_png_base64 }: Required<BookingLink>) {
  const { t } = useI18n();
  const { copied, copy } = useCopy();
  const text = t("link_share_text", { url });

  async function copyOrShow() {
    if (!(await copy(url))) notify(url);
  }

  return (
    <div className="flex flex-wrap gap-2 *:flex-auto">
      <Button icon={copied ? Check : Copy} onClick={copyOrShow}>
        {t(copied ? "link_copied" : "link_copy")}
      </Button>
      <ButtonLink href={whatsAppShareUrl(text)} icon={MessageCircle}>
        WhatsApp
      </ButtonLink>
      {canShare() && (
        <Button
          variant="secondary"
          icon={Share2}
          onClick={() => share({ title: t("link_title"), text, url })}
        >
          {t("link_share")}
        </Button>
      )}
      <a
        href={pngAddress(qr_png_base64)}
        download={`telau-${slug}-qr.png`}
        className={buttonLook("secondary", "md")}
      >
        <Download size={16} aria-hidden />
        {t("link_qr_download")}
      </a>
    </div>
  );
}

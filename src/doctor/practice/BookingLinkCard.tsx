/*
 * Loads the doctor's booking link through useLoad and draws one of four states in a card: loading,
 * a failure notice, a request to complete the profile when the link is missing, or the link
 * itself. LinkAddress gets link.replace for a saved link and link.refresh to ask again, so the
 * address, the actions and the QR code are drawn from the same link.data.
 */
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { QrImage } from "@/ui/QrImage";
import { Screen } from "@/ui/Screen";
import { getBookingLink } from "./reputation/api";
import { LinkActions } from "./reputation/LinkActions";
import { LinkAddress } from "./reputation/LinkAddress";

interface BookingLinkCardProps extends BackendAccess {
  onBack?: () => void;
  /**
   * Without it, a doctor whose link is missing sees the explanation alone, with no button.
   */
  onCompleteProfile?: () => void;
}

/** The address at which patients book with this doctor, to change, pass on and print. */
export function BookingLinkCard({ onBack, onCompleteProfile, ...access }: BookingLinkCardProps) {
  const { t } = useI18n();
  // The status decides what may be read: `data` only when "ready", `missing` only when "failed". A
  // ready link with an empty url still shows its address field and QR code, but no LinkActions.
  const link = useLoad(access, getBookingLink);

  return (
    <Screen
      as="main"
      title={t("link_title")}
      subtitle={link.status === "ready" && t("link_hint")}
      onBack={onBack}
      backLabel={t("detail_back")}
      maxWidth="3xl"
    >
      <Card className="flex flex-col gap-4 p-4 sm:p-5">
        {link.status === "loading" && <LoadingState />}
        {link.status === "failed" && !link.missing && <Notice tone="danger">{t("link_error")}</Notice>}
        {link.status === "failed" && link.missing && (
          <>
            <p className="text-sm text-muted">{t("link_needs_profile")}</p>
            {onCompleteProfile && <Button onClick={onCompleteProfile}>{t("link_complete_profile")}</Button>}
          </>
        )}
        {link.status === "ready" && (
          <>
            <LinkAddress access={access} link={link.data} onSaved={link.replace} recheck={link.refresh} />
            {link.data.url && <LinkActions {...link.data} url={link.data.url} />}
            <div className="flex flex-wrap items-center justify-center gap-4 rounded-lg bg-sunken p-4">
              <QrImage code={link.data.qr_png_base64} alt={t("link_qr_alt")} className="size-24" />
              <p className="flex-1 basis-40 text-sm text-muted">{t("link_qr_hint")}</p>
            </div>
          </>
        )}
      </Card>
    </Screen>
  );
}

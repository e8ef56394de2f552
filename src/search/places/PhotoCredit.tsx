/*
 * Credits the author of a photo with a link, and draws nothing when no author is named.
 */
import { useI18n } from "@/i18n/useI18n";
import { ExternalLink } from "@/ui/text/ExternalLink";

export interface GooglePhoto {
  /** The name under which the backend fetches it. */
  google_photo?: string;
  photo_author?: string;
  photo_author_uri?: string;
}

interface PhotoCreditProps {
  photo: GooglePhoto;
  /**
   * Runs on a press of the author's link, not of the words before it.
   */
  onClick?: () => void;
}

export function PhotoCredit({ photo, onClick }: PhotoCreditProps) {
  const { t } = useI18n();
  if (!photo.photo_author) return null;
  return (
    <p className="text-xs text-muted">
      {t("ss_photo_by")}{" "}
      <ExternalLink href={photo.photo_author_uri} onClick={onClick}>
        {photo.photo_author}
      </ExternalLink>
    </p>
  );
}

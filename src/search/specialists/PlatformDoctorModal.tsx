/*
 * Fills the shared result page for a doctor of the platform, adding the verified mark, the
 * available weekdays and the office's contact details. Like the page for outside places it is open
 * while `doc` is given and leaves closing to the parent. Booking is handed to the parent too, and
 * its button appears only when `isBookable` agrees.
 */
import { BadgeCheck, CalendarPlus } from "lucide-react";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { Button } from "@/ui/Button";
import { TitledCard } from "@/ui/TitledCard";
import { VerifiedMark } from "../frame/VerifiedMark";
import type { DoctorSearchResult } from "./api";
import { ResultContact } from "./ResultContact";
import { ResultPage } from "./ResultPage";
import { ResultPicture } from "./ResultPicture";
import { isBookable, nameOf, specialtyOf } from "./results";
import { WeekdayAvailabilityStrip } from "./WeekdayAvailabilityStrip";

interface PlatformDoctorModalProps {
  doc: DoctorSearchResult | undefined;
  onClose: () => void;
  /**
   * Gets the doctor shown, and is followed at once by `onClose`.
   */
  onBook: (doc: DoctorSearchResult) => void;
}

/** A doctor of the platform, as the search has found them. */
export function PlatformDoctorModal({ doc, onClose, onBook }: PlatformDoctorModalProps) {
  const { t, language } = useI18n();
  // The hook above has to run before this return, since React counts on the same hooks while the
  // page is closed.
  if (!doc) return null;

  // The verified mark and both badges depend on no field of `doc`, and the kind isn't checked
  // here, so the parent must pass platform doctors only. The card of weekdays is left out when the
  // list is missing or empty, while the office card is always there.
  return (
    <ResultPage
      result={doc}
      specialty={specialtyOf(doc, language) || t("esp_specialist_doctor")}
      picture={
        <VerifiedMark label={t("esp_verified_doctor")}>
          <ResultPicture result={doc} alt={nameOf(doc)} />
        </VerifiedMark>
      }
      badges={
        <>
          <Badge tone="brand">{t("esp_official")}</Badge>
          <Badge tone="success" icon={BadgeCheck}>
            {t("esp_verified")}
          </Badge>
        </>
      }
      pictured={nameOf(doc)}
      reviewsWord={t("ss_reviews")}
      onClose={onClose}
      actions={
        <>
          <Button variant="secondary" onClick={onClose} className="max-sm:order-1">
            {t("esp_close")}
          </Button>
          {isBookable(doc) && (
            <Button
              icon={CalendarPlus}
              onClick={() => {
                // The doctor travels as an argument, so the booking doesn't rely on the parent
                // still holding them after `onClose`.
                onBook(doc);
                onClose();
              }}
            >
              {t("esp_book_this")}
            </Button>
          )}
        </>
      }
    >
      {Boolean(doc.availabilities?.length) && (
        <TitledCard
          className="text-sm"
          title={t("esp_days_open")}
          end={<Badge tone="success">{t("esp_instant")}</Badge>}
        >
          <WeekdayAvailabilityStrip availabilities={doc.availabilities} />
          <p className="text-xs text-muted">{t("esp_days_hint")}</p>
        </TitledCard>
      )}
      <TitledCard className="text-sm" title={t("esp_office")}>
        <ResultContact result={doc} />
      </TitledCard>
    </ResultPage>
  );
}

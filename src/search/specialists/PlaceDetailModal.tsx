/*
 * Fills the shared result page for a place outside the platform, with its badge, contact card and
 * links. It is open for as long as the parent passes a `doc`; closing only calls `onClose`, and
 * the parent then has to take the `doc` away. The booking and map addresses go through
 * `safeWebAddress` before they become links, and whether there is a booking page settles the main
 * action.
 */
import { CalendarPlus, MapPinned, Navigation, Phone } from "lucide-react";
import { safeWebAddress, telephoneLink } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { Badge } from "@/ui/Badge";
import { ButtonLink } from "@/ui/ButtonLink";
import { Card } from "@/ui/Card";
import { IconLine } from "@/ui/IconLine";
import { ExternalLink } from "@/ui/text/ExternalLink";
import type { DoctorSearchResult } from "./api";
import { ResultContact } from "./ResultContact";
import { ResultPage } from "./ResultPage";
import { ResultPicture } from "./ResultPicture";
import { isClinicOrHospital, KIND_SYMBOLS, specialtyOf } from "./results";

interface PlaceDetailModalProps {
  /**
   * Undefined means that the page is closed.
   */
  doc: DoctorSearchResult | undefined;
  onClose: () => void;
}

/** An outside specialist, clinic or hospital, with the ways to book, call or get there. */
export function PlaceDetailModal({ doc, onClose }: PlaceDetailModalProps) {
  const { t, language } = useI18n();
  // Comes after `useI18n`, so that the hooks run alike whether the page is open or closed.
  if (!doc) return null;

  // Names the picture and the gallery. The heading isn't taken from here: `ResultPage` works it
  // out with `nameOf`.
  const pictured = doc.business_name || t("esp_specialist");
  // With a booking page the main button leads there; without one it becomes the phone call.
  const bookingPage = safeWebAddress(doc.booking_url);
  // Used twice, for the directions button and for the map line in the contact card.
  const mapPage = safeWebAddress(doc.google_maps_url);
  return (
    <ResultPage
      result={doc}
      specialty={specialtyOf(doc, language) || t("esp_health_center")}
      picture={<ResultPicture result={doc} alt={pictured} symbol={KIND_SYMBOLS.platform} />}
      badges={
        <Badge>
          {isClinicOrHospital(doc)
            ? `${KIND_SYMBOLS.clinic} ${t("esp_clinic_hospital")}`
            : `${KIND_SYMBOLS.outside} ${t("esp_external_specialist")}`}
        </Badge>
      }
      pictured={pictured}
      reviewsWord={t("esp_reviews_google")}
      onClose={onClose}
      actions={
        <>
          {bookingPage ? (
            <ButtonLink variant="primary" icon={CalendarPlus} href={bookingPage}>
              {t("esp_book_portal")}
            </ButtonLink>
          ) : (
            <ButtonLink variant="primary" icon={Phone} href={telephoneLink(doc.phone_number)}>
              {t("esp_call_place")}
            </ButtonLink>
          )}
          <ButtonLink icon={Navigation} href={mapPage}>
            {t("ss_directions")}
          </ButtonLink>
        </>
      }
    >
      <Card className="flex flex-col gap-3 p-5 text-sm empty:hidden">
        <ResultContact result={doc} />
        <IconLine icon={MapPinned}>
          {mapPage && <ExternalLink href={mapPage}>{t("esp_view_on_gmaps")}</ExternalLink>}
        </IconLine>
      </Card>
    </ResultPage>
  );
}

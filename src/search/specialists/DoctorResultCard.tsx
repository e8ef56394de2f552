/*
 * Draws one search result as a card whose facts and buttons follow from its kind. A platform
 * doctor gets a strip of available weekdays and buttons that call back to the parent; a clinic or
 * outside specialist gets a detail button and links for booking, website and phone. The card keeps
 * no state: what it shows is worked out from `result` at each render, and whether it is selected
 * is decided by the parent.
 */
import { CalendarPlus, Globe, Info, MapPin, Phone } from "lucide-react";
import { safeWebAddress, telephoneLink } from "@/core/addresses";
import { useI18n } from "@/i18n/useI18n";
import { Button } from "@/ui/Button";
import { ButtonLink } from "@/ui/ButtonLink";
import { IconLine } from "@/ui/IconLine";
import { GoogleMapsWordmark } from "../places/GoogleMapsWordmark";
import { PhotoCredit } from "../places/PhotoCredit";
import { RatingLine } from "../places/RatingLine";
import { ResultFrame } from "../places/ResultFrame";
import type { DoctorSearchResult } from "./api";
import { ResultBadge } from "./ResultBadge";
import { ResultPicture } from "./ResultPicture";
import { isBookable, KIND_COLOURS, kindOf, nameOf, photosOf, specialtyOf } from "./results";
import { WeekdayAvailabilityStrip } from "./WeekdayAvailabilityStrip";

interface DoctorResultCardProps {
  result: DoctorSearchResult;
  selected: boolean;
  /**
   * Handed both to the frame and to the photo credit, so a press on either can select the card.
   */
  onFocus: () => void;
  /**
   * Called for platform results only, but also for those that aren't bookable: the same button
   * then reads as a link to the profile. The parent has to cope with both.
   */
  onBook: () => void;
  onDetail: () => void;
}

export function DoctorResultCard({ result, selected, onFocus, onBook, onDetail }: DoctorResultCardProps) {
  const { t, language } = useI18n();
  // Decides the frame's colour, the word that stands in for a missing specialty, and which set of
  // buttons appears.
  const kind = kindOf(result);
  // Clinics count as having no photos here, so their card doesn't show a number. For the others it
  // appears from two photos on, as a single one is no gallery.
  const photos = kind === "clinic" ? 0 : photosOf(result).length;
  const { formatted_address: address, phone_number: phone } = result;
  // When this comes out empty, the link to the website takes its place below; the two are not
  // shown together.
  const bookingPage = safeWebAddress(result.booking_url);

  // `Boolean` around the number of availabilities matters: React would print a bare 0 on the card.
  // The box with address and phone is hidden when it has no content, so that it leaves no gap, and
  // `mt-auto` pushes the buttons to the bottom of the card.
  return (
    <ResultFrame
      name={nameOf(result)}
      picture={<ResultPicture result={result} alt={result.business_name || t("esp_doctor")} />}
      about={
        <>
          <p className="text-muted">
            {specialtyOf(result, language) || t(kind === "clinic" ? "esp_medical_center" : "esp_specialist")}
          </p>
          <ResultBadge result={result} />
        </>
      }
      colour={KIND_COLOURS[kind]}
      selected={selected}
      onFocus={onFocus}
    >
      <div className="flex flex-col gap-1.5 empty:hidden">
        <IconLine icon={MapPin}>{address && <span className="line-clamp-2">{address}</span>}</IconLine>
        <IconLine icon={Phone}>{phone && <span dir="ltr">{phone}</span>}</IconLine>
      </div>
      <RatingLine place={result}>
        {photos > 1 && <span>{`${photos} ${t("esp_photos")}`}</span>}
        {result.source === "google" && <GoogleMapsWordmark />}
      </RatingLine>
      <PhotoCredit photo={result} onClick={onFocus} />
      {kind === "platform" && Boolean(result.availabilities?.length) && (
        <div className="space-y-1.5">
          <p className="text-xs text-muted">{t("esp_days_available")}</p>
          <WeekdayAvailabilityStrip availabilities={result.availabilities} />
        </div>
      )}
      <div className="mt-auto flex flex-wrap gap-2 pt-1 *:grow">
        {kind === "platform" ? (
          <>
            <Button icon={CalendarPlus} onClick={onBook}>
              {t(isBookable(result) ? "esp_book" : "esp_view_profile")}
            </Button>
            <Button variant="secondary" icon={Info} title={t("esp_view_full_info")} onClick={onDetail}>
              {t("esp_view_info")}
            </Button>
          </>
        ) : (
          <>
            <Button variant="soft" icon={Info} onClick={onDetail} className="w-full">
              {t(kind === "clinic" ? "esp_view_clinic_info" : "esp_view_specialist_info")}
            </Button>
            <ButtonLink icon={CalendarPlus} href={bookingPage}>
              {t("esp_external_booking")}
            </ButtonLink>
            {!bookingPage && (
              <ButtonLink icon={Globe} href={safeWebAddress(result.website_url)}>
                {t("esp_web")}
              </ButtonLink>
            )}
            <ButtonLink icon={Phone} href={telephoneLink(phone)}>
              {t("esp_call")}
            </ButtonLink>
          </>
        )}
      </div>
    </ResultFrame>
  );
}

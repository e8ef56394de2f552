/*
 * Lays out the full-screen page of one result, from the head with picture and badges through
 * gallery, rating and opening hours to the actions. What differs between platform doctors and
 * outside places comes in as props, while name, photos, rating, distance and hours are read from
 * `result` here. Parts without data are left out, and the caller's `children` stand between the
 * rating and the hours.
 */
import { Hospital, Stethoscope } from "lucide-react";
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { openingHoursLines } from "@/listing/openingHours";
import { StarRating } from "@/listing/reviews/StarRating";
import { classes } from "@/ui/classes";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { TitledCard } from "@/ui/TitledCard";
import { OpeningHoursLines } from "../places/OpeningHoursLines";
import type { DoctorSearchResult } from "./api";
import { PhotoGallery } from "./PhotoGallery";
import { isClinicOrHospital, nameOf, photosOf } from "./results";

interface ResultPageProps {
  result: DoctorSearchResult;
  /**
   * Already worded by the caller, fallback included; shown both under the page's title and under
   * the name.
   */
  specialty: string;
  picture: ReactNode;
  badges: ReactNode;
  /** Whose photos they are. */
  pictured: string;
  /** After the number of ratings. */
  reviewsWord: string;
  /**
   * Placed last, below the opening hours; side by side on wider screens and stacked on a phone.
   */
  actions: ReactNode;
  onClose: () => void;
  children: ReactNode;
}

/** What the pages of a platform doctor and of an outside place have in common. */
export function ResultPage({
  result,
  specialty,
  picture,
  badges,
  pictured,
  reviewsWord,
  actions,
  onClose,
  children,
}: ResultPageProps) {
  const { t, locale } = useI18n();
  // The checks below compare with undefined and not for truth, so a distance or a rating of 0 is
  // still shown.
  const { google_rating: rating, google_reviews_count: ratings, distance_km: distance } = result;
  // Gives clinics and hospitals their own icon and the green head.
  const clinic = isClinicOrHospital(result);
  // Needs its capital letter: JSX takes a lower-case name for an HTML tag.
  const Icon = clinic ? Hospital : Stethoscope;
  // Written for the patient's locale; without any lines the whole card is dropped, title included.
  const hours = openingHoursLines(result.opening_hours, locale);

  // The rating has one decimal, so 4 reads 4.0; `Number` also lets a rating that arrives as text
  // through to `toFixed`.
  return (
    <FullScreenPage
      title={nameOf(result)}
      subtitle={specialty}
      icon={<Icon size={20} aria-hidden />}
      maxWidth="2xl"
      zIndex={LAYER.topPage}
      bodyClassName="flex flex-col gap-4"
      onClose={onClose}
    >
      <div
        className={classes(
          "flex flex-wrap items-center gap-4 rounded-xl border p-5 shadow-sm",
          clinic ? "border-success-line bg-success-soft" : "border-line bg-surface",
        )}
      >
        {picture}
        <div className="min-w-0 flex-1 basis-52">
          <div className="mb-2 flex flex-wrap items-center gap-2 text-xs font-semibold text-muted">
            {badges}
            {distance !== undefined && <span dir="ltr">📍 {distance} km</span>}
          </div>
          <h2 className="text-xl font-bold wrap-anywhere">{nameOf(result)}</h2>
          <p className="text-sm text-muted">{specialty}</p>
        </div>
      </div>
      <PhotoGallery photos={photosOf(result)} name={pictured} />
      {rating !== undefined && (
        <p className="flex flex-wrap items-center gap-x-2 px-1 text-sm">
          <StarRating value={rating} size={20} />
          <span className="font-bold">{Number(rating).toFixed(1)}</span>
          {ratings !== undefined && <span className="text-muted">{`(${ratings} ${reviewsWord})`}</span>}
        </p>
      )}
      {children}
      {hours.length > 0 && (
        <TitledCard className="text-sm" title={t("esp_hours")}>
          <OpeningHoursLines lines={hours} />
        </TitledCard>
      )}
      <div className="flex flex-col gap-3 sm:flex-row sm:*:grow">{actions}</div>
    </FullScreenPage>
  );
}

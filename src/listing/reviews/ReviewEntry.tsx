import { parseServerTime } from "@/core/dates";
import { TranslatedText } from "@/i18n/TranslatedText";
import { useI18n } from "@/i18n/useI18n";
import { Avatar } from "@/ui/Avatar";
import type { Review } from "./api";
import { StarRating } from "./StarRating";

interface ReviewEntryProps {
  review: Review;
  /** For a page that is not in the language of the interface. */
  dateLocale?: string;
  quoted?: boolean;
}

/** One published review, with the doctor's answer. */
export function ReviewEntry({ review, dateLocale, quoted }: ReviewEntryProps) {
  const { t, locale } = useI18n();
  const written = parseServerTime(review.created_at);
  return (
    <li className="py-4 last:pb-0">
      <div className="flex items-center gap-3">
        <Avatar sources={[]} fallback={review.patient_initials} className="size-10" />
        <div className="min-w-0">
          <p className="text-sm font-semibold wrap-anywhere">
            <bdi>{review.patient_name}</bdi>
          </p>
          <p className="flex flex-wrap items-center gap-x-2 text-xs text-muted">
            <StarRating value={review.rating} size={12} />
            {written?.toLocaleDateString(dateLocale ?? locale, {
              day: "numeric",
              month: "short",
              year: "numeric",
            })}
          </p>
        </div>
      </div>
      <TranslatedText
        text={review.comment ?? undefined}
        quoted={quoted}
        className="mt-2 text-sm wrap-anywhere"
      />
      {review.doctor_reply && (
        <div className="ms-3 mt-3 border-s-2 border-brand-line ps-3">
          <p className="text-xs font-bold text-brand">{t("reviews_doctor_reply")}</p>
          <p dir="auto" className="text-sm wrap-anywhere text-muted">
            {review.doctor_reply}
          </p>
        </div>
      )}
    </li>
  );
}

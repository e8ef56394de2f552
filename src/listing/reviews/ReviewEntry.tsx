import { TranslatedText } from "@/i18n/TranslatedText";
import { useI18n } from "@/i18n/useI18n";
import type { Review } from "./api";
import { ReviewAuthor } from "./ReviewAuthor";

interface ReviewEntryProps {
  review: Review;
  /** For a page that is not in the language of the interface. */
  dateLocale?: string;
  quoted?: boolean;
}

/** One published review, with the doctor's answer. */
export function ReviewEntry({ review, dateLocale, quoted }: ReviewEntryProps) {
  const { t } = useI18n();
  return (
    <li className="py-4 last:pb-0">
      <ReviewAuthor review={review} starSize={12} dateLocale={dateLocale} />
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

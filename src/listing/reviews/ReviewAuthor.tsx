import { parseServerTime, SHORT_DATE } from "@/core/dates";
import { useI18n } from "@/i18n/useI18n";
import { Avatar } from "@/ui/Avatar";
import type { Review } from "./api";
import { StarRating } from "./StarRating";

interface ReviewAuthorProps {
  review: Review;
  starSize: number;
  /** For a page that is not in the language of the interface. */
  dateLocale?: string;
}

/** Who gave how many stars, and when. */
export function ReviewAuthor({ review, starSize, dateLocale }: ReviewAuthorProps) {
  const { locale } = useI18n();
  const written = parseServerTime(review.created_at);
  return (
    <div className="flex items-center gap-3">
      <Avatar fallback={review.patient_initials} className="size-10" />
      <div className="min-w-0">
        <p className="text-sm font-semibold wrap-anywhere">
          <bdi>{review.patient_name}</bdi>
        </p>
        <p className="flex flex-wrap items-center gap-x-2 text-xs text-muted">
          <StarRating value={review.rating} size={starSize} />
          {written?.toLocaleDateString(dateLocale ?? locale, SHORT_DATE)}
        </p>
      </div>
    </div>
  );
}

import type { RecordId } from "@/core/ids";
import { ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useLoad } from "@/session/useLoad";
import { Spinner } from "@/ui/Spinner";
import { getRatingSummary, NO_REVIEWS, type RatingSummary } from "./api";
import { ReviewEntry } from "./ReviewEntry";
import { StarRating } from "./StarRating";

const REVIEWS_SHOWN = 5;

interface DoctorReviewsProps {
  apiUrl: string;
  doctorId?: RecordId;
  /** A summary that came with the doctor's record: nothing is asked then. */
  initial?: RatingSummary;
}

/** A doctor's average and latest reviews. They never block their page: a failure reads as none. */
export function DoctorReviews({ apiUrl, doctorId = "", initial }: DoctorReviewsProps) {
  const { t } = useI18n();
  const asks = !initial && doctorId !== "";
  const loaded = useLoad(asks ? { ...ownAccess(), apiUrl } : undefined, getRatingSummary, doctorId);

  if (!initial && loaded.status === "loading") return <Spinner className="text-brand" />;
  const summary = initial ?? (loaded.status === "ready" ? loaded.data : undefined);
  const { total_reviews: count, average_rating, reviews } = { ...NO_REVIEWS, ...summary };
  if (!count) return <p className="text-sm text-muted">{t("reviews_none")}</p>;

  return (
    <div>
      <p className="flex flex-wrap items-center gap-x-2.5">
        <span className="text-2xl font-bold">{Number(average_rating).toFixed(1)}</span>
        <StarRating value={average_rating} size={18} />
        <span className="text-sm text-muted">
          {count === 1 ? t("reviews_count_one") : t("reviews_count", { count })}
        </span>
      </p>
      <ul className="divide-y divide-line">
        {reviews.slice(0, REVIEWS_SHOWN).map((review) => (
          <ReviewEntry key={review.id} review={review} />
        ))}
      </ul>
    </div>
  );
}

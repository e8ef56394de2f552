import { useI18n } from "@/i18n/useI18n";
import type { RatingSummary } from "@/listing/reviews/api";
import { StarRating } from "@/listing/reviews/StarRating";
import { Badge } from "@/ui/Badge";
import { Card } from "@/ui/Card";

export function RatingBar({ summary }: { summary: RatingSummary }) {
  const { t } = useI18n();
  const { average_rating: average, total_reviews: count } = summary;
  const unanswered = summary.reviews.filter((review) => !review.doctor_reply).length;
  return (
    <Card className="flex flex-wrap items-center gap-x-4 gap-y-2 p-5">
      <p className="text-3xl font-bold tracking-tight">{Number(average).toFixed(1)}</p>
      <p className="me-auto flex flex-col gap-1 text-sm text-muted">
        <StarRating value={average} size={16} />
        {count === 1 ? t("reviews_count_one") : t("reviews_count", { count })}
      </p>
      {unanswered > 0 && <Badge tone="warning">{t("reviews_inbox_pending", { count: unanswered })}</Badge>}
    </Card>
  );
}

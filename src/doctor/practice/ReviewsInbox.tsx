/*
 * Loads the summary of received reviews and shows loading, an error, an empty state, or the rating
 * bar above the reviews. A change made in ReceivedReviews comes back through merge, which patches
 * the loaded summary in place, while recheck loads it anew.
 */
import { Star } from "lucide-react";
import type { BackendAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import type { Review } from "@/listing/reviews/api";
import { useLoad } from "@/session/useLoad";
import { EmptyState } from "@/ui/EmptyState";
import { LoadingState } from "@/ui/LoadingState";
import { Notice } from "@/ui/Notice";
import { Screen } from "@/ui/Screen";
import { getReceivedReviews } from "./reputation/api";
import { RatingBar } from "./reputation/RatingBar";
import { ReceivedReviews } from "./reputation/ReceivedReviews";

interface ReviewsInboxProps extends BackendAccess {
  onBack: () => void;
}

/** What patients say of this doctor, and the doctor's public answers. */
export function ReviewsInbox({ onBack, ...access }: ReviewsInboxProps) {
  const { t } = useI18n();
  const summary = useLoad(access, getReceivedReviews);

  // The order of the checks matters: summary.data may be read only after "loading" and "failed"
  // have returned.
  function content() {
    if (summary.status === "loading") return <LoadingState />;
    if (summary.status === "failed") return <Notice tone="danger">{t("reviews_inbox_error")}</Notice>;
    // Emptiness is judged by the total, not by the length of the list; a total of 0 ends here,
    // before the rating bar.
    if (!summary.data.total_reviews)
      return <EmptyState icon={Star} title={t("reviews_inbox_empty")} text={t("reviews_inbox_empty_hint")} />;

    // Works on the summary as it is at that moment, not on the one last drawn. Only the fields in
    // `change` are overwritten, and only in the review with that id; the totals stay as loaded.
    const merge = (id: Review["id"], change: Partial<Review>) =>
      summary.replace((now) => ({
        ...now,
        reviews: now.reviews.map((review) => (review.id === id ? { ...review, ...change } : review)),
      }));
    return (
      <>
        <RatingBar summary={summary.data} />
        <ReceivedReviews
          access={access}
          reviews={summary.data.reviews}
          onChanged={merge}
          recheck={summary.refresh}
        />
      </>
    );
  }

  return (
    <Screen
      as="main"
      title={t("reviews_inbox_title")}
      subtitle={t("reviews_inbox_hint")}
      backLabel={t("detail_back")}
      onBack={onBack}
      maxWidth="3xl"
    >
      {content()}
    </Screen>
  );
}

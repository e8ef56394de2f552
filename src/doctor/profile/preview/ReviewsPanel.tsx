/*
 * Shows a doctor's published reviews as the preview has loaded them, or a notice when there are
 * none. Nothing is fetched here, and dates follow Spanish usage whatever the language of the
 * doctor's own screen.
 */
import { MessageCircle } from "lucide-react";
import type { RatingSummary } from "@/listing/reviews/api";
import { RatingMark } from "@/listing/reviews/RatingMark";
import { ReviewEntry } from "@/listing/reviews/ReviewEntry";
import { EmptyState } from "@/ui/EmptyState";
import { TitledCard } from "@/ui/TitledCard";
import { SampleButton } from "./SampleButton";

export function ReviewsPanel({
  summary: { total_reviews, average_rating, reviews },
}: {
  summary: RatingSummary;
}) {
  // The count and the list are read separately: `total_reviews` governs the average and the
  // button, `reviews` the entries. The sample button appears from a total of 4, not at 3.
  return (
    <TitledCard
      title="Opiniones de pacientes"
      end={total_reviews > 0 && <RatingMark value={average_rating} count={total_reviews} />}
    >
      {reviews.length === 0 ? (
        <EmptyState
          icon={MessageCircle}
          title="Aún no hay opiniones"
          text="Este profesional no tiene reseñas publicadas todavía."
        />
      ) : (
        <>
          <ul className="-mt-4 divide-y divide-line">
            {reviews.map((review) => (
              <ReviewEntry key={review.id} review={review} dateLocale="es-ES" quoted />
            ))}
          </ul>
          {total_reviews > 3 && <SampleButton variant="secondary">Cargar más opiniones</SampleButton>}
        </>
      )}
    </TitledCard>
  );
}

import type { RecordId } from "@/core/ids";
import { type BackendAccess, request, requestJson } from "@/core/request";

export interface Review {
  id: RecordId;
  patient_initials?: string;
  /** As it is published: the first name and an initial. */
  patient_name?: string;
  /** From 1 to 5. */
  rating: number;
  comment?: string | null;
  created_at?: string;
  doctor_reply?: string | null;
  doctor_replied_at?: string | null;
}

export interface RatingSummary {
  total_reviews: number;
  average_rating: number;
  reviews: Review[];
}

export const NO_REVIEWS: RatingSummary = { total_reviews: 0, average_rating: 0, reviews: [] };

export type Rated = { appointment_id: RecordId } | { conversation_id: RecordId };

export const getRatingSummary = (access: BackendAccess, id: RecordId) =>
  requestJson<RatingSummary | undefined>(access, "/api/reviews/:id", { params: { id } });

export const sendReview = (access: BackendAccess, rated: Rated, rating: number, comment: string) =>
  request(access, "conversation_id" in rated ? "/api/reviews/conversation" : "/api/reviews", {
    method: "POST",
    json: { ...rated, rating, comment: comment.trim() || null },
  });

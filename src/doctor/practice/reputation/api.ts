import { type BackendAccess, listOf, RequestError, request, requestJson } from "@/core/request";
import { NO_REVIEWS, type RatingSummary, type Review } from "@/listing/reviews/api";

/** The address of the doctor's public page. The backend makes all three. */
export interface BookingLink {
  url?: string;
  /** The last step of the address. */
  slug: string;
  qr_png_base64: string;
}

export const getBookingLink = (access: BackendAccess) =>
  requestJson<BookingLink>(access, "/api/doctors/me/link");

export const saveBookingSlug = (access: BackendAccess, slug: string) =>
  requestJson<BookingLink>(access, "/api/doctors/me/link", {
    method: "PUT",
    json: { slug: slug.trim().toLowerCase() },
  });

export async function getReceivedReviews(access: BackendAccess): Promise<RatingSummary> {
  const summary = await requestJson<RatingSummary>(access, "/api/reviews/mine/received");
  return { ...NO_REVIEWS, ...summary, reviews: listOf(summary.reviews) };
}

/** Answers the fields of the review that have changed. */
export async function publishReply(access: BackendAccess, id: Review["id"], reply: string) {
  const changed = await requestJson<Partial<Review> | undefined>(access, "/api/reviews/:id/reply", {
    method: "PUT",
    params: { id },
    json: { reply: reply.trim() },
    keepNulls: true,
  });
  if (!changed) throw new RequestError(200);
  return changed;
}

export const deleteReply = (access: BackendAccess, id: Review["id"]) =>
  request(access, "/api/reviews/:id/reply", { method: "DELETE", params: { id } });

import { RatingLine } from "../places/RatingLine";
import type { Centre } from "./api";

/** Only Google's places have a rating, and know whether they are open now. */
export function GoogleRatingLine({ place }: { place: Centre }) {
  return place.source === "Google" ? <RatingLine place={place} /> : null;
}

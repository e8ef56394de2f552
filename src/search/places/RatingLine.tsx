/*
 * Shows a place's rating, its number of reviews and whether it is open, leaving out what isn't
 * known. With nothing known and no children the row has no content, and `empty:hidden` takes it
 * out of the layout.
 */
import type { ReactNode } from "react";
import { useI18n } from "@/i18n/useI18n";
import { RatingMark } from "@/listing/reviews/RatingMark";
import { Badge } from "@/ui/Badge";

export interface RatedPlace {
  google_rating?: number;
  /**
   * Shown in brackets after the rating; without a rating it isn't shown at all.
   */
  google_reviews_count?: number;
  /**
   * Undefined means not known and gives no badge, while false gives the closed one, so the two
   * must be kept apart.
   */
  open_now?: boolean;
}

interface RatingLineProps {
  place: RatedPlace;
  children?: ReactNode;
}

/** How a place is rated and whether it is open, as far as either is known. */
export function RatingLine({
  place: { google_rating, google_reviews_count, open_now },
  children,
}: RatingLineProps) {
  const { t } = useI18n();
  return (
    <div className="flex flex-wrap items-center gap-x-2.5 gap-y-1 text-xs text-muted empty:hidden">
      {google_rating !== undefined && (
        <span className="flex items-center gap-1.5">
          <RatingMark value={google_rating} />
          {google_reviews_count !== undefined && ` (${google_reviews_count} ${t("ss_reviews")})`}
        </span>
      )}
      {open_now !== undefined && (
        <Badge tone={open_now ? "success" : "neutral"}>{t(open_now ? "ss_open_now" : "ss_closed_now")}</Badge>
      )}
      {children}
    </div>
  );
}

import { Star } from "lucide-react";
import { starLook } from "./StarRating";

interface RatingMarkProps {
  value: number;
  /** How many have rated; none is not shown. */
  count?: number;
}

/** A rating where there is room for one star only: "★ 4.8 (12)". */
export function RatingMark({ value, count }: RatingMarkProps) {
  return (
    <span className="inline-flex items-center gap-1 text-sm whitespace-nowrap">
      <Star size={16} aria-hidden className={starLook(true)} />
      <span className="font-bold text-ink">{Number(value).toFixed(1)}</span>
      {Boolean(count) && <span className="text-muted">({count})</span>}
    </span>
  );
}

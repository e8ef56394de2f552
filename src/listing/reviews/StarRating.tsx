import { Star } from "lucide-react";

export const STARS = [1, 2, 3, 4, 5] as const;

export const starLook = (filled: boolean) => (filled ? "hue-amber fill-hue stroke-hue" : "text-faint");

interface StarRatingProps {
  value: number;
  /** Of one star, in pixels. */
  size?: number;
}

export function StarRating({ value, size = 14 }: StarRatingProps) {
  return (
    <span role="img" aria-label={`${value}/5`} className="inline-flex shrink-0 gap-0.5">
      {STARS.map((star) => (
        <Star key={star} size={size} aria-hidden className={starLook(star <= Math.round(value))} />
      ))}
    </span>
  );
}

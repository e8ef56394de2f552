import { type ReactNode, useEffect, useRef, useState } from "react";

const ROWS_AT_ONCE = 20;

interface LongListProps<Item> {
  items: readonly Item[];
  /** In rem, as most rows have it. */
  rowHeight: number;
  /** Draws one item as an `li` with a key. */
  children: (item: Item) => ReactNode;
  className?: string;
}

/** A list that may hold thousands: rows are drawn when they are about to come into view. */
export function LongList<Item>({ items, rowHeight, children, className }: LongListProps<Item>) {
  const parts = Array.from({ length: Math.ceil(items.length / ROWS_AT_ONCE) }, (_, place) =>
    items.slice(place * ROWS_AT_ONCE, (place + 1) * ROWS_AT_ONCE),
  );
  return (
    <ul className={className}>
      {parts.map((part, place) => (
        <Part key={place} isFirst={place === 0} height={part.length * rowHeight}>
          {() => part.map(children)}
        </Part>
      ))}
    </ul>
  );
}

interface PartProps {
  isFirst: boolean;
  height: number;
  children: () => ReactNode;
}

/** Keeps the room of its rows free until they are needed. */
function Part({ isFirst, height, children }: PartProps) {
  const [needed, setNeeded] = useState(isFirst);
  const surroundings = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    if (needed || !surroundings.current) return;
    const observer = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setNeeded(true);
    });
    observer.observe(surroundings.current);
    return () => observer.disconnect();
  }, [needed]);

  if (needed) return children();
  return (
    <li aria-hidden className="relative" style={{ height: `${height}rem` }}>
      {/* Reaches beyond the room itself, so that the rows are there before the room is in view. */}
      <span ref={surroundings} className="absolute -inset-y-160 w-px" />
    </li>
  );
}

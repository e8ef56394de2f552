import { classes } from "@/ui/classes";
import { type Tone, toneLook } from "@/ui/display/tone";

interface ChipsProps {
  items: readonly string[];
  tone: Tone;
  /** Stands before each item. */
  mark?: string;
}

/** Allergies, conditions or medicines. Larger than a badge: a rescuer reads them at arm's length. */
export function Chips({ items, tone, mark }: ChipsProps) {
  return (
    <ul className="flex flex-wrap gap-1.5">
      {items.map((item, place) => (
        <li
          key={place}
          className={classes(
            "max-w-full rounded-md border px-3 py-1 text-sm font-bold wrap-break-word",
            toneLook[tone],
          )}
        >
          {mark}
          <bdi>{item}</bdi>
        </li>
      ))}
    </ul>
  );
}

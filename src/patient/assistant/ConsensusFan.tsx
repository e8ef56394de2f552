import { classes } from "@/ui/classes";
import { type Hue, hueClass } from "@/ui/hue";

export interface FanGroup {
  count: number;
  hue: Hue;
  /** From 0, an outline, to 1. */
  fill: number;
}

interface ConsensusFanProps {
  groups: readonly FanGroup[];
  className?: string;
}

const WIDTH = 320;
const OUTER = 156;
const INNER = 92;
const GAP = 5;
/** Rounds the corners: each mark is drawn with a line of its own colour around it. */
const EDGE = 4;
/** With more, a study's own mark could not be seen: each group is then one mark. */
const MOST_MARKS = 60;

/**
 * Every study is a blade of the fan, the favourable ones first. Colour tells the groups apart, and so does how
 * far a blade is filled.
 */
export function ConsensusFan({ groups, className }: ConsensusFanProps) {
  const total = groups.reduce((sum, { count }) => sum + count, 0);
  const blades =
    total > MOST_MARKS
      ? groups.filter(({ count }) => count > 0).map((group) => ({ ...group, size: group.count }))
      : groups.flatMap((group) => Array.from({ length: group.count }, () => ({ ...group, size: 1 })));
  const gap = total > 30 ? GAP - 1.5 : GAP;
  let turned = 0;

  return (
    <svg
      viewBox={`0 0 ${WIDTH} ${WIDTH / 2}`}
      aria-hidden="true"
      className={classes("block w-full rtl:-scale-x-100", className)}
    >
      {blades.map(({ size, hue, fill }, index) => {
        const from = (turned / total) * Math.PI;
        turned += size;
        const to = (turned / total) * Math.PI;
        const reach = INNER + (OUTER - INNER) * fill;
        return (
          <g
            key={index}
            className={classes(hueClass(hue), "animate-fade-in [animation-fill-mode:backwards]")}
            style={{ animationDelay: `${(400 * index) / blades.length}ms` }}
            strokeLinejoin="round"
          >
            <path
              d={blade(from, to, OUTER, gap)}
              strokeWidth={EDGE / 2}
              className="fill-hue-soft stroke-hue-line"
            />
            {fill > 0 && (
              <path d={blade(from, to, reach, gap)} strokeWidth={EDGE} className="fill-hue stroke-hue" />
            )}
          </g>
        );
      })}
    </svg>
  );
}

/** A piece of the half ring between two angles, with straight gaps to its neighbours. */
function blade(from: number, to: number, outer: number, gap: number): string {
  const margin = (gap + EDGE) / 2;
  const near = INNER + EDGE / 2;
  const far = outer - EDGE / 2;
  const point = (radius: number, angle: number) =>
    `${(WIDTH / 2 - radius * Math.cos(angle)).toFixed(2)} ${(WIDTH / 2 - radius * Math.sin(angle)).toFixed(2)}`;
  const arc = (radius: number, sweep: 0 | 1, end: string) => `A${radius} ${radius} 0 0 ${sweep} ${end}`;
  const start = (radius: number) => from + margin / radius;
  const end = (radius: number) => to - margin / radius;
  return [
    `M${point(near, start(near))}`,
    arc(near, 1, point(near, end(near))),
    `L${point(far, end(far))}`,
    arc(far, 0, point(far, start(far))),
    "Z",
  ].join("");
}

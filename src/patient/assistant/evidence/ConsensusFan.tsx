import { classes } from "@/ui/classes";
import { type Hue, hueClass } from "@/ui/display/hue";

interface FanGroup {
  count: number;
  hue: Hue;
  /** From 0, an outline, to 1. */
  fill: number;
}

interface ConsensusFanProps {
  groups: readonly FanGroup[];
}

const WIDTH = 320;
const OUTER = 157;
const INNER = 90;
/** With more, a study's own mark could not be seen: each group is then one mark. */
const MOST_MARKS = 60;
/** With fewer, the fan does not open fully: it must not look as if research were sure. */
const FULL_FAN = 6;

/**
 * Every study is a blade of the fan, the favourable ones first. Colour tells the groups apart, and so does how
 * far a blade is filled.
 */
export function ConsensusFan({ groups }: ConsensusFanProps) {
  const total = groups.reduce((sum, { count }) => sum + count, 0);
  const blades =
    total > MOST_MARKS
      ? groups.filter(({ count }) => count > 0).map((group) => ({ ...group, size: group.count }))
      : groups.flatMap((group) => Array.from({ length: group.count }, () => ({ ...group, size: 1 })));

  const opened = Math.PI * Math.min(1, total / FULL_FAN);
  const angleOf = (studies: number) => (Math.PI - opened) / 2 + (opened * studies) / total;
  const narrowest = (opened * INNER * Math.min(...blades.map(({ size }) => size))) / total;
  const gap = Math.min(6, narrowest * 0.3);
  // The corners are round because each blade is drawn with a line of its own colour around it.
  const edge = Math.min(14, (narrowest - gap) * 0.9);
  let turned = 0;

  return (
    <svg
      viewBox={`0 0 ${WIDTH} ${WIDTH / 2}`}
      aria-hidden="true"
      className="block w-full rtl:-scale-x-100"
      strokeLinejoin="round"
    >
      {opened < Math.PI && (
        <path
          d={blade(0, Math.PI, OUTER - 4, 0, 12)}
          strokeWidth={12}
          className="fill-sunken stroke-sunken"
        />
      )}
      {blades.map(({ size, hue, fill }, index) => {
        const from = angleOf(turned);
        turned += size;
        const to = angleOf(turned);
        const whole = blade(from, to, OUTER, gap, edge);
        return (
          <g
            key={index}
            className={classes(hueClass(hue), "animate-fade-in [animation-fill-mode:backwards]")}
            style={{ animationDelay: `${(400 * index) / blades.length}ms` }}
          >
            <path
              d={whole}
              strokeWidth={edge}
              className={fill > 0 ? "fill-hue-line stroke-hue-line" : "fill-hue stroke-hue"}
            />
            <path d={whole} strokeWidth={Math.max(0, edge - 3)} className="fill-hue-soft stroke-hue-soft" />
            {fill > 0 && (
              <path
                d={blade(from, to, INNER + (OUTER - INNER) * fill, gap, edge)}
                strokeWidth={edge}
                className="fill-hue stroke-hue"
              />
            )}
          </g>
        );
      })}
    </svg>
  );
}

/** A piece of the half ring between two angles, with straight gaps to its neighbours. */
function blade(from: number, to: number, outer: number, gap: number, edge: number): string {
  const margin = (gap + edge) / 2;
  const near = INNER + edge / 2;
  const far = outer - edge / 2;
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

/*
 * Draws the readings of one kind as an SVG line chart with a grid and its first and last day. All
 * the geometry comes from chartOf, in the units of CANVAS; this code only paints it. The second
 * series is drawn dashed and before the first, so the first lies on top where they meet.
 */
import { SHORT_DAY } from "@/core/dates";
import type { HealthReading } from "@/health/readings";
import { useI18n } from "@/i18n/useI18n";
import { Card } from "@/ui/Card";
import { hueClass } from "@/ui/display/hue";
import { CANVAS, type ChartPoint, chartOf } from "./chart";
import { kindName } from "./followUp";

interface FollowUpChartProps {
  kind: string;
  items: readonly HealthReading[];
}

export function FollowUpChart({ kind, items }: FollowUpChartProps) {
  const { t, locale } = useI18n();
  const chart = chartOf(kind, items);
  // Without a chart the whole card is left out, title included, so the caller needn't check the
  // readings beforehand.
  if (!chart) return null;

  const name = kindName(kind, t);
  const day = (time: number) => new Date(time).toLocaleDateString(locale, SHORT_DAY);
  return (
    <Card className="p-4 sm:p-5">
      <figure className="@container">
        <figcaption className="mb-3 text-lg leading-snug font-bold">{name}</figcaption>
        {/* The drawing shrinks with its card: its letters grow against that, so that they stay legible. */}
        <svg
          role="img"
          aria-label={name}
          viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`}
          className="w-full overflow-visible fill-muted ps-2 pb-2 text-[32px] [direction:ltr] @2xs:text-[28px] @sm:text-[21px] @lg:p-0 @lg:text-[16px] @2xl:text-[12px]"
        >
          {chart.grid.map(({ value, y }) => (
            <g key={value}>
              <line x1={CANVAS.left} x2={CANVAS.right} y1={y} y2={y} className="stroke-line-strong" />
              <text x={30} y={y + 4} textAnchor="end">
                {value}
              </text>
            </g>
          ))}
          <Line points={chart.second} radius={3} dashes="4 3" className={`${hueClass("sky")} text-(--hue)`} />
          <Line points={chart.first} radius={3.5} className="text-brand" />
          <g className="translate-y-[0.6em] @2xl:translate-y-0">
            <text x={CANVAS.left} y={CANVAS.height - 6}>
              {day(chart.from)}
            </text>
            <text x={CANVAS.right} y={CANVAS.height - 6} textAnchor="end">
              {day(chart.until)}
            </text>
          </g>
        </svg>
      </figure>
      {kind === "blood_pressure" && <p className="mt-2 text-xs text-muted">{t("followup_chart_bp")}</p>}
    </Card>
  );
}

interface LineProps {
  points: ChartPoint[];
  /**
   * In units of the drawing, so the dots shrink and grow with the card, while the stroke of the
   * line keeps its width through non-scaling-stroke.
   */
  radius: number;
  /**
   * Left out, the line is solid.
   */
  dashes?: string;
  className: string;
}

function Line({ points, radius, dashes, className }: LineProps) {
  // Both series are always passed on, and one without points draws nothing. A single point still
  // shows as a dot, though there is no line to draw. Points (10, 20) and (30, 15) become "10,20
  // 30,15" in the polyline.
  if (points.length === 0) return null;
  return (
    <g fill="currentColor" className={className}>
      <polyline
        points={points.map(({ x, y }) => `${x},${y}`).join(" ")}
        fill="none"
        stroke="currentColor"
        strokeWidth={2}
        strokeLinejoin="round"
        strokeDasharray={dashes}
        vectorEffect="non-scaling-stroke"
      />
      {points.map(({ x, y }, place) => (
        <circle key={place} cx={x} cy={y} r={radius} />
      ))}
    </g>
  );
}

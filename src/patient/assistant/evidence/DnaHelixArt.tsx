/*
 * Draws a double helix from two sine curves and the rungs between them. The points are computed
 * once when the module loads, as they depend on no props. Apart from one white strand the colour
 * is the current text colour, so callers set it through className.
 */
import { useId } from "react";

/**
 * The viewBox repeats this height as a number, so the two have to change together.
 */
const HEIGHT = 220;
/**
 * Swings 34 to either side of 60, so x stays between 26 and 94 in a box 120 wide.
 */
const strandAt = (y: number, phase: number) => 60 + 34 * Math.sin((2.2 * 2 * Math.PI * y) / HEIGHT + phase);

const strand = (phase: number) =>
  Array.from({ length: 45 }, (_, point) => {
    // Dividing by 44 sets the 45 points 5 apart, from 0 to exactly 220.
    const y = (HEIGHT * point) / 44;
    return `${strandAt(y, phase).toFixed(1)},${y.toFixed(1)}`;
  }).join(" ");

/**
 * Half a turn apart, the strands mirror each other around x = 60.
 */
const strands = [strand(0), strand(Math.PI)];
/**
 * 16 rungs from 8 to 212, 13.6 apart.
 */
const rungs = Array.from({ length: 16 }, (_, rung) => 8 + (204 * rung) / 15);

/** Decoration only. */
export function DnaHelixArt({ className }: { className?: string }) {
  // Keeps the gradients of several drawings on one page from sharing an id.
  const glow = useId();
  return (
    <svg viewBox="0 0 120 220" aria-hidden="true" className={className} fill="none" strokeLinecap="round">
      <radialGradient id={glow}>
        <stop offset="0%" stopColor="currentColor" stopOpacity="0.35" />
        <stop offset="100%" stopColor="currentColor" stopOpacity="0" />
      </radialGradient>
      <ellipse cx="60" cy="110" rx="60" ry="110" fill={`url(#${glow})`} />
      {rungs.map((y) => (
        <line
          key={y}
          x1={strandAt(y, 0)}
          x2={strandAt(y, Math.PI)}
          y1={y}
          y2={y}
          stroke="currentColor"
          strokeOpacity="0.45"
          strokeWidth="2"
        />
      ))}
      {strands.map((points, index) => (
        <polyline
          key={points}
          points={points}
          className={index === 0 ? "stroke-white" : "stroke-current"}
          strokeWidth="4.5"
          strokeLinejoin="round"
        />
      ))}
    </svg>
  );
}

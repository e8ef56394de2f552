/**
 * Colours that only tell kinds of things apart: categories, kinds of appointments, tiles. What is good, bad or
 * pending has a signal colour (`tone.ts`).
 */
export type Hue =
  | "blue"
  | "sky"
  | "cyan"
  | "teal"
  | "emerald"
  | "green"
  | "lime"
  | "amber"
  | "orange"
  | "red"
  | "rose"
  | "pink"
  | "purple"
  | "violet"
  | "indigo"
  | "slate";

/** Sets the hue of an element; `bg-hue`, `bg-hue-soft`, `border-hue-line` and `text-hue` then draw in it. */
export const hueClass = (hue: Hue) => `hue-${hue}`;

/** A pale fill with its text and its border colour. */
export const hueLook = (hue: Hue) => `${hueClass(hue)} border-hue-line bg-hue-soft text-hue`;

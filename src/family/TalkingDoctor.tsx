import { useEffect, useEffectEvent, useRef } from "react";
import { classes } from "@/ui/classes";
import { animatePortrait, type Conduct } from "./portrait/animatePortrait";
import { MOUTH_SHAPES } from "./portrait/mouthTimeline";

interface TalkingDoctorProps extends Conduct {
  /** "contain" is as wide as its place; "cover" fills a box whose size `className` gives, from the top. */
  fit?: "contain" | "cover";
  className?: string;
}

const WIDTH = 896;
const HEIGHT = 1200;

/** A place on the portrait, from its pixels. Not mirrored in Arabic: it is a picture. */
const box = (left: number, top: number, right: number, bottom: number) => ({
  left: `${(100 * left) / WIDTH}%`,
  top: `${(100 * top) / HEIGHT}%`,
  width: `${(100 * (right - left)) / WIDTH}%`,
  height: `${(100 * (bottom - top)) / HEIGHT}%`,
});

/** Each fades on a layer of its own: otherwise every frame of a blink or a word paints the face anew. */
const OVERLAY = { opacity: 0, willChange: "opacity" };

const PICTURES = [
  { part: "base", style: box(0, 0, WIDTH, HEIGHT) },
  { part: "eyes-closed", style: { ...box(250, 290, 690, 480), ...OVERLAY } },
  ...MOUTH_SHAPES.map((shape) => ({
    part: `mouth-${shape}`,
    style: { ...box(250, 465, 670, 780), ...OVERLAY },
  })),
];

/** The doctor who speaks for TELAU in senior mode. Without a voice she only breathes and blinks. */
export function TalkingDoctor({ fit = "contain", className, ...conduct }: TalkingDoctorProps) {
  const portrait = useRef<HTMLSpanElement>(null);
  const latestConduct = useEffectEvent(() => conduct);
  useEffect(() => animatePortrait(portrait.current!, () => latestConduct()), []);

  const covers = fit === "cover";
  return (
    <span
      aria-hidden
      className={classes(
        "flex items-start justify-center overflow-hidden",
        covers && "[container-type:size]",
        className,
      )}
    >
      <span
        ref={portrait}
        className="relative block shrink-0 origin-[50%_95%] will-change-transform"
        style={{
          aspectRatio: `${WIDTH} / ${HEIGHT}`,
          width: covers ? `max(100cqw, ${(100 * WIDTH) / HEIGHT}cqh)` : "100%",
        }}
      >
        {PICTURES.map(({ part, style }) => (
          <img
            key={part}
            data-part={part}
            src={`/images/doctora-${part}.png`}
            alt=""
            decoding="async"
            draggable={false}
            className="absolute select-none"
            style={style}
          />
        ))}
      </span>
    </span>
  );
}

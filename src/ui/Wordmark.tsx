import { classes } from "./classes";

interface WordmarkProps {
  className: string;
  /** White in place of the logo's blue, which is the same in every theme. */
  onNavy?: boolean;
}

/** The name in the letters of the logo (`pictures/parts.svg`). The caller sets its width. */
export function Wordmark({ className, onNavy = false }: WordmarkProps) {
  return (
    <svg role="img" aria-label="TELAU" viewBox="0 0 326 76" className={classes("max-w-full", className)}>
      <path
        d="M9 10H57M33 10V66M119 10H83V66H119M83 38H113M145 10V66H177M199 66L224 10L249 66M209 49H239M271 10V43A23 23 0 0 0 317 43V10"
        fill="none"
        stroke={onNavy ? "#fff" : "#1f6eff"}
        strokeWidth={17}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}

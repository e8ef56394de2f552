const widths = {
  md: "max-w-[28rem]",
  lg: "max-w-[32rem]",
  xl: "max-w-[36rem]",
  "2xl": "max-w-[42rem]",
  "3xl": "max-w-[48rem]",
  "4xl": "max-w-[56rem]",
  "5xl": "max-w-[64rem]",
  "6xl": "max-w-[72rem]",
  "7xl": "max-w-[80rem]",
  full: "max-w-none",
};

/** A step of the scale, or a class name of the caller's own. */
export type PageWidth = keyof typeof widths | (string & {});

export function pageWidth(width: PageWidth): string {
  return Object.hasOwn(widths, width) ? widths[width as keyof typeof widths] : width;
}

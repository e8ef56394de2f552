const widths = {
  md: "max-w-md",
  lg: "max-w-lg",
  xl: "max-w-xl",
  "2xl": "max-w-2xl",
  "3xl": "max-w-3xl",
  "4xl": "max-w-4xl",
  "5xl": "max-w-5xl",
  "6xl": "max-w-6xl",
  "7xl": "max-w-7xl",
  full: "max-w-none",
};

/** A step of the scale, or a class name of the caller's own. */
export type PageWidth = keyof typeof widths | (string & {});

export function pageWidth(width: PageWidth): string {
  return Object.hasOwn(widths, width) ? widths[width as keyof typeof widths] : width;
}

import { classes } from "./classes";

/** The address of a PNG that the backend sent in base64. */
export const pngAddress = (base64: string) => `data:image/png;base64,${base64}`;

interface QrImageProps {
  /** A PNG in base64. */
  code: string;
  alt: string;
  className?: string;
}

/** A QR code of the backend's. It stands on white in every theme, or cameras would not read it. */
export function QrImage({ code, alt, className }: QrImageProps) {
  return (
    <img
      src={pngAddress(code)}
      alt={alt}
      className={classes("aspect-square max-w-full rounded-md border border-line bg-white p-1.5", className)}
    />
  );
}

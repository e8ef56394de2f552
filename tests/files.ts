import { PNG } from "pngjs";

/** Files as a test hands them to a file field. */
export const pdf = (name: string) => ({ name, mimeType: "application/pdf", buffer: Buffer.from("%PDF-1.4") });

export const picture = (name: string) => ({
  name,
  mimeType: "image/png",
  buffer: PNG.sync.write(new PNG({ width: 4, height: 4 })),
});

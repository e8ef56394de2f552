import type { FileChooser, Page } from "@playwright/test";
import { PNG } from "pngjs";

/** Files as a test hands them to a file field. */
export const pdf = (name: string) => ({ name, mimeType: "application/pdf", buffer: Buffer.from("%PDF-1.4") });

export const picture = (name: string) => ({
  name,
  mimeType: "image/png",
  buffer: PNG.sync.write(new PNG({ width: 4, height: 4 })),
});

/** Presses the button that opens the device's file chooser, and chooses these. */
export async function chooseFiles(
  page: Page,
  button: string | RegExp,
  files: Parameters<FileChooser["setFiles"]>[0],
) {
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("button", { name: button }).click();
  await (await chooser).setFiles(files);
}

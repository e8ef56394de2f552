import type { ChatAttachment } from "./conversation";

/** What the assistant can read. The ending counts too: some phones hand files over without a type. */
function kindOf({ type, name }: File): "image" | "pdf" | undefined {
  if (type.startsWith("image/") || /\.(jpe?g|png|webp|heic|bmp|gif)$/i.test(name)) return "image";
  if (type === "application/pdf" || /\.pdf$/i.test(name)) return "pdf";
  return undefined;
}

function readAsDataUrl(file: File): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** Hands over each file that the assistant can read: a PDF at once, an image as soon as its preview is there. */
export function takeIn(files: Iterable<File>, onReady: (attachment: ChatAttachment) => void): void {
  for (const file of files) {
    const type = kindOf(file);
    if (!type) continue;
    const now = Date.now();
    const name = file.name || (type === "pdf" ? `documento_${now}.pdf` : `imagen_${now}.png`);
    const attachment: ChatAttachment = {
      id: `${now}_${Math.random().toString(36).slice(2, 8)}`,
      // A form drops a file without a name.
      file: file.name ? file : new File([file], name, { type: file.type }),
      name,
      type,
      previewUrl: undefined,
    };
    if (type === "pdf") onReady(attachment);
    else {
      readAsDataUrl(file).then(
        (previewUrl) => onReady({ ...attachment, previewUrl }),
        (error) => console.warn("An image could not be read:", error),
      );
    }
  }
}

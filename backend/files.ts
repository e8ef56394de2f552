import type { Ids } from "./ids";

export const FILES_PATH = "/api/files";

/** Uploaded and generated files. A plain link or an `<img>` sends no token, so the address is the secret. */
export class Files {
  private readonly byKey = new Map<string, File>();

  constructor(
    private readonly ids: Ids,
    private readonly address: () => string,
  ) {}

  /** Answers the whole address under which the file opens from now on. */
  keep(file: File): string {
    const key = this.ids.key();
    this.byKey.set(key, file);
    return `${this.address()}${FILES_PATH}/${key}`;
  }

  /** By its address or by its key alone. */
  find(url: string): File | undefined {
    return this.byKey.get(keyIn(url));
  }

  drop(url: string): void {
    this.byKey.delete(keyIn(url));
  }
}

const keyIn = (url: string) => url.slice(url.lastIndexOf("/") + 1);

/** What a browser only shows or plays. No "+xml": an SVG picture can carry a script. */
const HARMLESS = /^(application\/pdf|image\/(png|jpeg|gif|webp|avif|heic)|(audio|video)\/[a-z0-9-]+)$/;

/** Hands a file out. Its type is the uploader's word, so all but the harmless ones are only downloaded. */
export function fileAnswer(file: File): Response {
  const type = file.type.split(";")[0]!.trim();
  const shown = HARMLESS.test(type);
  const name = Buffer.from(file.name.slice(-200)).toString("hex").replace(/../g, "%$&");
  return new Response(file, {
    headers: {
      "Content-Type": shown ? type : "application/octet-stream",
      "Content-Disposition": `${shown ? "inline" : "attachment"}; filename*=UTF-8''${name}`,
      "Cache-Control": "private, no-cache",
    },
  });
}

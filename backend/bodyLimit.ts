import type { MiddlewareHandler } from "hono";
import { refuse } from "./api";

export const MEGABYTE = 1024 * 1024;

const tooLarge = () => refuse(413, "El contenido es demasiado grande.");

/** Refuses a body before it fills the memory. A form may carry several files of 10 MB. */
export const limitBody: MiddlewareHandler = async (c, next) => {
  const isForm = c.req.header("Content-Type")?.startsWith("multipart/form-data");
  const limit = (isForm ? 64 : 4) * MEGABYTE;
  if (Number(c.req.header("Content-Length")) > limit) tooLarge();

  // A body that names no length is counted as it comes.
  const reader = c.req.header("Transfer-Encoding") && c.req.raw.body?.getReader();
  if (reader) {
    const pieces: Uint8Array<ArrayBuffer>[] = [];
    for (let size = 0; ; ) {
      const { value } = await reader.read().catch(() => refuse(400, "El contenido ha llegado incompleto."));
      if (!value) break;
      size += value.length;
      if (size > limit) tooLarge();
      pieces.push(value);
    }
    const { url, method, headers } = c.req.raw;
    c.req.raw = new Request(url, { method, headers, body: new Blob(pieces) });
  }
  await next();
};

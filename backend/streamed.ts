import type { Ask } from "./api";

/** Work takes a while here, as it does in earnest: so many times the pace, which is 0 in tests. */
export const pause = (c: Ask, beats: number) =>
  new Promise((resolve) => setTimeout(resolve, beats * c.var.pace));

/** Each piece arrives after so many times the pace. */
function stream(
  c: Ask,
  pieces: Iterable<string>,
  beats: number,
  contentType: string,
  headers: Record<string, string>,
) {
  const encoder = new TextEncoder();
  const next = pieces[Symbol.iterator]();
  const body = new ReadableStream<Uint8Array>({
    async pull(controller) {
      const piece = next.next();
      if (piece.done) return controller.close();
      await pause(c, beats);
      controller.enqueue(encoder.encode(piece.value));
    },
  });
  return new Response(body, {
    headers: {
      "Content-Type": contentType,
      "Cache-Control": "no-store",
      // Otherwise the first words would wait for one another.
      "Transfer-Encoding": "chunked",
      ...headers,
    },
  });
}

/** Answers with a text that arrives word by word, as the assistant speaks. */
export function streamText(c: Ask, text: string, headers: Record<string, string> = {}): Response {
  return stream(c, text.match(/\S+\s*/g) ?? [], 1, "text/plain; charset=utf-8", headers);
}

/** Answers with one JSON record a line, each the end of a step that takes a while. */
export function streamLines(c: Ask, records: object[], headers: Record<string, string> = {}): Response {
  const lines = records.map((record) => `${JSON.stringify(record)}\n`);
  return stream(c, lines, 30, "application/x-ndjson", headers);
}

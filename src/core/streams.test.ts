import { expect, test } from "vitest";
import { readJsonLines, readTextStream } from "./streams";

/** An answer that arrives in pieces of so many bytes. */
function inPieces(text: string, size: number): Response {
  const bytes = new TextEncoder().encode(text);
  let sent = 0;
  return new Response(
    new ReadableStream({
      pull(controller) {
        if (sent >= bytes.length) return controller.close();
        controller.enqueue(bytes.slice(sent, sent + size));
        sent += size;
      },
    }),
  );
}

test("characters cut in two arrive whole", async () => {
  let text = "";
  await readTextStream(inPieces("Sí, mañana 👩🏽‍⚕️", 3), (piece) => {
    text += piece;
  });
  expect(text).toBe("Sí, mañana 👩🏽‍⚕️");
});

test("lines cut in two arrive whole, the last without its line feed, and one that is no JSON is passed over", async () => {
  const lines: unknown[] = [];
  await readJsonLines(inPieces('{"stage":"léido"}\nnada\n\n{"result":1}', 4), (line) => lines.push(line));
  expect(lines).toEqual([{ stage: "léido" }, { result: 1 }]);
});

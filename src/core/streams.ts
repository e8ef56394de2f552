/** Reads the backend's JSON: a null field is absent, like one never sent. Lists keep their nulls, and so their places. */
export function parseAnswer<T>(text: string): T {
  return JSON.parse(text, function (_field, value) {
    return value ?? (Array.isArray(this) ? null : undefined);
  });
}

/** Reads a plain text answer piece by piece; a character cut in two arrives whole. */
export async function readTextStream(response: Response, onPiece: (piece: string) => void): Promise<void> {
  const reader = response.body?.getReader();
  if (!reader) return;
  const decoder = new TextDecoder();
  for (;;) {
    const { done, value } = await reader.read();
    const piece = done ? decoder.decode() : decoder.decode(value, { stream: true });
    if (piece) onPiece(piece);
    if (done) return;
  }
}

/** Reads an answer line by line. A line cut in two arrives whole, and the last one needs no line feed. */
export async function readLines(response: Response, onLine: (line: string) => void): Promise<void> {
  let rest = "";
  const take = (line: string) => {
    if (line.trim()) onLine(line);
  };
  await readTextStream(response, (piece) => {
    const lines = (rest + piece).split("\n");
    rest = lines.pop()!;
    lines.forEach(take);
  });
  take(rest);
}

/** Reads an answer of one JSON value a line; a line that is no JSON is passed over. */
export function readJsonLines<T>(response: Response, onLine: (value: T) => void): Promise<void> {
  return readLines(response, (line) => {
    let value: T;
    try {
      value = parseAnswer<T>(line);
    } catch {
      return;
    }
    if (value !== undefined) onLine(value);
  });
}

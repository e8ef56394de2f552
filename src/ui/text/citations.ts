/** Cuts a text at its marks "[1]", "[2]"… A mark for which `cite` has nothing stays text. */
export const splitAtCitations = <Cited>(text: string, cite: (number: number) => Cited | undefined) =>
  text
    .split(/(\[\d+\])/)
    .filter(Boolean)
    .map((piece) => (/^\[\d+\]$/.test(piece) ? (cite(Number(piece.slice(1, -1))) ?? piece) : piece));

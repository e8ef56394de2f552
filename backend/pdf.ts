/** Characters of a text as a PDF string writes them; what the standard fonts lack becomes a question mark. */
function pdfString(text: string): string {
  // Spreading splits by code point, so an emoji gives one question mark and not two.
  const bytes = [...text].map((character) => {
    const code = character.codePointAt(0)!;
    return code < 256 ? code : ({ "€": 128, "–": 150, "—": 151, "•": 149 }[character] ?? 63);
  });
  // Written in hexadecimal, brackets and backslashes need no escaping: "Año" becomes <41f16f>.
  return `<${Buffer.from(bytes).toString("hex")}>`;
}

const WIDTH = 88;

/**
 * Breaks at spaces only, so a word longer than the width stays whole on its row. An empty line
 * gives one empty row and so remains as a gap.
 */
function wrap(line: string): string[] {
  const rows = [""];
  for (const word of line.split(" ")) {
    const row = rows.at(-1)!;
    // The space counts too: after a row of 80 characters a word of 7 still fits, making 88, and
    // one of 8 starts a new row.
    if (row && row.length + word.length >= WIDTH) rows.push(word);
    else rows[rows.length - 1] = row ? `${row} ${word}` : word;
  }
  return rows;
}

/** A document of one page: a title and lines of text. */
export function pdfOf(title: string, lines: string[]): Uint8Array<ArrayBuffer> {
  const rows = lines.flatMap(wrap);
  const text = [
    `BT /F2 18 Tf 56 770 Td ${pdfString(title)} Tj ET`,
    `BT /F1 11 Tf 16 TL 56 735 Td ${rows.map((row) => `${pdfString(row)} Tj T*`).join(" ")} ET`,
  ].join("\n");
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  // The place in this list is the object's number, counted from 1. References such as `4 0 R`
  // depend on this order.
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    "<< /Type /Pages /Kids [3 0 R] /Count 1 >>",
    "<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>",
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    font("Helvetica"),
    font("Helvetica-Bold"),
  ];
  let file = "%PDF-1.4\n";
  // The table at the end needs byte positions, while `length` counts characters. They agree
  // because the texts are in hexadecimal and the rest is ASCII.
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(place).padStart(10, "0");
  });
  const start = file.length;
  // One more than the objects, for the free entry 0 that opens the table. Its entries have a fixed
  // width, hence the padding to ten digits.
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.map((place) => `${place} 00000 n \n`).join("")}`;
  file += `trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`;
  return new TextEncoder().encode(file);
}

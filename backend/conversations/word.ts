/*
 * Writes a report as a small Word file and reads the text back out of an uploaded one. Such a file
 * is a ZIP archive of XML parts: wordFileOf turns lines into paragraphs and packs them, while
 * textOfWordFile has unzipped fetch the main part, then turns paragraph ends back into line
 * breaks.
 */
import { inflateRawSync } from "node:zlib";
import { zipOf } from "../account/archive";
import { MEGABYTE } from "../bodyLimit";

const SCHEMAS = "http://schemas.openxmlformats.org";
const WORD = "application/vnd.openxmlformats-officedocument.wordprocessingml.document";
const TEXT_PART = "word/document.xml";
const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'" };

/** A Word file with one paragraph for each line. */
export function wordFileOf(text: string, name: string): File {
  const paragraphs = text.split(/\r?\n/).map((line) => {
    // The ampersand goes first; otherwise the "&lt;" made from "<" would become "&amp;lt;".
    const written = line.replaceAll("&", "&amp;").replaceAll("<", "&lt;").replaceAll(">", "&gt;");
    // A line ending in a colon is taken for a heading and set in bold.
    const look = line.endsWith(":") ? "<w:rPr><w:b/></w:rPr>" : "";
    return `<w:p><w:r>${look}<w:t xml:space="preserve">${written}</w:t></w:r></w:p>`;
  });
  const xml = (content: string) => `<?xml version="1.0" encoding="UTF-8"?>${content}`;
  const archive = zipOf({
    "[Content_Types].xml": xml(
      `<Types xmlns="${SCHEMAS}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/${TEXT_PART}" ContentType="${WORD}.main+xml"/></Types>`,
    ),
    "_rels/.rels": xml(
      `<Relationships xmlns="${SCHEMAS}/package/2006/relationships"><Relationship Id="text" Type="${SCHEMAS}/officeDocument/2006/relationships/officeDocument" Target="${TEXT_PART}"/></Relationships>`,
    ),
    [TEXT_PART]: xml(
      `<w:document xmlns:w="${SCHEMAS}/wordprocessingml/2006/main"><w:body>${paragraphs.join("")}</w:body></w:document>`,
    ),
  });
  return new File([new Uint8Array(archive)], name, { type: WORD });
}

/** The text of a Word file; "" when it is none. */
export async function textOfWordFile(file: File): Promise<string> {
  try {
    // Paragraph ends become line breaks before the tags are dropped, and entities are decoded
    // last, so that a written "&lt;b&gt;" is not removed as a tag.
    return unzipped(Buffer.from(await file.arrayBuffer()), TEXT_PART)
      .replace(/<\/w:p>|<w:br\/>/g, "\n")
      .replace(/<[^<>]*>/g, "")
      .replace(/&(\w+);/g, (entity, name: string) => ENTITIES[name] ?? entity)
      .trim();
  } catch {
    return "";
  }
}

/** Fails on what is no ZIP archive or lacks the part. */
function unzipped(archive: Buffer, part: string): string {
  // The directory stands at the end, and each of its entries has 46 bytes before the name.
  const entry = archive.lastIndexOf(Buffer.from(part)) - 46;
  // If the name is not found, entry is -47 and this read throws, which textOfWordFile answers with
  // "".
  const place = archive.readUInt32LE(entry + 42);
  const start = place + 30 + archive.readUInt16LE(place + 26) + archive.readUInt16LE(place + 28);
  // The packed size comes from the directory, because an archive written as a stream may have 0 in
  // the local header.
  const packed = archive.subarray(start, start + archive.readUInt32LE(entry + 20));
  const isStored = archive.readUInt16LE(entry + 10) === 0;
  // Beyond the limit inflating throws, so a small upload cannot unpack into something huge.
  return String(isStored ? packed : inflateRawSync(packed, { maxOutputLength: 4 * MEGABYTE }));
}

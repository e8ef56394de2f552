import { crc32 } from "node:zlib";

/** A ZIP archive of texts and files that are stored as they are. */
export function zipOf(files: Record<string, string | Uint8Array>): Buffer {
  const entries: Buffer[] = [];
  const directory: Buffer[] = [];
  let position = 0;
  for (const [name, stored] of Object.entries(files)) {
    const path = Buffer.from(name);
    const content = Buffer.from(stored);
    // From "version needed" to "extra field length": the same in both headers.
    const facts = Buffer.alloc(26);
    facts.writeUInt16LE(20, 0);
    facts.writeUInt16LE(0x0800, 2);
    facts.writeUInt16LE(0x21, 8);
    facts.writeUInt32LE(crc32(content), 10);
    facts.writeUInt32LE(content.length, 14);
    facts.writeUInt32LE(content.length, 18);
    facts.writeUInt16LE(path.length, 22);

    const place = Buffer.alloc(14);
    place.writeUInt32LE(position, 10);
    directory.push(Buffer.from("PK\x01\x02\x14\x00"), facts, place, path);
    const entry = Buffer.concat([Buffer.from("PK\x03\x04"), facts, path, content]);
    entries.push(entry);
    position += entry.length;
  }
  const index = Buffer.concat(directory);
  const end = Buffer.alloc(18);
  end.writeUInt16LE(entries.length, 4);
  end.writeUInt16LE(entries.length, 6);
  end.writeUInt32LE(index.length, 8);
  end.writeUInt32LE(position, 12);
  return Buffer.concat([...entries, index, Buffer.from("PK\x05\x06"), end]);
}

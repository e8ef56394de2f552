// Draws the pictures in this folder to the files the site serves. pictures.json names each file,
// its drawing and its size in pixels; a "quality" stands with the soft ones that need a lossy format.
//   node pictures/render.mjs            every picture
//   node pictures/render.mjs emblem     only those whose source or file name contains "emblem"
// Needs Chromium on the PATH, or its address in CHROMIUM.
import { spawn } from "node:child_process";
import { mkdtemp, mkdir, readFile, rm, writeFile } from "node:fs/promises";
import { createServer } from "node:http";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { crc32, deflateSync } from "node:zlib";

const sources = dirname(fileURLToPath(import.meta.url));
const site = join(sources, "../public");
const only = process.argv[2] ?? "";

const table = JSON.parse(await readFile(join(sources, "pictures.json"), "utf8"));
const jobs = table.filter(({ source, file }) => source.includes(only) || file.includes(only));

// A drawing names shared parts as "parts.svg#head". The canvas draws each picture on its own,
// so the parts travel inside it.
const parts = (await readFile(join(sources, "parts.svg"), "utf8")).replace(/^[^]*?<svg[^>]*>|<\/svg>\s*$/g, "");
async function drawing({ source }) {
  const svg = await readFile(join(sources, source), "utf8");
  return svg.replaceAll("parts.svg#", "#").replace(/<svg[^>]*>/, (tag) => tag + parts);
}

// Runs in the page.
async function draw(jobs) {
  for (const { source, svg, file, width, height, quality } of jobs) {
    const picture = new Image();
    picture.src = URL.createObjectURL(new Blob([svg], { type: "image/svg+xml" }));
    await picture.decode().catch(() => {
      throw new Error(`${source} is not a valid drawing`);
    });
    const canvas = Object.assign(document.createElement("canvas"), { width, height });
    const pen = canvas.getContext("2d");
    pen.drawImage(picture, 0, 0, width, height);
    const type = file.split(".").pop();
    if (!quality) {
      const pixels = pen.getImageData(0, 0, width, height);
      limitColours(new Uint32Array(pixels.data.buffer));
      pen.putImageData(pixels, 0, 0);
    }
    const body =
      type === "png"
        ? pen.getImageData(0, 0, width, height).data
        : await new Promise((done) => canvas.toBlob(done, `image/${type === "jpg" ? "jpeg" : type}`, quality ?? 1));
    await fetch(file, { method: "POST", body });
  }
  await fetch("/", { method: "POST" });
}

/** Flat drawings need few colours; with 160 of them, a lossless picture is the smallest one. */
function limitColours(pixels) {
  const counts = new Map();
  for (const colour of pixels) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  const colours = [...counts].sort(([, a], [, b]) => b - a).map(([colour]) => {
    const alpha = colour >>> 24;
    return { colour, seen: [0, 8, 16].map((shift) => (((colour >>> shift) & 255) * alpha) / 255).concat(alpha) };
  });
  const distance = (a, b) => Math.hypot(...a.seen.map((value, channel) => value - b.seen[channel]));

  // Plain areas keep their colour. Of the mixed ones along the edges, those stay that are far enough apart.
  const plain = new Set(colours.slice(0, 96));
  let palette = colours;
  for (let apart = 8; palette.length > 160; apart *= 1.4) {
    palette = [];
    for (const colour of colours) {
      if (plain.has(colour) || palette.every((kept) => distance(kept, colour) > apart)) palette.push(colour);
    }
  }
  const nearest = (colour) => palette.reduce((a, b) => (distance(b, colour) < distance(a, colour) ? b : a)).colour;
  const shown = new Map(colours.map((colour) => [colour.colour, nearest(colour)]));
  pixels.forEach((colour, at) => (pixels[at] = shown.get(colour)));
}

/** A PNG with a palette. The browser writes only full colours, three times the size. */
function png({ width, height }, pixels) {
  const palette = new Map();
  const rows = Buffer.alloc(height * (width + 1));
  for (let at = 0; at < width * height; at++) {
    const colour = pixels.readUInt32BE(at * 4);
    if (!palette.has(colour)) palette.set(colour, palette.size);
    rows[at + Math.floor(at / width) + 1] = palette.get(colour);
  }
  const chunk = (name, data) => {
    const body = Buffer.concat([Buffer.from(name), Buffer.from(data)]);
    const numbers = Buffer.alloc(8);
    numbers.writeUInt32BE(data.length, 0);
    numbers.writeUInt32BE(crc32(body), 4);
    return Buffer.concat([numbers.subarray(0, 4), body, numbers.subarray(4)]);
  };
  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 3], 8);
  const colours = [...palette.keys()];
  return Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    chunk("IHDR", head),
    chunk("PLTE", colours.flatMap((colour) => [colour >>> 24, (colour >>> 16) & 255, (colour >>> 8) & 255])),
    chunk("tRNS", colours.map((colour) => colour & 255)),
    chunk("IDAT", deflateSync(rows, { level: 9 })),
    chunk("IEND", []),
  ]);
}

const profile = await mkdtemp(join(tmpdir(), "pictures-"));
const server = createServer(async (request, response) => {
  if (request.method === "GET") {
    const drawn = await Promise.all(jobs.map(async (job) => ({ ...job, svg: await drawing(job) })));
    const data = JSON.stringify(drawn).replaceAll("<", "\\u003c");
    response.setHeader("Content-Type", "text/html; charset=utf-8");
    return response.end(`<!doctype html><script>${limitColours}\n${draw}\ndraw(${data}).catch(({ message }) => fetch("/", { method: "POST", body: message }))</script>`);
  }
  const chunks = [];
  for await (const chunk of request) chunks.push(chunk);
  response.end();
  const body = Buffer.concat(chunks);
  if (request.url === "/") {
    if (body.length) {
      console.error(body.toString());
      process.exitCode = 1;
    }
    return browser.kill();
  }
  const picture = request.url.endsWith(".png") ? png(jobs.find(({ file }) => file === request.url), body) : body;
  const target = join(site, request.url);
  await mkdir(dirname(target), { recursive: true });
  await writeFile(target, picture);
  console.log(`${(picture.length / 1024).toFixed(1).padStart(7)} KB  ${request.url}`);
});
await new Promise((ready) => server.listen(0, "127.0.0.1", ready));

const browser = spawn(
  process.env.CHROMIUM ?? "chromium",
  ["--headless", "--no-sandbox", "--disable-gpu", `--user-data-dir=${profile}`, `http://127.0.0.1:${server.address().port}/`],
  { stdio: "ignore" },
);
await new Promise((closed) => browser.on("close", closed));
server.close();
await rm(profile, { recursive: true, force: true });

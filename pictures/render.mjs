// Draws the pictures in this folder to the files the site serves.
//   node pictures/render.mjs            every picture
//   node pictures/render.mjs emblem     only those whose source or file name contains "emblem"
// Needs Chromium on the PATH, or its address in CHROMIUM.
import { spawn } from "node:child_process";
import { mkdtemp, mkdir, readFile, rm, writeFile } from "node:fs/promises";
import { createServer } from "node:http";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

const sources = dirname(fileURLToPath(import.meta.url));
const site = join(sources, "../public");
const only = process.argv[2] ?? "";

const table = JSON.parse(await readFile(join(sources, "pictures.json"), "utf8"));
const jobs = table.filter(({ source, file }) => source.includes(only) || file.includes(only));

// A drawing names shared parts as "parts.svg#head". The canvas draws each picture on its own,
// so the parts travel inside it.
const parts = (await readFile(join(sources, "parts.svg"), "utf8")).replace(/^[^]*?<svg[^>]*>|<\/svg>\s*$/g, "");
async function drawing({ source, show }) {
  const svg = await readFile(join(sources, source), "utf8");
  const shown = show ? `<style>.${show}{display:inline!important}</style>` : "";
  return svg.replaceAll("parts.svg#", "#").replace(/<svg[^>]*>/, (tag) => tag + parts + shown);
}

// Runs in the page.
async function draw(jobs) {
  for (const { svg, file, width, height, quality } of jobs) {
    const picture = new Image();
    picture.src = URL.createObjectURL(new Blob([svg], { type: "image/svg+xml" }));
    await picture.decode();
    const canvas = Object.assign(document.createElement("canvas"), { width, height });
    const pen = canvas.getContext("2d");
    pen.drawImage(picture, 0, 0, width, height);
    const type = { png: "image/png", webp: "image/webp", jpg: "image/jpeg" }[file.split(".").pop()];
    const body = await new Promise((done) => canvas.toBlob(done, type, quality));
    await fetch(file, { method: "POST", body });
  }
  await fetch("/", { method: "POST" });
}

const profile = await mkdtemp(join(tmpdir(), "pictures-"));
const server = createServer(async (request, response) => {
  if (request.method === "GET") {
    const drawn = await Promise.all(jobs.map(async (job) => ({ ...job, svg: await drawing(job) })));
    const data = JSON.stringify(drawn).replaceAll("<", "\\u003c");
    response.setHeader("Content-Type", "text/html; charset=utf-8");
    return response.end(`<!doctype html><script>${draw}\ndraw(${data})</script>`);
  }
  const chunks = [];
  for await (const chunk of request) chunks.push(chunk);
  response.end();
  if (request.url === "/") return browser.kill();
  const picture = Buffer.concat(chunks);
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

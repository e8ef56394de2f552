import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { promisify } from "node:util";
import { brotliCompress, gzip } from "node:zlib";

export const root = fileURLToPath(new URL("..", import.meta.url));
const shared = ["src", "vite.config.ts", "package-lock.json"];

export const site = join(root, ".build/site");
export const siteWithAllFeatures = join(root, ".build/site-with-all-features");
export const backend = join(root, ".build/backend");
/** Keeps the key of the session tokens, so that a restart signs nobody out. */
export const tokenKey = join(root, ".build/token-key");

/** Builds the application. `features` are the switched ones, as `VITE_FEATURES` names them. */
export async function buildSite(outDir = site, features = process.env.VITE_FEATURES ?? "") {
  process.env.VITE_FEATURES = features;
  await ifChanged(outDir, ["index.html", "public", ...shared], async ({ build }) => {
    await build({ root, logLevel: "warn", build: { outDir, emptyOutDir: true } });
    await compressFiles(outDir);
  });
}

/** Bundles the stand-in backend, since Node.js runs no TypeScript by itself. */
export function buildBackend() {
  return ifChanged(backend, ["backend", ...shared], ({ build }) =>
    build({
      root,
      logLevel: "warn",
      build: {
        ssr: true,
        outDir: backend,
        emptyOutDir: true,
        copyPublicDir: false,
        rolldownOptions: { input: ["backend/main.ts", "backend/server.ts"] },
      },
    }),
  );
}

/** Builds unless the last build was made of the same sources and settings. */
async function ifChanged(outDir, sources, build) {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  const state = JSON.stringify([settings.sort(), sources.map((source) => fileStates(join(root, source)))]);
  const fingerprint = createHash("sha256").update(state).digest("hex");
  const stamp = `${outDir}.stamp`;
  if (existsSync(outDir) && existsSync(stamp) && readFileSync(stamp, "utf8") === fingerprint) return;

  // Otherwise a NODE_ENV of the shell could put React's development build into the site.
  process.env.NODE_ENV = "production";
  await build(await import("vite"));
  mkdirSync(dirname(stamp), { recursive: true });
  writeFileSync(stamp, fingerprint);
}

function fileStates(path) {
  const state = statSync(path);
  if (!state.isDirectory()) return [path, state.size, state.mtimeMs];
  return readdirSync(path).map((name) => fileStates(join(path, name)));
}

/** The hosting sends these instead of compressing at every request. */
async function compressFiles(directory) {
  const files = readdirSync(directory, { recursive: true })
    .filter((name) => /\.(js|css|html|json|svg|txt)$/.test(name))
    .map((name) => join(directory, name));
  await Promise.all(
    files.map(async (file) => {
      const content = await readFile(file);
      await writeFile(`${file}.br`, await promisify(brotliCompress)(content));
      await writeFile(`${file}.gz`, await promisify(gzip)(content));
    }),
  );
}

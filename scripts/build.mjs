import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { fileURLToPath } from "node:url";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

export const root = fileURLToPath(new URL("..", import.meta.url));
const shared = ["src", "vite.config.ts", "package-lock.json"];

export const site = join(root, ".build/site");
export const backend = join(root, ".build/backend");
/** Keeps the key of the session tokens, so that a restart signs nobody out. */
export const tokenKey = join(root, ".build/token-key");

/** Builds the application as it is served: with the features that `VITE_FEATURES` names. */
export function buildSite() {
  return buildApplication(site, constants.BROTLI_MAX_QUALITY);
}

export function testSite(allFeatures = false) {
  return join(root, allFeatures ? ".build/test-site-with-all-features" : ".build/test-site");
}

/** The same for the tests, but hardly compressed: the highest compression takes most of a build's time. */
export function buildTestSite(allFeatures = false) {
  process.env.VITE_FEATURES = allFeatures ? "true" : "";
  process.env.VITE_MAP_KEY = allFeatures ? "test-map-key" : "";
  return buildApplication(testSite(allFeatures), 1);
}

function buildApplication(outDir, compression) {
  return ifChanged(outDir, ["index.html", "public", ...shared], async ({ build }) => {
    await build({
      root,
      logLevel: "warn",
      build: { outDir, emptyOutDir: true, reportCompressedSize: false },
    });
    await compressFiles(outDir, compression);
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
  const unlock = await lock(`${outDir}.lock`);
  try {
    if (existsSync(outDir) && existsSync(stamp) && readFileSync(stamp, "utf8") === fingerprint) return;
    rmSync(stamp, { force: true });
    // Otherwise a NODE_ENV of the shell could put React's development build into the site.
    process.env.NODE_ENV = "production";
    await build(await import("vite"));
    writeFileSync(stamp, fingerprint);
  } finally {
    unlock();
  }
}

/** Several test workers may ask for one build at once: the first makes it, the others wait. */
async function lock(file) {
  mkdirSync(dirname(file), { recursive: true });
  const unlock = () => rmSync(file, { force: true });
  for (;;) {
    try {
      writeFileSync(file, String(process.pid), { flag: "wx" });
      return unlock;
    } catch (error) {
      if (error.code !== "EEXIST") throw error;
      if (isAbandoned(file)) unlock();
      await pause(100);
    }
  }
}

function isAbandoned(lockFile) {
  try {
    // Signal 0 only asks whether the process is there.
    process.kill(Number(readFileSync(lockFile, "utf8")), 0);
    return false;
  } catch (error) {
    return error.code === "ESRCH";
  }
}

function fileStates(path) {
  const state = statSync(path);
  if (!state.isDirectory()) return [path, state.size, state.mtimeMs];
  return readdirSync(path).map((name) => fileStates(join(path, name)));
}

/** The hosting sends these instead of compressing at every request. */
async function compressFiles(directory, quality) {
  const params = { [constants.BROTLI_PARAM_QUALITY]: quality };
  const files = readdirSync(directory, { recursive: true })
    .filter((name) => /\.(js|css|html|json|svg|txt)$/.test(name))
    .map((name) => join(directory, name));
  await Promise.all(
    files.map(async (file) => {
      const content = await readFile(file);
      await writeFile(`${file}.br`, await promisify(brotliCompress)(content, { params }));
      await writeFile(`${file}.gz`, await promisify(gzip)(content));
    }),
  );
}

import { mkdirSync } from "node:fs";
import { basename, join } from "node:path";
import { fileURLToPath } from "node:url";
import { build } from "vite";
import { test } from "./fixture";

const repository = fileURLToPath(new URL("..", import.meta.url));

/** Serves the pages of this folder in place of the application, for the tests of one file. */
export function serveOwnPages(folder: URL) {
  const root = fileURLToPath(folder);
  const site = join(repository, ".build", basename(root));
  // A backend starts on it before the pages are built.
  mkdirSync(site, { recursive: true });
  // In one worker: the pages are built once.
  test.describe.configure({ mode: "default" });
  test.use({ site });
  test.beforeAll(() =>
    build({
      root,
      configFile: join(repository, "vite.config.ts"),
      logLevel: "warn",
      build: { outDir: site, emptyOutDir: true },
    }),
  );
}

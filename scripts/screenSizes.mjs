import { readdirSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";

const ALWAYS = /(?:from|import)\s*["'`]\.\/([^"'`]+\.js)["'`]/g;
const ON_DEMAND = /import\(\s*["'`]\.\/([^"'`]+\.js)["'`]/g;

/**
 * For everything that a built site fetches on demand: the kilobytes that are transferred for it,
 * with all that it imports and the start-up scripts don't hold. The largest come first.
 */
export function screenSizes(site) {
  const folder = join(site, "hashed");
  const named = (pattern, file) =>
    [...readFileSync(join(folder, file), "utf8").matchAll(pattern)].map(([, name]) => name);

  function withImports(file) {
    const files = new Set([file]);
    for (const next of files) for (const name of named(ALWAYS, next)) files.add(name);
    return [...files];
  }

  const [, entry] = /src="\/hashed\/([^"]+\.js)"/.exec(readFileSync(join(site, "index.html"), "utf8"));
  const atStart = withImports(entry);
  const scripts = readdirSync(folder).filter((file) => file.endsWith(".js"));
  return [...new Set(scripts.flatMap((file) => named(ON_DEMAND, file)))]
    .map((file) => ({
      name: file.replace(/-[\w-]{8}\.js$/, ""),
      kilobytes: withImports(file)
        .filter((name) => !atStart.includes(name))
        .reduce((sum, name) => sum + statSync(join(folder, `${name}.br`)).size / 1000, 0),
    }))
    .sort((a, b) => b.kilobytes - a.kilobytes);
}

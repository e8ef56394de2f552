import { execFile } from "node:child_process";
import { promisify } from "node:util";
import { buildBackend, buildTestSite } from "../scripts/build.mjs";

/** Brings what the tests open up to date, so that a single test can be run by itself. */
export default async function build() {
  await Promise.all([buildTestSite(), buildBackend()]);
}

let withAllFeatures: Promise<unknown> | undefined;

/** Built when a test first asks for it, and in a process of its own: a build changes the environment. */
export function buildSiteWithAllFeatures() {
  const script = JSON.stringify(new URL("../scripts/build.mjs", import.meta.url));
  withAllFeatures ??= promisify(execFile)(process.execPath, [
    "--eval",
    `import(${script}).then((builds) => builds.buildTestSite(true))`,
  ]);
  return withAllFeatures;
}

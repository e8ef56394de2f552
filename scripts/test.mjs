import { spawnSync } from "node:child_process";
import { existsSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { requireChromium } from "./chromium.mjs";
import { installPackages } from "./packages.mjs";

const root = fileURLToPath(new URL("..", import.meta.url));
const results = mkdtempSync(join(tmpdir(), "telau-tests-"));
const total = { passed: 0, failed: 0 };
/** The tests that passed only at a second try. */
const flaky = [];

installPackages();
const chromium = requireChromium();

check("Types", "tsc", "--noEmit");
check("Lint and imports", "biome", "check", "--error-on-warnings");
tests("Rules", ["vitest", "run", "--reporter=default", "--reporter=json"], (report) => ({
  passed: report.numPassedTests,
  failed: report.numFailedTests,
}));
tests("Screens", ["playwright", "test", "--reporter=line,json"], ({ stats, suites }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
  flaky: flakyIn(suites),
}));

rmSync(results, { recursive: true });
if (flaky.length > 0)
  console.log(`\nPassed only at a second try, and to be mended:\n  ${flaky.join("\n  ")}`);
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 ? 1 : 0;

function run(title, [command, ...words], environment) {
  console.log(`\n${title}`);
  const { status } = spawnSync(join(root, "node_modules/.bin", command), words, {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
    env: { ...process.env, NODE_ENV: "test", CHROMIUM: chromium, ...environment },
  });
  return status === 0;
}

function check(title, ...words) {
  if (!run(title, words)) total.failed++;
}

/** Adds the counts of a run's report. Whatever else goes wrong counts as one failure. */
function tests(title, words, countsOf) {
  const file = join(results, `${title}.json`);
  const reportTo = words[0] === "vitest" ? [`--outputFile=${file}`] : [];
  const succeeded = run(title, [...words, ...reportTo], { PLAYWRIGHT_JSON_OUTPUT_FILE: file });
  const counts = existsSync(file)
    ? countsOf(JSON.parse(readFileSync(file, "utf8")))
    : { passed: 0, failed: 1 };
  total.passed += counts.passed;
  total.failed += counts.failed || (succeeded ? 0 : 1);
  flaky.push(...(counts.flaky ?? []));
}

function flakyIn(suites = []) {
  return suites.flatMap((suite) => [
    ...suite.specs
      .filter(({ tests }) => tests.some(({ status }) => status === "flaky"))
      .map(({ file, line, title }) => `tests/${file}:${line} ${title}`),
    ...flakyIn(suite.suites),
  ]);
}

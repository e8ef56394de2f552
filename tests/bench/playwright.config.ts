import { defineConfig } from "@playwright/test";
import tests from "../../playwright.config";

/** `npm run bench:screens`: one screen at a time, with the tests' fixture. It prints figures and judges none. */
export default defineConfig({
  ...tests,
  testDir: ".",
  testMatch: "*.bench.ts",
  outputDir: "../../.build/bench-results",
  globalSetup: "../build.ts",
  workers: 1,
  retries: 0,
  timeout: 600_000,
  reporter: "dot",
});

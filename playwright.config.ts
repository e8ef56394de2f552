import { defineConfig } from "@playwright/test";
import { chromiumArguments, findChromium } from "./scripts/chromium.mjs";

export default defineConfig({
  testDir: "tests",
  outputDir: ".build/test-results",
  globalSetup: "./tests/build.ts",
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A shared machine may stall for seconds; what passes only at a second try is reported as flaky.
  retries: process.env.CI ? 2 : 0,
  // Only what fails ever waits this long.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: "line",
  use: {
    launchOptions: {
      executablePath: findChromium(),
      args: chromiumArguments,
    },
    locale: "es-ES",
    timezoneId: "Europe/Madrid",
    serviceWorkers: "block",
    screenshot: "only-on-failure",
  },
});

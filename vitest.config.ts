import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

/** The rules' tests: plain functions, no browser. Screens are tested in `tests/`. */
export default defineConfig({
  resolve: { alias: { "@": fileURLToPath(new URL("./src", import.meta.url)) } },
  test: {
    include: ["src/**/*.test.ts", "backend/**/*.test.ts"],
    // Only what fails ever waits this long; a busy machine takes more than the usual five seconds.
    testTimeout: 60_000,
  },
});

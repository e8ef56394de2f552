import { fileURLToPath } from "node:url";
import tailwindcss from "@tailwindcss/vite";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";
import { buildTarget } from "./scripts/floor.mjs";

export default defineConfig({
  plugins: [react(), tailwindcss()],
  resolve: { alias: { "@": fileURLToPath(new URL("./src", import.meta.url)) } },
  // The catalogs are looked up by key: thousands of named exports would only make them larger.
  json: { namedExports: false },
  build: {
    target: buildTarget,
    // Hashed files have a directory of their own: the hosting lets browsers keep them for ever.
    assetsDir: "hashed",
    // What the first screen needs is one file on purpose; `npm run bench:start` watches its size.
    chunkSizeWarningLimit: 1000,
  },
});

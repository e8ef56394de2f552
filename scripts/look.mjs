import { spawnSync } from "node:child_process";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { requireChromium } from "./chromium.mjs";
import { installPackages } from "./packages.mjs";

const root = fileURLToPath(new URL("..", import.meta.url));
installPackages();

const { status } = spawnSync(
  join(root, "node_modules/.bin/playwright"),
  ["test", "tests/walk/walk.spec.ts", `--workers=${process.env.WORKERS ?? 2}`, "--reporter=dot"],
  {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
    env: { ...process.env, CHROMIUM: requireChromium(), LOOK: JSON.stringify(process.argv.slice(2)) },
  },
);
console.log("The pictures are in .build/looks/<room>/<place>.<look>.png");
process.exitCode = status ?? 1;

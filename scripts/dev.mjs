import { createServer as createProbe } from "node:net";
import { join } from "node:path";
import { installPackages } from "./packages.mjs";
import { addressOf, chosenPort, explain } from "./ports.mjs";

const port = chosenPort();
const host = process.env.HOST || "127.0.0.1";
installPackages();
const { createServer } = await import("vite");
const { root, tokenKey } = await import("./build.mjs");

/** Vite only says that a port is taken, not in a form that can be told from other errors. */
await new Promise((resolve, reject) => {
  const probe = createProbe().once("error", reject);
  probe.listen(port, host, () => probe.close(resolve));
}).catch((error) => explain(error, port));

// Vite compiles the backend too, so the backend's port is known only after Vite is made.
const api = { target: "", ws: true };
const vite = await createServer({
  root,
  server: { host, port, strictPort: true, proxy: { "/api": api } },
});
const loadBackend = () => vite.ssrLoadModule("/backend/main.ts");
const { addressOn, announce, startBackend } = await loadBackend();
const address = addressOn(host, addressOf(port));
let backend = await startBackend({ port: 0, address, tokenKey });
api.target = `http://127.0.0.1:${backend.port}`;
await vite.listen();
announce(address);

let restarted = Promise.resolve();
vite.watcher.on("change", (file) => {
  if (file.startsWith(join(root, "backend"))) restarted = restarted.then(restartBackend);
});

async function restartBackend() {
  try {
    // Vite hears of the change at the same moment, and would still answer with the old code.
    vite.environments.ssr.moduleGraph.invalidateAll();
    const { startBackend } = await loadBackend();
    await backend.close();
    backend = await startBackend({ port: backend.port, address, tokenKey });
    console.log("The stand-in backend starts afresh.");
  } catch (error) {
    console.error(`The stand-in backend goes on without the change: ${error.message}`);
  }
}

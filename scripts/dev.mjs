import { createServer as createProbe } from "node:net";
import { join } from "node:path";
import { installPackages } from "./packages.mjs";
import { addressOf, chosenPort, explain } from "./ports.mjs";

const port = chosenPort();
installPackages();
const { createServer } = await import("vite");
const { root, tokenKey } = await import("./build.mjs");

/** Vite only says that a port is taken, not in a form that can be told from other errors. */
await new Promise((resolve, reject) => {
  const probe = createProbe().once("error", reject);
  probe.listen(port, "127.0.0.1", () => probe.close(resolve));
}).catch((error) => explain(error, port));

// Vite compiles the backend too, so the backend's port is known only after Vite is made.
const api = { target: "", ws: true };
const vite = await createServer({
  root,
  server: { host: "127.0.0.1", port, strictPort: true, proxy: { "/api": api } },
});
const startBackend = async (backendPort) => {
  const { startBackend, announce } = await vite.ssrLoadModule("/backend/main.ts");
  const backend = await startBackend({ port: backendPort, tokenKey });
  return { ...backend, announce };
};
let backend = await startBackend(0);
api.target = `http://127.0.0.1:${backend.port}`;
await vite.listen();
backend.announce(addressOf(port));

vite.watcher.on("change", async (file) => {
  if (!file.startsWith(join(root, "backend"))) return;
  await backend.close();
  backend = await startBackend(backend.port);
  console.log("The stand-in backend starts afresh.");
});

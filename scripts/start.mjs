import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { installPackages } from "./packages.mjs";
import { addressOf, chosenPort, explain } from "./ports.mjs";

const port = chosenPort();
installPackages();
const { backend, buildBackend, buildSite, site, tokenKey } = await import("./build.mjs");
await buildSite();
await buildBackend();

const { announce, startBackend } = await import(pathToFileURL(join(backend, "main.js")).href);
await startBackend({ port, site, tokenKey }).catch((error) => explain(error, port));
announce(addressOf(port));

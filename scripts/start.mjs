import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { installPackages } from "./packages.mjs";
import { addressOf, chosenPort, explain } from "./ports.mjs";

const port = chosenPort();
const host = process.env.HOST || "127.0.0.1";
installPackages();
const { backend, buildBackend, buildSite, site, tokenKey } = await import("./build.mjs");
await buildSite();
await buildBackend();

const { addressOn, announce, startBackend } = await import(pathToFileURL(join(backend, "main.js")).href);
const address = addressOn(host, addressOf(port));
await startBackend({ port, host, address, site, tokenKey }).catch((error) => explain(error, port));
announce(address);

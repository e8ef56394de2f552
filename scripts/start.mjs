import { installPackages } from "./packages.mjs";

installPackages();
const { buildSite, site } = await import("./build.mjs");
const { addressOf, chosenPort, runBackend } = await import("./runBackend.mjs");

const port = chosenPort();
await buildSite();
await runBackend({ port, address: addressOf(port), site });

import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { backend, buildBackend } from "./build.mjs";

/** The port that `PORT` names, 8000 without it. */
export function chosenPort() {
  const port = Number(process.env.PORT || 8000);
  if (Number.isInteger(port) && port > 0 && port < 65536) return port;
  console.error(`PORT must be a number from 1 to 65535, not "${process.env.PORT}".`);
  process.exit(1);
}

/** Under plain "localhost" the application always asks port 8000; under this name it asks its own port. */
export const addressOf = (port) => `http://${port === 8000 ? "" : "telau."}localhost:${port}`;

export async function runBackend(options) {
  await buildBackend();
  const { start } = await import(pathToFileURL(join(backend, "main.js")).href);
  try {
    return await start({ ...options, keyFile: join(backend, "../token-key") });
  } catch (error) {
    if (error.code !== "EADDRINUSE") throw error;
    console.error(
      `Port ${options.port} is in use. Stop what runs there, or choose another port: PORT=8010 npm start`,
    );
    process.exit(1);
  }
}

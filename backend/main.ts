import { randomBytes } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from "./demoPeople";
import { createBackend } from "./server";

interface Start {
  port: number;
  /** Where the application can be opened. */
  address: string;
  site?: string;
  /** File that keeps the key of the session tokens: a restart signs nobody out. */
  keyFile: string;
}

/** Starts the stand-in backend for people who try TELAU, and tells them how to sign in. */
export async function start({ port, address, site, keyFile }: Start) {
  if (!existsSync(keyFile)) writeFileSync(keyFile, randomBytes(32).toString("hex"), { mode: 0o600 });
  const backend = createBackend({
    site,
    tokenKey: readFileSync(keyFile, "utf8"),
    pace: 40,
    sendMail: ({ to, subject, text }) => console.log(`\nE-mail to ${to}: ${subject}\n${text}\n`),
  });
  await backend.listen(port);

  const width = Math.max(...DEMO_ACCOUNTS.map(({ email }) => email.length));
  console.log(`\nTELAU runs at ${address}\n\nSign in with the password ${DEMO_PASSWORD} as`);
  for (const { email, shows } of DEMO_ACCOUNTS) console.log(`  ${email.padEnd(width)}  ${shows}`);
  console.log("\nCtrl+C stops it. Its data is kept in memory only.");
  return backend;
}

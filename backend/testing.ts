import { onTestFinished } from "vitest";
import { type BackendOptions, createBackend } from "./server";

interface Asking extends RequestInit {
  /** The demonstration account that asks, such as "patient". */
  as?: string;
  json?: unknown;
}

/** For the backend's own tests: one that listens until the test ends. */
export async function runBackend(options?: BackendOptions) {
  const backend = createBackend({ timeZone: "Europe/Madrid", ...options });
  const port = await backend.listen(0);
  onTestFinished(backend.close);

  const tokenOf = (account: string) =>
    backend.people.tokenFor(backend.people.byEmail(`${account}@demo.test`)!);

  /** A request with a body is a POST unless it says otherwise. */
  function ask(path: string, { as, json, body = JSON.stringify(json), headers, ...init }: Asking = {}) {
    return fetch(`http://127.0.0.1:${port}${path.replace(backend.services.address, "")}`, {
      method: body ? "POST" : "GET",
      body,
      headers: { ...(as && { Authorization: `Bearer ${tokenOf(as)}` }), ...headers },
      ...init,
    });
  }
  const read = async (path: string, asking?: Asking) => (await ask(path, asking)).json();

  return { ...backend, port, tokenOf, ask, read };
}

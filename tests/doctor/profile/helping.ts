import type { Page } from "@playwright/test";
import { PNG } from "pngjs";
import type { Route, TestBackend } from "../../backend";

export const button = (page: Pick<Page, "getByRole">, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true });

export const picture = (name: string) => ({
  name,
  mimeType: "image/png",
  buffer: PNG.sync.write(new PNG({ width: 4, height: 4 })),
});

/** Refuses a route until the function that this gives is called. */
export function breakRoute(backend: TestBackend, route: Route): () => void {
  backend.refuse(route, 503);
  return () => backend.answer(route, (_asked, proceed) => proceed());
}

/** What the backend answers a doctor by now. */
export async function readAs(backend: TestBackend, email: string, path: string) {
  const headers = { Authorization: `Bearer ${backend.tokenFor(email)}` };
  return (await fetch(backend.addressForNode + path, { headers })).json();
}

/** The addresses that the map has looked up. */
export function watchGeocoder(page: Page): string[] {
  const searched: string[] = [];
  page.on("request", (request) => {
    const url = new URL(request.url());
    if (url.host.startsWith("nominatim")) searched.push(url.searchParams.get("q") ?? "");
  });
  return searched;
}

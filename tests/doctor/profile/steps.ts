import type { Page } from "@playwright/test";
import type { Route, TestBackend } from "../../backend";

/** Refuses a route until the function that this gives is called. */
export function breakRoute(backend: TestBackend, route: Route): () => void {
  backend.refuse(route, 503);
  return () => backend.restore(route);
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

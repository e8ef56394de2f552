import type { BrowserContext, Request } from "@playwright/test";

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256" width="256" height="256">
  <path fill="#e3ebe4" d="M0 0h256v256H0z"/>
  <path stroke="#fff" stroke-width="6" d="M0 80h256M0 190h256M70 0v256M180 0v256"/>
</svg>`;

const FRAME = `<!doctype html><html lang="es"><title>Otro sitio</title><body style="background:#334">`;

const MADRID = {
  lat: "40.4168",
  lon: "-3.7038",
  display_name: "Madrid, España",
  address: { city: "Madrid", country: "España", country_code: "es" },
};

/**
 * No test reaches the network: map tiles and avatars are one picture, a frame is an empty page, and the
 * geocoder finds Madrid. A test that needs another answer gives it with `page.route`, which goes first.
 */
export async function answerOutsideHosts(context: BrowserContext) {
  await context.route(/^https:/, (route) => {
    const answer = answerTo(route.request());
    return answer ? route.fulfill(answer) : route.abort();
  });
}

function answerTo(request: Request) {
  if (request.resourceType() === "image") return { contentType: "image/svg+xml", body: PICTURE };
  if (request.resourceType() === "document") return { contentType: "text/html", body: FRAME };
  const { pathname } = new URL(request.url());
  if (pathname === "/reverse") return { json: MADRID };
  if (pathname === "/search") return { json: [MADRID] };
}

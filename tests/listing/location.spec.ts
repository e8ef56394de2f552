import type { Route } from "@playwright/test";
import { expect, test } from "../fixture";
import { serveOwnPages } from "../ownPages";

serveOwnPages(new URL("practice", import.meta.url));

test("the pin follows a typed address after a pause, and never undoes a point set by hand", async ({
  page,
}) => {
  const searches: Route[] = [];
  const asked = () => searches.map((route) => new URL(route.request().url()).searchParams.get("q"));
  await page.route("**/search?*", (route) => void searches.push(route));
  await page.clock.install();
  await page.goto("/");
  const [address, point, map] = [
    page.getByLabel("Address"),
    page.getByLabel("Point"),
    page.locator(".leaflet-container"),
  ];
  const aPause = () => page.clock.runFor(1100);
  await expect(page.locator(".leaflet-marker-icon")).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);

  // Neither the address that it opened with nor one typed under exact coordinates is searched.
  await page.getByLabel("Precise").check();
  await address.fill("Calle Exacta 2");
  await page.getByLabel("Precise").uncheck();
  await aPause();
  await address.fill("Calle Ma");
  await page.clock.runFor(800);
  await address.fill("Calle Mayor 3");
  await aPause();
  await expect.poll(asked).toEqual(["Calle Mayor 3, Madrid"]);
  await searches[0]!.fulfill({ json: [{ lat: "40.41234567", lon: "-3.7" }] });
  await expect(point).toHaveText("40.412346 -3.7");
  await expect(page.getByText("Ubicación aproximada: Madrid")).toBeVisible();

  await address.fill("Calle Lenta 4");
  await aPause();
  await expect.poll(asked).toHaveLength(2);
  await address.fill("Calle Pendiente 5");
  await map.click({ position: { x: 100, y: 300 } });
  await expect(page.getByText("Punto fijado en el mapa")).toBeVisible();
  const byHand = await point.innerText();
  expect(byHand).not.toBe("40.412346 -3.7");
  await searches[1]!.fulfill({ json: [{ lat: "1", lon: "1" }] });
  await aPause();
  expect(asked()).toHaveLength(2);
  await expect(point).toHaveText(byHand);
});

test("quick presses on the map's own buttons move no practice", async ({ page }) => {
  await page.goto("/");
  const point = page.getByLabel("Point");
  const closeCard = page.locator(".leaflet-popup-close-button");
  await page.locator(".leaflet-marker-icon").click();
  await closeCard.hover();
  const { x, y } = (await closeCard.boundingBox())!;
  await page.mouse.click(x + 12, y + 12);
  await page.waitForFunction(() => !document.querySelector(".leaflet-popup"));
  await page.mouse.click(x + 12, y + 12);
  await expect(point).toHaveText("40 -3");

  const closer = (await page.locator(".leaflet-control-zoom-in").boundingBox())!;
  const zoomIn = () => page.mouse.click(closer.x + 20, closer.y + 20);
  while (!(await page.locator(".leaflet-control-zoom-in.leaflet-disabled").count())) await zoomIn();
  await zoomIn();
  await expect(point).toHaveText("40 -3");
});

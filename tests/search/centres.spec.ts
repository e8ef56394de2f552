import { desktop, expect, test } from "../fixture";
import { button, clipboard } from "../steps";
import { CENTRES, cards, fakeDevice, pin, searchIn } from "./device";

const SEARCH = "GET /api/specialist-search";

test("centres are asked for without a token and listed nearest first; a failure keeps them", async ({
  page,
  signIn,
  backend,
}) => {
  await signIn("patient", CENTRES);
  await searchIn(page, "Madrid");
  await expect(cards(page).first()).toHaveText("Farmacia Central");
  await expect(cards(page).last()).toHaveText(/Hospital Santa Clara|Dra\. Pilar/);

  await page.getByRole("button", { name: "Especialidad" }).click();
  await page.getByLabel("Urología", { exact: true }).check();
  await page.getByLabel("Cardiología").check();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("tab")).toHaveText(["Todos (7)", "Hospitales y clínicas (7)", "Farmacias (2)"]);
  expect(backend.asked(SEARCH)).toHaveLength(1);

  backend.refuse(SEARCH, 503, "El mapa no responde.");
  const asking = page.waitForRequest(/specialist-search/);
  await page.getByLabel("Código postal").fill("28.013");
  await page.keyboard.press("Enter");
  const request = await asking;
  expect(decodeURIComponent(new URL(request.url()).search)).toBe(
    "?radius_km=15&lang=es&specialty_ids=14&specialty_ids=2&specialty_names=Cardiología&specialty_names=Urología&postal_code=28013&country=España",
  );
  expect(request.headers().authorization).toBeUndefined();
  await expect(page.getByRole("alert")).toHaveText("El mapa no responde.");
  await expect(cards(page)).toHaveCount(7);
});

test("the position is asked for only after a press, with the reason on screen", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "prompt");
  const reason = page.getByText(/necesitamos tu ubicación/);
  await signIn("patient", CENTRES);
  await expect(page.getByText("Escribe una ciudad o usa tu ubicación")).toBeVisible();
  expect(await device.asked()).toBe(0);

  await button(page, "Buscar").click();
  await expect(reason).toBeVisible();
  await device.answer();
  await expect(page.getByText("No tenemos tu ubicación.")).toBeVisible();
  await expect(reason).toBeHidden();

  await button(page, "Cerca de mí").click();
  await device.answer({ latitude: 41.39, longitude: 2.17 });
  await expect(pin(page, "Tu ubicación")).toBeInViewport();
  await expect(cards(page)).toHaveCount(7);
  expect(backend.asked(SEARCH).map(({ query }) => [query.lat, query.lng])).toEqual([["41.39", "2.17"]]);
});

test.describe("without the map's tiles", () => {
  test.use({ permissions: ["clipboard-read", "clipboard-write"], expectedError: /tile\.openstreetmap/ });

  test("a pin shows its card to the pointer and the keyboard, and opens the detail", async ({
    page,
    signIn,
  }) => {
    await page.route(/tile\.openstreetmap/, (route) => route.abort());
    await signIn("patient", CENTRES);
    await searchIn(page, "Madrid");
    const [hospital, card, map] = [
      pin(page, "Hospital del Norte"),
      page.getByRole("tooltip"),
      page.locator(".leaflet-container"),
    ];
    const detail = page.getByRole("region", { name: "Hospital del Norte" });

    await map.evaluate((element) => element.scrollIntoView({ block: "center" }));
    await hospital.hover();
    await expect(card).toHaveClass(/tooltip-shifted/);
    const [cardBox, mapBox] = [(await card.boundingBox())!, (await map.boundingBox())!];
    expect(Math.min(cardBox.x - mapBox.x, cardBox.y - mapBox.y)).toBeGreaterThanOrEqual(7);
    await card.getByRole("button", { name: /Avenida del Hospital/ }).click();
    await expect(page.getByText("Dirección copiada")).toBeVisible();
    expect(await clipboard(page)).toBe("Avenida del Hospital 1, Madrid");
    await expect(detail).toBeHidden();
    await page.mouse.move(0, 0);
    await expect(card).toBeHidden();

    await hospital.focus();
    await expect(card).toContainText("Urgencias");
    await page.keyboard.press("Enter");
    await expect(detail).toContainText("Cardiología, Cirugía Ortopédica y Traumatología");
    await page.keyboard.press("Escape");
    await pin(page, "Hospital Santa Clara").tap();
    await expect(page.getByRole("region", { name: "Hospital Santa Clara" })).toBeVisible();
  });
});

test.describe("on a computer", () => {
  test.use(desktop);

  test("of 500 places only the rows in view are drawn, and typing leaves the pins alone", async ({
    page,
    signIn,
    backend,
  }) => {
    const places = Array.from({ length: 500 }, (_, id) => ({
      id,
      name: `Centro ${id}`,
      lat: 40 + id / 10_000,
      lng: -3 + (id % 25) / 500,
      distance_km: id / 100,
    }));
    backend.answer(SEARCH, {
      center: { lat: 40, lng: -3 },
      external: places.slice(0, 300),
      pharmacies: places.slice(300),
    });
    await signIn("patient", CENTRES);
    await searchIn(page, "Soria");
    const pins = page.locator(".leaflet-marker-icon");
    await expect(pins).toHaveCount(500);
    expect(await cards(page).count()).toBeLessThanOrEqual(100);

    const kept = await pin(page, "Centro 499").elementHandle();
    await page.getByLabel("Localidad").fill("Lugo");
    await page.getByRole("tab", { name: "Farmacias (200)" }).click();
    await page.getByPlaceholder("Filtrar por nombre…").fill("centro 49");
    await expect(pins).toHaveCount(10);
    expect(await kept!.evaluate((element) => element.isConnected)).toBe(true);

    await cards(page).last().click();
    await expect(page.locator('.leaflet-tile[src*="/16/"]').first()).toBeAttached();
  });
});

import type { Page } from "@playwright/test";
import { desktop, expect, test } from "../fixture";
import { button } from "../steps";
import { CENTRES, cards, fakeDevice, pin, SPECIALISTS, searchIn } from "./device";

const SEARCH = "POST /api/doctor-search";
const MADRID = { latitude: 40.42, longitude: -3.7 };

/** Of the tiles that the map has at rest. */
const zoomOf = (page: Page) =>
  page
    .locator(".leaflet-tile")
    .evaluateAll((tiles) => [
      ...new Set(tiles.map((tile) => Number(/tile\/(\d+)\//.exec((tile as HTMLImageElement).src)?.[1]))),
    ]);

test("the search asks once by itself, never prompts, and then follows the form", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "prompt");
  const lastBody = () => backend.asked(SEARCH).at(-1)?.body;
  await signIn("patient", "/paciente/especialistas");
  await button(page, "Buscar especialistas").click();
  await expect(cards(page).first()).toHaveText("Elena Martín Soler");
  await expect(page.getByRole("heading", { level: 1 })).toBeInViewport();
  expect(await device.asked()).toBe(0);
  const nothing = {
    specialty: null,
    specialties: null,
    city: null,
    postal_code: null,
    province: null,
    latitude: null,
    longitude: null,
  };
  expect(backend.bodies(SEARCH)).toEqual([
    { ...nothing, country: "España", radius_km: 15, limit: 30, search_mode: "database" },
  ]);

  // Pressed before the position has come, it searches at once, and the position once more.
  await button(page, "Cerca de mí").click();
  await button(page, "Buscar").click();
  await expect.poll(lastBody).toMatchObject(nothing);
  await expect(page.getByText(/^\d+ resultados$/)).toBeInViewport();
  await device.answer(MADRID);
  await expect.poll(lastBody).toMatchObject(MADRID);
  await button(page, "Traumatología").click();
  await expect.poll(lastBody).toMatchObject({ ...MADRID, specialties: ["Ortopedia y Traumatología"] });
  await expect(cards(page).first()).toHaveText("Andrés Molina Prieto");

  // A named place makes the screen forget the position.
  await page.getByLabel("Provincia").selectOption("Madrid");
  await searchIn(page, "Getafe");
  await expect.poll(lastBody).toMatchObject({ city: "Getafe, Madrid", province: null, latitude: null });
  await page.getByLabel("Provincia").selectOption("Todas");
  await page.getByLabel("Especialidad médica").fill("cardio");
  await button(page, "Cardiología").first().click();
  await expect
    .poll(lastBody)
    .toMatchObject({ ...nothing, specialty: "Cardiología", specialties: ["Cardiología"] });
  await expect(cards(page)).toHaveText(["Clara Bosch Vives", "Dra. Pilar Quintana Roig"]);
});

test("neither a late position nor a late answer overrules the patient's newest search", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "granted");
  const slow = backend.hold(SEARCH);
  await signIn("patient", SPECIALISTS);
  await expect.poll(device.asked).toBe(1);
  const first = backend.nextAsked(SEARCH);
  await searchIn(page, "Bilbao");
  await first;
  backend.answer(SEARCH, { results: [{ business_name: "Dra. Reciente" }] });
  await searchIn(page, "Sevilla");
  await expect(cards(page)).toHaveText(["Dra. Reciente"]);

  slow.release();
  await device.answer(MADRID);
  await page.getByPlaceholder("Filtrar por nombre...").fill("dra");
  await expect(cards(page)).toHaveText(["Dra. Reciente"]);
  expect(backend.asked(SEARCH)).toHaveLength(2);
});

test("what a press has found comes into view, also when the position arrives before the answer", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "granted");
  await signIn("patient", SPECIALISTS);
  const slow = backend.hold(SEARCH);
  await button(page, "Buscar").click();
  await expect.poll(() => backend.asked(SEARCH).length).toBe(1);
  await device.answer(MADRID);
  await expect.poll(() => backend.asked(SEARCH).length).toBe(2);
  slow.release();
  await expect(page.getByText(/^\d+ resultados$/)).toBeInViewport();
});

test("a failed search or a refused position is told, and never reads as nobody being there", async ({
  page,
  signIn,
  backend,
}) => {
  const device = await fakeDevice(page, "denied");
  backend.refuse(SEARCH, 422, [{ msg: "no" }]);
  await signIn("patient", SPECIALISTS);
  await expect(page.getByRole("alert")).toHaveText("Error al buscar médicos.");
  await expect(page.getByText(/Todavía no hay médicos|0 resultados/)).toHaveCount(0);

  backend.answer(SEARCH, { results: [{ last_name: "Ruiz" }] });
  await button(page, "Buscar").click();
  await expect(cards(page)).toHaveText(["Dr. Ruiz"]);
  backend.answer(SEARCH, () => new Response("<html>"));
  await button(page, "Buscar").click();
  await expect(page.getByRole("alert")).toHaveText("No fue posible conectar con el servicio de búsqueda.");
  await button(page, "Cerca de mí").click();
  await device.answer();
  await expect(page.getByRole("alert")).toHaveText("No se pudo acceder a tu ubicación actual.");
  await expect(cards(page)).toHaveText(["Dr. Ruiz"]);

  await button(page, "Cerca de mí").click();
  await page.getByLabel("Localidad").pressSequentially("Sevilla");
  await device.answer(MADRID);
  await expect(page.getByLabel("Localidad")).toHaveValue("");
  await expect.poll(() => backend.asked(SEARCH).at(-1)?.body).toMatchObject({ ...MADRID, city: null });
});

test("an outside listing shows its photos and hours, and only links that are web pages", async ({
  page,
  signIn,
  backend,
}) => {
  const listing = {
    business_name: "<img src=x> Dra. Sol",
    booking_url: "javascript:alert(1)",
    website_url: "https://www.sol.example/inicio",
    phone_number: "910 100",
    google_rating: null,
    images: [1, 2, 3].map((photo) => ({ image_url: `https://photos.example/${photo}` })),
    opening_hours: { monday: "9 a 14" },
  };
  backend.answer(SEARCH, {
    google_enabled: true,
    results: [listing, { source: "google", business_name: "De Google" }],
  });
  await signIn("patient", SPECIALISTS);
  await expect(cards(page)).toHaveText([listing.business_name]);
  await expect(page.getByRole("main").getByRole("link")).toHaveText(["Web", "Llamar"]);

  await button(page, "Ver información del especialista").click();
  const detail = page.getByRole("region", { name: listing.business_name });
  await button(page, "Foto anterior").click();
  await expect(detail.getByAltText(/^Foto 3 · /)).toBeVisible();
  await expect(detail.getByRole("link")).toHaveText(["910 100", "sol.example", "Llamar al establecimiento"]);
  await expect(detail).toContainText("Lunes: 9 a 14");
});

test("the keyboard is back in the specialty's field after Escape and after a choice", async ({
  page,
  signIn,
}) => {
  await signIn("patient", SPECIALISTS);
  const field = page.getByLabel("Especialidad médica");
  for (const key of ["Escape", "Enter", "Escape"]) {
    await field.fill("cardio");
    await field.press("Tab");
    await page.keyboard.press(key);
    await expect(field).toBeFocused();
    await expect(field).toHaveValue("");
  }
  await expect(button(page, "Quitar Cardiología")).toBeVisible();
});

test("a pin's popup is whole on the small map, also with a long name", async ({ page, signIn, backend }) => {
  const business_name = "Dra. María de los Ángeles Fernández de la Torre";
  backend.answer(SEARCH, {
    results: [
      { business_name, specialty: "Cardiología", formatted_address: "Calle Mayor 1", ...MADRID },
      { business_name: "Dr. Sevilla", latitude: 37.4, longitude: -6 },
    ],
  });
  await signIn("patient", SPECIALISTS);
  await button(page, "Ver en el mapa").click();
  await pin(page, business_name).tap();
  await expect.poll(() => zoomOf(page)).toEqual([15]);
  await expect(page.locator(".leaflet-popup")).toBeInViewport({ ratio: 1 });
});

test.describe("on a computer", () => {
  test.use(desktop);

  test("the map fits the shown results, follows a pressed card, and stays put otherwise", async ({
    page,
    signIn,
    backend,
  }) => {
    backend.answer(SEARCH, {
      results: [
        {
          is_our_doctor: true,
          doctor_id: 1,
          doctor_profile_id: 11,
          business_name: "Dra. Madrid",
          latitude: "40.4",
          longitude: "-3.7",
        },
        { business_name: "Dr. Sevilla", latitude: 37.4, longitude: -6 },
        { business_name: "Dr. Nowhere", latitude: 0, longitude: 3 },
      ],
    });
    await signIn("patient", SPECIALISTS);
    await button(page, "Ver en el mapa").click();
    await expect(page.locator(".leaflet-marker-icon")).toHaveCount(2);
    await expect.poll(() => zoomOf(page)).toEqual([7]);

    await page.getByRole("tab", { name: "De la plataforma (1)" }).click();
    await expect.poll(() => zoomOf(page)).toEqual([14]);
    await cards(page).getByRole("button").click();
    await expect.poll(() => zoomOf(page)).toEqual([15]);
    await page.getByPlaceholder("Filtrar por nombre...").fill("dra");
    await page.getByLabel("Localidad").fill("Soria");
    await expect(page.getByRole("link", { name: "Abrir en Google Maps" })).toHaveAttribute("href", /Soria$/);
    await expect(page.locator(".leaflet-zoom-anim")).toHaveCount(0);
    expect(await zoomOf(page)).toEqual([15]);

    await pin(page, "Dra. Madrid").click();
    await button(page, "Ver detalle").click();
    await button(page, "Agendar cita con este médico").click();
    await expect(page.getByText("Elena Martín Soler")).toBeVisible();
    await expect(page).toHaveURL("/paciente/reservar");
  });
});

test.describe("with a key for Google's map", () => {
  test.use({ allFeatures: true, expectedError: /maps\/api\/js/ });

  /** Draws each marker as a button. */
  const FAKE_MAPS = `window.google = { maps: {
    Map: class {
      constructor(element) { this.element = element }
      setCenter() {}
      setZoom(zoom) { this.element.dataset.zoom = zoom }
    },
    Marker: class {
      constructor({ map, title, zIndex }) {
        this.button = map.element.appendChild(Object.assign(document.createElement("button"), { textContent: title, value: zIndex }));
      }
      addListener(_click, listener) { this.button.onclick = listener }
      setMap() { this.button.remove() }
    },
  } };`;

  test("both searches show Google's places on its map, whose script is fetched again only after a failure", async ({
    page,
    signIn,
    backend,
  }) => {
    const keys: unknown[] = [];
    await page.route("**/maps/api/js?*", (route) => {
      const query = new URL(route.request().url()).searchParams;
      if (keys.push(query.get("key")) === 1) return route.abort();
      return route.fulfill({
        contentType: "text/javascript",
        body: `${FAKE_MAPS} ${query.get("callback")}()`,
      });
    });
    backend.answer("GET /api/doctor-search/photo", () => new Response(null, { status: 404 }));
    backend.answer(SEARCH, {
      google_enabled: true,
      results: [
        { source: "google", source_place_id: "g", business_name: "Dra. Sol", google_photo: "a/b", ...MADRID },
      ],
    });
    backend.answer("GET /api/specialist-search", {
      google_enabled: true,
      center: { lat: 40, lng: -3 },
      pharmacies: [
        { id: 1, source: "Google", lat: 40, lng: -3, google_rating: 4, google_reviews_count: 120 },
      ],
    });
    await signIn("patient", SPECIALISTS);
    await button(page, "Ver en el mapa").click();
    await expect(page.getByText("No se pudo cargar el mapa de Google")).toBeVisible();
    await button(page, "Ocultar el mapa").click();
    await button(page, "Ver en el mapa").click();

    const map = page.getByRole("region", { name: "Mapa de Google" });
    await map.getByRole("button", { name: "Dra. Sol" }).click();
    await expect(map).toHaveAttribute("data-zoom", "15");
    await expect(map.getByRole("button")).toHaveAttribute("value", "1000");
    await cards(page).scrollIntoViewIfNeeded();
    await expect
      .poll(() => backend.asked("GET /api/doctor-search/photo")[0]?.query)
      .toEqual({ name: "a/b", w: "400" });

    await button(page, "Volver").click();
    await button(page, "Buscar centros y farmacias").click();
    await expect(page).toHaveURL(CENTRES);
    await searchIn(page, "Madrid");
    await map.getByRole("button", { name: "Farmacia" }).click();
    await expect(page.getByRole("region", { name: "Farmacia", exact: true })).toContainText(
      "4.0 (120 opiniones)",
    );
    expect(keys).toEqual(["test-map-key", "test-map-key"]);
  });
});

import { afterEach, expect, test, vi } from "vitest";
import { doctorInitials } from "./doctorInitials";
import { formatFee } from "./fees/fees";
import { loadFees } from "./fees/useDoctorFees";
import { geocode } from "./location/geocoder";
import { defaultCentre, positionOf, reportedPoint } from "./location/points";
import { openingHoursLines } from "./openingHours";
import { getVideoEmbedUrl } from "./videoLinks";

afterEach(() => vi.unstubAllGlobals());

test.each([
  ["Dra. elena Martín Soler", "EM"],
  ["DR  Ruiz", "R"],
  ["Dr.", "D"],
  ["Drago Mrsic", "DM"],
  ["  ", "?"],
  [undefined, "?"],
])("the initials of %j are %s", (name, initials) => {
  expect(doctorInitials(name)).toBe(initials);
});

test.each([
  [45, "EUR", "€45"],
  [45.5, "EUR", "€45.50"],
  [45, "EURO", "45 EURO"],
])("a fee of %d %s reads %s", (price, currency, text) => {
  expect(formatFee({ price, currency }, "en")).toBe(text);
});

test("fees that are refused, out of reach or no list count as none", async () => {
  const access = { apiUrl: "", authHeaders: {} };
  for (const answer of [
    () => new Response("", { status: 404 }),
    () => Response.json({}),
    () => Promise.reject(),
  ]) {
    vi.stubGlobal("fetch", answer);
    expect(await loadFees(access, String(answer))).toEqual([]);
  }
});

const youtube = "https://www.youtube-nocookie.com/embed/abcdefghijk";
test.each([
  ["https://youtu.be/abcdefghijk?t=4", youtube],
  ["m.youtube.com/watch?list=x&v=abcdefghijk", youtube],
  ["Mi vídeo: https://www.youtube.com/embed/abcdefghijklm, gracias", youtube],
  [" https://player.vimeo.com/video/123456 ", "https://player.vimeo.com/video/123456"],
  ["vimeo.com/123456", "https://player.vimeo.com/video/123456"],
  ["https://youtu.be/short", undefined],
  ["https://notyoutube.com/embed/abcdefghijk", undefined],
  ["https://evil.example/youtube.com/embed/abcdefghijk", undefined],
  [" https://clinic.example/embed/tour.mp4 ", undefined],
])("the video link %j is framed as %s", (link, player) => {
  expect(getVideoEmbedUrl(link)).toEqual({ url: player ?? link.trim(), recognised: Boolean(player) });
});

test.each([
  ["24/7", ["24/7"]],
  [{ raw: "Mo-Fr", periods: [], weekday_text: ["lunes: 9–14"] }, ["lunes: 9–14"]],
  [{ raw: "Mo-Fr", periods: [{ open: { day: 1 } }] }, ["Mo-Fr"]],
  [
    { sunday: "Cerrado", saturday: " ", monday: "09:00 - 18:00" },
    ["Lunes: 09:00 - 18:00", "Domingo: Cerrado"],
  ],
  [{}, []],
  [undefined, []],
])("the opening hours %j give the lines %j", (hours, lines) => {
  expect(openingHoursLines(hours, "es")).toEqual(lines);
});

test("a position needs both coordinates, and is reported with six decimals", () => {
  expect(positionOf("40.5", -3)).toEqual([40.5, -3]);
  expect([positionOf("", 3), positionOf(3, null)]).toEqual([undefined, undefined]);
  expect(reportedPoint([1.23456789, -2])).toEqual({
    latitude: 1.234568,
    longitude: -2,
    lat: 1.234568,
    lng: -2,
  });
  expect(["ESPAÑA", "Mexico", undefined].map((country) => defaultCentre(country)[0])).toEqual([
    40.4168, 19.4326, 4.711,
  ]);
});

test.each([
  [undefined, ["Calle Perdida 1, Madrid", "Madrid"]],
  ["Colombia", ["Calle Perdida 1, Madrid, Colombia", "Madrid, Colombia"]],
])("an address that is not found falls back to its city, in the country %s", async (country, queries) => {
  const asked: unknown[] = [];
  vi.stubGlobal("fetch", (address: string) => {
    asked.push(new URL(address).searchParams.get("q"));
    return Response.json(asked.length === 1 ? [] : [{ lat: "40.4", lon: "-3.7" }]);
  });
  const found = await geocode(
    { address: " Calle Perdida 1", city: "Madrid", country },
    new AbortController().signal,
  );
  expect(asked).toEqual(queries);
  expect(found).toEqual({ position: [40.4, -3.7], notice: "Ubicado en ciudad: Madrid" });
});

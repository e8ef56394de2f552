/*
 * Pins down the pure helpers behind the centres list: order and name filter, address and contact
 * lines, and the grouping of specialties. The cases lean on missing fields, ties and duplicates.
 */
import { expect, test } from "vitest";
import { nearestFirst, phoneOf, placeAddressLine, placeMapsUrl } from "./centres";
import { specialtyNamesFromCodes } from "./osmSpecialties";
import { selectedLabels, specialtyOptions, toggled } from "./specialtyOptions";

test("the nearest place comes first, one without a distance last, and equals keep their order", () => {
  const places = [
    { id: 1 },
    { id: 2, name: "Sol", distance_km: 2 },
    { id: 3 },
    { id: 4, distance_km: 0 },
    { id: 5, distance_km: 2 },
  ];
  // A blank filter also keeps nameless places. Distance 0 counts as a real distance, and 2 stays
  // before 5 because both are 2 km away.
  expect(nearestFirst(places, " ").map(({ id }) => id)).toEqual([4, 2, 5, 1, 3]);
  expect(nearestFirst(places, "SO").map(({ id }) => id)).toEqual([2]);
});

test("a place's address, number and way are made of what it has", () => {
  expect(placeAddressLine({ id: 1, address: "Mayor 1", city: "Soria" })).toBe("Mayor 1, Soria");
  expect(placeAddressLine({ id: 1, address: "Mayor 1, Soria", city: "Soria" })).toBe("Mayor 1, Soria");
  expect(placeAddressLine({ id: 1, city: "Soria" })).toBe("Soria");
  expect(phoneOf({ id: 1, phone: "", mobile: " 600 1 ; 600 2" })).toBe("600 1");
  // An address with a script scheme is refused as a link, so the way to the coordinates takes its
  // place.
  expect(placeMapsUrl({ id: 1, lat: 40.5, lng: -3, google_maps_url: "javascript:alert(1)" })).toMatch(
    /\/maps\/dir\/\?api=1&destination=40\.5%2C-3$/,
  );
  expect(placeMapsUrl({ id: 1 })).toBeUndefined();
});

// "constructor" would find an inherited property in a plain object used as a table.
test("codes of specialties give each name once, and unknown ones nothing", () => {
  expect(specialtyNamesFromCodes(["gynaecology", "constructor", "obstetrics", "urology"], "es")).toEqual([
    "Obstetricia y Ginecología",
    "Urología",
  ]);
});

test("specialties with the same name are one option, which selects all their ids", () => {
  const catalog = [
    { id: 1, name: "Urology" },
    { id: 2, name: "Cardiology" },
    { id: 3, name: "Urología" },
  ];
  const options = specialtyOptions(catalog, "es");
  expect(options).toEqual([
    { label: "Cardiología", ids: [2] },
    { label: "Urología", ids: [1, 3] },
  ]);
  expect(toggled(options[1]!, [2])).toEqual([2, 1, 3]);
  // Holding id 3 alone already counts as selected, so the toggle removes it and does not add 1.
  expect(toggled(options[1]!, [3, 2])).toEqual([2]);
  // Labels follow the order of the options, not of the ids.
  expect(selectedLabels(options, [3, 2])).toEqual(["Cardiología", "Urología"]);
});

import { expect, test } from "vitest";
import {
  draftOf,
  EMPTY_EXTERNAL_LISTING,
  fieldsOf,
  leadsElsewhere,
  withPreview,
  withTypedPhoto,
} from "./listing";

const stored = draftOf({
  id: 7,
  business_name: "Clínica Sol",
  latitude: 0,
  google_rating: 4.5,
  opening_hours: { monday: "9-14", friday: "9-12" },
  photos: [null, "https://fotos.example/2.png", null],
  photo_url: "https://fotos.example/2.png",
});

test("exactly the form's fields are saved, with 0 as a number and an empty box as null", () => {
  const fields = fieldsOf({ ...stored, link: " https://maps.example/sol " });
  expect(Object.keys(fields)).toEqual(Object.keys(EMPTY_EXTERNAL_LISTING));
  expect(fields).toMatchObject({ latitude: 0, longitude: null, google_maps_url: "https://maps.example/sol" });
});

test("a link fills in what it knows, and its photos take the free places", () => {
  const found = {
    name: "",
    google_rating: 0,
    opening_hours: { monday: "Cerrado" },
    photos: ["a", "b", "c", "d"],
  };
  const draft = withPreview(stored, found, "https://maps.example/x");
  expect(fieldsOf(draft)).toMatchObject({
    business_name: "Clínica Sol",
    latitude: 0,
    google_rating: 0,
    opening_hours: { monday: "Cerrado", friday: "9-12" },
    google_maps_url: "https://maps.example/x",
  });
  expect(draft.pending).toEqual([{ url: "a" }, undefined, { url: "b" }]);
});

test.each([
  ["the same place", { google_maps_url: "https://maps.example/sol" }, false],
  ["another place", { google_maps_url: "https://maps.example/luna" }, true],
  ["a place, after one was put on the map by hand", { latitude: 0 }, true],
  ["a place, where there was none", {}, false],
  ["a place, after nothing was saved", undefined, false],
])("a link to %s: is it the next doctor's?", (_case, saved, elsewhere) => {
  const lastSave = saved && { ...EMPTY_EXTERNAL_LISTING, ...saved };
  const found = { maps_url: "https://maps.example/sol" };
  expect(leadsElsewhere({ ...stored, lastSave }, found, "https://short.example/s")).toBe(elsewhere);
});

test.each([" ", "https://fotos.example/2.png "])("%j in a photo's box is no change", (typed) => {
  expect(withTypedPhoto(withTypedPhoto(stored, 1, "https://otra"), 1, typed).pending[1]).toBeUndefined();
});

test("a record with only a main picture shows it in the first place", () => {
  expect(draftOf({ id: 1, photo_url: "https://fotos.example/1.png" }).saved[0]).toBe(
    "https://fotos.example/1.png",
  );
});

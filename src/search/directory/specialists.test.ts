import { expect, test } from "vitest";
import { firstSelection, matchingSpecialists } from "./specialists";

test.each([
  ["cardiología", "Cardiología"],
  ["Medicina", "Medicina General"],
  ["Cirugía Ortopédica y Traumatología", "Traumatología"],
  ["Urología", "Urología"],
  ["", "Todos"],
])("the recommendation %j selects %s", (recommended, selection) => {
  expect(firstSelection(recommended)).toBe(selection);
});

const specialists = [
  { id: 1, specialty: "Medicina", city: "Madrid" },
  { id: 2, specialty: "Medicina General y Familiar" },
  { id: 3, specialty: "Neurología", location: "madrid centro" },
  { id: 4, specialty: "Urología" },
  { id: 5 },
];

test.each([
  ["Medicina General", "", [1, 2]],
  ["Urología", "", [4]],
  ["Neurología", "", [3]],
  ["Todos", " MADRID ", [1, 3]],
  ["Todos", "", [1, 2, 3, 4, 5]],
])("the selection %s with the search %j shows %j", (selection, search, ids) => {
  expect(matchingSpecialists(specialists, selection, search).map(({ id }) => id)).toEqual(ids);
});

import { expect, test } from "vitest";
import { firstSelection, matchingSpecialists } from "@/search/directory/specialists";
import { runBackend } from "../testing";

test.each([
  ["Endocrinología y Nutrición", "Irene Salcedo Mora"],
  ["Medicina Interna", "Gonzalo Arrieta Peña"],
  ["Traumatología", "Andrés Molina Prieto"],
  ["Medicina General", "Elena Martín Soler"],
])("a demonstration document's referral to %s finds %s", async (referral, doctor) => {
  const { read } = await runBackend();
  const found = matchingSpecialists(await read("/api/specialists"), firstSelection(referral), "");
  expect(found.map(({ full_name }) => full_name)).toEqual([doctor]);
});

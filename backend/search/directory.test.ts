/*
 * Checks the directory's search against the demonstration doctors that the backend serves.
 * Referrals and chips are matched with the application's own functions, so a specialty name that
 * differs between the two sides shows up here.
 */
import { expect, test } from "vitest";
import { DirectorySpecialtyChips, firstSelection, matchingSpecialists } from "@/search/directory/specialists";
import { runBackend } from "../testing";

test.each([
  ["Endocrinología y Nutrición", "Irene Salcedo Mora"],
  ["Medicina Interna", "Gonzalo Arrieta Peña"],
  ["Traumatología", "Andrés Molina Prieto"],
  ["Nefrología", "Pilar Andreu Gil"],
  ["Neumología", "Leire Etxarri Sanz"],
  ["Medicina General", "Elena Martín Soler"],
])("a demonstration document's referral to %s finds %s", async (referral, doctor) => {
  const { read } = await runBackend();
  const found = matchingSpecialists(await read("/api/specialists"), firstSelection(referral), "");
  // The whole list is compared, so a second match fails as well.
  expect(found.map(({ full_name }) => full_name)).toEqual([doctor]);
});

test("every chip of the directory finds a doctor", async () => {
  const { read } = await runBackend();
  const all = await read("/api/specialists");
  // Collects the chips that find nobody, so that a failure names them.
  expect(DirectorySpecialtyChips.filter((chip) => matchingSpecialists(all, chip, "").length === 0)).toEqual(
    [],
  );
});

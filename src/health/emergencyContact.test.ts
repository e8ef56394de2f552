import { expect, test } from "vitest";
import { formatEmergencyContact, parseEmergencyContact } from "./emergencyContact";

test.each([
  ["Ana Ruiz, 600123456", "Ana Ruiz", "600123456", [], "Ana Ruiz 600123456"],
  ["Luis (hijo) — +34 600 12-34.56", "Luis (hijo)", "+34 600 12-34.56", [], "Luis (hijo) +34 600 12-34.56"],
  ["Piso 2 600123456", "Piso", "2 600123456", [], "Piso 2 600123456"],
  ["Ana 12345", "Ana 12345", "", [], "Ana 12345"],
  [
    "Ana 600123456;Médico: Dr. Gil ; ",
    "Ana",
    "600123456",
    ["Médico: Dr. Gil"],
    "Ana 600123456; Médico: Dr. Gil",
  ],
  ["", "", "", [], ""],
  [null, "", "", [], ""],
])("%s", (text, name, phone, rest, written) => {
  expect(parseEmergencyContact(text)).toEqual({ name, phone, rest });
  expect(formatEmergencyContact(name, phone, rest)).toBe(written);
});

import { expect, test } from "vitest";
import {
  formatEmergencyContact,
  mainPhoneOf,
  parseEmergencyContact,
  phoneIn,
  readableContact,
} from "./emergencyContact";

test.each([
  ["Ana Ruiz, 600123456", "Ana Ruiz", "600123456", [], "Ana Ruiz 600123456"],
  ["Luis (hijo) — +34 600 12-34.56", "Luis (hijo)", "+34 600 12-34.56", [], "Luis (hijo) +34 600 12-34.56"],
  ["Piso 2 600123456", "Piso", "2 600123456", [], "Piso 2 600123456"],
  ["Olmos 2, 600 222 111", "Olmos 2", "600 222 111", [], "Olmos 2, 600 222 111"],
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

test.each([
  ["Ana, hija, 2.º piso, 600 111 222", "600111222", "600111222"],
  ["Luis (+34) 600-111.222", "+34600111222", "+34600111222"],
  ["Luis 1234567", undefined, "1234567"],
  ["Torre 3, 2221111", undefined, "2221111"],
  ["Olmos 2, 600 222 111", "600222111", "600222111"],
  ["Marta, 112", undefined, "112"],
  ["Residencia 24h, 112", undefined, "112"],
  ["Residencia 24 h, 112", undefined, "112"],
  ["112, 24h", undefined, "112"],
  ["112, ext. 24", undefined, "112"],
  ["Urgencias 061/112", undefined, undefined],
  ["Residencia Olmos 2", undefined, undefined],
  ["Luis 800 123", undefined, "800123"],
  ["Olmos 2, 12 34", undefined, "1234"],
  ["Luis", undefined, undefined],
])("%s holds the number %s, and calling dials %s", (contact, found, dialled) => {
  expect([phoneIn(contact), mainPhoneOf(`${contact}\nEva 699 000 000`)]).toEqual([found, dialled]);
});

test("a number keeps its order after an Arabic name", () => {
  expect(readableContact("أحمد +34 600 111 222")).toBe("أحمد \u2066+34 600 111 222\u2069");
});

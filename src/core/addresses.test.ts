import { expect, test } from "vitest";
import { ownPath, telephoneLink } from "./addresses";

test.each([
  ["/paciente?cita=7#hoy", "/paciente?cita=7#hoy"],
  ["https://telau.example/medico", "/medico"],
  ["https://elsewhere.example/medico", undefined],
  ["//elsewhere.example", undefined],
  ["/\\elsewhere.example", undefined],
  ["/.//elsewhere.example", undefined],
  ["https://telau.example//elsewhere.example", undefined],
])("%s is the own path %s", (address, path) => {
  expect(ownPath(address, "https://telau.example")).toBe(path);
});

test.each([
  ["+34 91 111 22 33 ext. 12", "tel:+34911112233"],
  ["Tel. (91) 111-22-33 #12", "tel:911112233"],
  ["911112233, 12", "tel:911112233"],
  ["sin teléfono", undefined],
])("%s is dialled as %s", (number, link) => {
  expect(telephoneLink(number)).toBe(link);
});

import { expect, test } from "vitest";
import { ownPath } from "./addresses";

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

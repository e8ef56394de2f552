import { expect, test } from "vitest";
import { secureAddress } from "./addresses";

test.each([
  ["https://rooms.example/a", true],
  ["http://rooms.localhost:8000/a", true],
  ["http://127.0.0.1/a", true],
  ["http://[::1]:8000/a", true],
  ["http://rooms.example/a", false],
  ["http://localhost.example/a", false],
  ["http://127.0.0.1.example/a", false],
  ["http://localhost@evil.example/a", false],
  ["javascript:alert(1)", false],
  ["/paciente", false],
])("%s may get the camera or a payment: %s", (address, allowed) => {
  expect(secureAddress(address)).toBe(allowed ? address : undefined);
});

import { expect, test } from "vitest";
import { initialsOf } from "./initials";

test.each([
  ["Paciente", "PA"],
  ["ana  maría ruiz", "AM"],
  ["É", "É"],
])("%s is shortened to %s", (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

/*
 * Checks the initials for one word, several words and a single letter.
 */
import { expect, test } from "vitest";
import { accountInitials } from "./initials";

test.each([
  ["Paciente", "PA"],
  ["ana  maría ruiz", "AM"],
  ["É", "É"],
])("%s is shortened to %s", (name, initials) => {
  expect(accountInitials(name)).toBe(initials);
});

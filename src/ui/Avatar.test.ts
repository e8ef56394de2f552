import { expect, test } from "vitest";
import { initialsOf } from "./Avatar";

test.each([
  ["Dra. Elena Martín Soler", "EM"],
  ["DR.   juan", "J"],
  ["dr Ana Ruiz Gil", "AR"],
  ["Drake Ramoray", "DR"],
  ["Doctor/a", "D"],
  ["María-José Pérez", "MP"],
  ["Papá (Antonio)", "PA"],
  ["Dr.", ""],
  [undefined, ""],
])("%s has the initials %j", (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

import { expect, test } from "vitest";
import { postedTimeZone } from "./timeZone";

test.each([
  ["+02:00", "Etc/GMT-2"],
  ["-03:00", "Etc/GMT+3"],
  ["+00:00", "UTC"],
  ["+05:30", "+05:30"],
  ["Europe/Madrid", "Europe/Madrid"],
])("the device's zone %s is posted as %s", (zone, posted) => {
  expect(postedTimeZone(zone)).toBe(posted);
});

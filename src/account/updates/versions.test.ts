/*
 * Checks how versions are compared and which package addresses are accepted.
 */
import { expect, test } from "vitest";
import { isNewerVersion, packageAddress } from "./versions";

test.each([
  ["v1.10.0", "1.9.12", true],
  ["1.1.190", "1.1.192", false],
  ["1.1.192", "1.1.192.0", false],
  ["1.2.0-rc1", "1.2.0", false],
  ["2", "1.99", true],
  ["", "1.0", false],
  [undefined, "1.0", false],
])("is %s newer than %s?", (candidate, current, newer) => {
  expect(isNewerVersion(candidate, current)).toBe(newer);
});

test("a package is taken from a safe address only", () => {
  const addressFor = (apkUrl: string) => packageAddress({ version: "2.0", apkUrl });
  expect(addressFor("https://cdn.example/a.apk")).toBe("https://cdn.example/a.apk");
  expect(addressFor("http://cdn.example/a.apk")).toBeUndefined();
  expect(addressFor("javascript:alert(1)")).toBeUndefined();
});

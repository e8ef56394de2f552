/*
 * Checks that escapeHtml prints missing values as nothing, keeps zero, and escapes the ampersand
 * of a ready-made entity again.
 */
import { expect, test } from "vitest";
import { escapeHtml } from "./printPdf";

test.each([
  [undefined, ""],
  [null, ""],
  [0, "0"],
  ["&lt;", "&amp;lt;"],
  [`<b title="a">O'Neil</b>`, "&lt;b title=&quot;a&quot;&gt;O&#039;Neil&lt;/b&gt;"],
])("%j is printed as %s", (value, printed) => {
  expect(escapeHtml(value)).toBe(printed);
});

import { expect, test } from "vitest";
import { closesAt } from "./useHistoryLayer";

const opened = ["A", "B", "C"];

test.each([
  // The browser arrives at the entry of … and these close.
  ["C", []],
  ["B", ["C"]],
  ["A", ["B", "C"]],
  [undefined, ["A", "B", "C"]],
  ["of an earlier visit", ["A", "B", "C"]],
])("with three pages stacked, arriving at entry %s closes %j", (entry, closing) => {
  expect(opened.filter((own) => closesAt(entry, own, opened))).toEqual(closing);
});

import { expect, test } from "vitest";
import { RequestError } from "@/core/request";
import { gateFailureOf, typedPin } from "./pin";
import { mergedProfile, recordTabsOf } from "./recordTabs";

test.each(["0a4 97-1", "٠٤٩٧", "۰۴۹۷"])("%s is typed as the PIN 0497", (text) => {
  expect(typedPin(text)).toBe("0497");
});

test.each([
  [429, { detail: { code: "no_pin" } }, "hp_no_pin"],
  [429, undefined, "hp_locked"],
  [403, { detail: "No" }, "hp_bad"],
  [500, undefined, "hp_error"],
  [0, undefined, "hp_error"],
])("%s with %j is told as %s", (status, body, text) => {
  expect(gateFailureOf(new RequestError(status, body))).toBe(text);
});

test("the tabs count the record, and what the page knew where the record is silent", () => {
  const medication = { id: 1, medication_name: "Sintrom" };
  const record = {
    profile: { allergies: "", chronic_conditions: "NINGUNA" },
    medications: { reminders: [medication, medication] },
  };
  const profile = mergedProfile({ allergies: "Látex; Yodo, Polen", chronic_conditions: "Asma" }, record);
  expect(recordTabsOf(record, profile).map(({ count }) => count)).toEqual([0, 0, 0, 2, 3, 0, 0]);
});

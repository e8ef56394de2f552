import { expect, test } from "vitest";
import { backendKey, type TextValues, translateWith } from "./lookup";

/** With catalogs of its own, whose keys the compiler does not know. */
function lookUpIn(...sources: Parameters<typeof translateWith>) {
  const translate = translateWith(...sources);
  return (key: string, second?: string | TextValues) => translate(backendKey(key), second);
}

const t = lookUpIn([
  { greeting: "Bonjour {name}, {name}", empty: "", list: "{0}, {1}, {2}", nested: "{a}{b}" },
  undefined,
  { greeting: "Hello", english: "English" },
  { greeting: "Hola", empty: "vacío", spanish: "Español" },
]);

test("the first source that holds a key answers, an empty text included", () => {
  expect([t("greeting"), t("empty"), t("english"), t("spanish")]).toEqual([
    "Bonjour {name}, {name}",
    "",
    "English",
    "Español",
  ]);
  expect([t("nowhere"), t("nowhere", { a: 1 }), t("constructor")]).toEqual([
    "nowhere",
    "nowhere",
    "constructor",
  ]);
});

test("a fallback text shows for an unknown key only, and as it stands", () => {
  expect([t("nowhere", "{name}?"), t("nowhere", ""), t("spanish", "else")]).toEqual([
    "{name}?",
    "",
    "Español",
  ]);
});

test.each([
  ["greeting", { name: "$& Ana" }, "Bonjour $& Ana, $& Ana"],
  ["greeting", { name: null }, "Bonjour , "],
  ["greeting", { Name: "Ana" }, "Bonjour {name}, {name}"],
  ["list", [0, "b"], "0, b, {2}"],
  ["nested", { a: "{b}", b: "x" }, "xx"],
])("the text of %s is filled with %j", (key, values, filled) => {
  expect(t(key, values)).toBe(filled);
});

import { expect, test } from "vitest";
import { alertsPassing, alertTypesLabel, NO_FILTER, referencesOf } from "./alerts";

const alerts = [
  { id: 1, name: "Fallo cardiaco", topic: "IC", is_active: true },
  { id: 2, name: "Pulmón", topic: "Asma grave", is_active: false },
];

test.each([
  [{ search: "  " }, [1, 2]],
  [{ search: "ASMA " }, [2]],
  [{ search: "grave " }, []],
  [{ tab: "active" }, [1]],
  [{ tab: "active", status: "inactive" }, []],
] as const)("the filter %j leaves %j", (filter, ids) => {
  expect(alertsPassing(alerts, { ...NO_FILTER, ...filter }).map(({ id }) => id)).toEqual(ids);
});

test("types are named by their titles, unknown ones as they are", () => {
  expect(alertTypesLabel((key) => key, { infoType: "Genética, Diagnóstico" })).toBe(
    "Genética, medalerts_type_diagnosis",
  );
});

test.each([
  ['[{"title":"A"},null]', [{ title: "A" }]],
  [[{ title: "A" }], [{ title: "A" }]],
  ['[{"title":', []],
  ['{"title":"A"}', []],
  [undefined, []],
])("the references %j are %j", (references, read) => {
  expect(referencesOf({ id: 1, references })).toEqual(read);
});

import { expect, test } from "vitest";
import es from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { settingsToEdit, settingsToSave } from "./kioskSettings";
import { zoneChoice } from "./patientTimeZones";

const empty = { name: "", phone: "", auto_answer: false };

test("stored settings are completed to three contacts and the usual switches", () => {
  const contacts = [null, { name: "Ana", phone: null }, {}, { name: "Cuarto" }];
  expect(settingsToEdit({ contacts, trusted: null, shake_sos: false, night_mode: null })).toMatchObject({
    contacts: [empty, { ...empty, name: "Ana" }, empty],
    trusted: [],
    call_filter: "hidden",
    shake_sos: false,
    night_mode: true,
  });
});

test.each([
  [false, " ", 0],
  [false, "Ana", 3],
  [true, "", 3],
])("synced: %s, first contact %j: %i contacts are sent", (synced, name, count) => {
  expect(settingsToSave(settingsToEdit({ contacts: [{ name }] }), synced).contacts).toHaveLength(count);
});

test.each([
  [{ manual: false, timezone: "America/Lima" }, "auto", "Túnez"],
  [{ manual: true, timezone: "America/Lima" }, "America/Lima", "Túnez"],
  [{ manual: true, timezone: "Europe/Lisbon" }, "Europe/Lisbon", "Europe/Lisbon"],
])("the zone %j shows as %s", (stored, chosen, lastLabel) => {
  const { value, options } = zoneChoice({ ...stored, effective: "America/Lima" }, translateWith([es]));
  expect([value, options[0]!.label, options.at(-1)!.label]).toEqual([
    chosen,
    "Automática (ahora: Perú)",
    lastLabel,
  ]);
});

import { expect, test } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { ageText, sourcesText } from "./emergencyRecord";

const t = translateWith([spanish]);
const analysis = { kind: "analysis", date: "2026-03-09" };
const citations = { Látex: analysis, Yodo: analysis, Asma: { kind: "other" } };

test.each([
  [[], ""],
  [["Látex", "Yodo", "Asma"], "Según: Analítica (9/3/2026); Informe"],
  [["Polen", "Asma"], "Según: Informe · El resto lo apuntó el paciente o su familia"],
  [["constructor"], "Lo apuntó el paciente o su familia"],
])("the sources of %j", (items, line) => expect(sourcesText(items, citations, t, "es")).toBe(line));

test.each([
  [{ age: 0, date_of_birth: "1950-01-01" }, /^0 años$/],
  [{ date_of_birth: "1950-01-01" }, /^1950-01-01 \(\d+ años\)$/],
  [{}, /^-- \(-- años\)$/],
])("the age of %j", (record, text) => expect(ageText(record, t)).toMatch(text));

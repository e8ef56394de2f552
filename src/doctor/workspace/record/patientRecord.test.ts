import { expect, test } from "vitest";
import { rangeOf } from "@/health/readings";
import type { Translate } from "@/i18n/lookup";
import { attachedContext } from "../copilot/attachedContext";
import { findingsOf, measuresOf, shortId } from "./patientRecord";

const key: Translate = (name) => name;

test("only long ids have a short form", () => {
  expect(shortId("3f2a9c1e-6b1d-4e0f-9a57-2c8d41b7e603")).toBe("3F2A9C1E");
  expect([shortId(42), shortId("pac-lucia")]).toEqual([undefined, undefined]);
});

test("an empty or zero measure counts as missing", () => {
  expect(measuresOf({ height: 172, weight: "" })).toBe("172 cm / --");
  expect(measuresOf({ height: "0", weight: "71.5" })).toBe("-- / 71.5 kg");
});

test("findings come from the first list that has any", () => {
  const document = { id: 1, original_filename: "a.pdf" };
  const hallazgos = ["TSH", { descripcion: "LDL alto" }, {}];
  expect(findingsOf({ ...document, parsed_insights: { anomalias: [], hallazgos } })).toEqual([
    "TSH",
    "LDL alto",
  ]);
  expect(findingsOf({ ...document, parsed_insights: undefined })).toEqual([]);
});

test("a range spans all readings, and both values of a blood pressure", () => {
  const reading = (kind: string, value1: number, value2?: number) => ({
    id: 0,
    kind,
    value1,
    value2,
    display: "",
  });
  const pressures = [reading("blood_pressure", 142, 70), reading("blood_pressure", 118, 91)];
  expect(rangeOf(pressures, "es")).toBe("118–142 / 70–91");
  expect(rangeOf([reading("weight", 71.4), reading("weight", 70)], "es")).toBe("70–71,4");
});

test("what was read in attached files follows the question in a fixed order, without empty parts", () => {
  const read = {
    filename: "a.pdf",
    summary: "Bien.",
    hallazgos: [{ descripcion: "LDL alto" }, {}, "TSH"],
    diagnosticos: [{}],
    biomarcadores: [
      { parametro: "LDL", valor: 148, unidad: "mg/dL", estado: "alto" },
      { parametro: "pH", valor: 7 },
      { valor: 3 },
    ],
    extracted_text: "x".repeat(5000),
  };
  expect(attachedContext(read, key)).toBe(
    `\n\n[doctordashboard_ctx_attached_docs: a.pdf]
doctordashboard_ctx_summary: Bien.
doctordashboard_ctx_findings: LDL alto; TSH
doctordashboard_ctx_biomarkers: LDL: 148 mg/dL (alto), pH: 7  ()
doctordashboard_ctx_ocr_text:\n${"x".repeat(1500)}`,
  );
  expect(attachedContext({}, key)).toBe(
    "\n\n[doctordashboard_ctx_attached_docs: doctordashboard_estudio_clinico]",
  );
});

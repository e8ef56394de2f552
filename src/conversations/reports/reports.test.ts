/*
 * Checks how a written report is cut into sections and what is left ahead of them, then how
 * records are grouped by patient and searched. The report texts mix the marks, line ends and
 * wordings that the parser has to cope with.
 */
import { expect, test } from "vitest";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { parseReportSections, reportSkeleton, textBeforeSections } from "./reportSections";
import { groupByPatient, searchGroups } from "./reports";

// The minus of "-2,5" has to survive while the dash before "2 gotas" goes. In the text with two
// wordings the later one wins, because "motivo de consulta" is tried before "motivo de la
// consulta". The capital İ grows when put in small letters, which would shift every position after
// it.
test.each([
  ["", undefined],
  ["Todo bien.", undefined],
  ["Paciente: Ana\nMOTIVO DE CONSULTA: Tos", { reason: "Tos" }],
  ["## **Plan de tratamiento:** Reposo **\r\n\r\n# Examen físico - a\r\nb", { plan: "Reposo", exam: "a\nb" }],
  [
    "Exploración física: **-2,5 dioptrías\nPlan y tratamiento - 2 gotas",
    { exam: "-2,5 dioptrías", plan: "2 gotas" },
  ],
  ["El motivo de la consulta es uno. Motivo de consulta: otro", { reason: "otro" }],
  ["İİİ İnci\nIMPRESIÓN DIAGNÓSTICA: Gripe", { diagnosis: "Gripe" }],
  [reportSkeleton(translateWith([spanish])), { reason: "", exam: "", diagnosis: "", plan: "" }],
])("the sections of %j", (text, sections) => {
  expect(parseReportSections(text)).toEqual(sections);
});

// List marks and a number such as "- 1." belong to the heading and go with it. The 3 of "INR 3"
// stays, as it neither starts a line nor has a dot or bracket after it.
test.each([
  [
    "AVISO: suspender el Sintrom desde hoy.\r\n\r\n## **Motivo de consulta:** Tos",
    "AVISO: suspender el Sintrom desde hoy.",
  ],
  ["**ALERGIAS**\nPenicilina, INR 3\n- 1. Plan de tratamiento: reposo", "**ALERGIAS**\nPenicilina, INR 3"],
  ["**1) MOTIVO DE CONSULTA**: Tos. AVISO", ""],
  ["Todo bien.", ""],
])("before its sections %j says %j", (text, before) => {
  expect(textBeforeSections(text)).toBe(before);
});

// Ids 5 and "5" are one patient, and the record without a patient is left out. For patient "b" one
// report is approved and the other still processing, so none is pending.
test("recordings are grouped by patient, the one seen last first", () => {
  const groups = groupByPatient([
    {
      id: 1,
      patient_id: 5,
      patient_name: "José",
      recorded_at: "2026-03-01T10:30:00+0100",
      summary_text: "a",
    },
    { id: 2, recorded_at: "2026-04-01T10:00:00", summary_text: "personal" },
    { id: 3, patient_id: "b", recorded_at: "?", summary_text: "a", summary_approved: true },
    { id: 4, patient_id: "b", recorded_at: "2026-03-01T10:00:00", summary_text: "a", status: "processing" },
    { id: 5, patient_id: "5", patient_name: "Pepe", recorded_at: "2026-02-01T10:00:00Z" },
  ]);
  // Patient "b" comes first because 10:30 at +0100 is 09:30 UTC, earlier than the 10:00 without a
  // zone when that is read as UTC. Its unreadable "?" has given way to a real time.
  expect(groups).toEqual([
    { id: "b", count: 2, pending: 0, latest: "2026-03-01T10:00:00" },
    { id: "5", name: "José", count: 2, pending: 1, latest: "2026-03-01T10:30:00+0100" },
  ]);
  // Capitals, accents and outer spaces don't count. An empty search finds both groups, also the
  // one without a name.
  expect([" JOSE ", "", "x"].map((search) => searchGroups(groups, search).length)).toEqual([1, 2, 0]);
});

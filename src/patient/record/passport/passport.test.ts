import { describe, expect, test } from "vitest";
import type { PatientProfile } from "@/health/patientProfile";
import type { HealthReading } from "@/health/readings";
import spanish from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import { cardLayout } from "./cardLayout";
import { passportAddress, shareAddress } from "./emergencyLink";
import { emergencyMessage } from "./emergencyMessage";
import { passportPrintout } from "./MedicalPassportPrint";
import { averageOf, type PassportRecords } from "./passportRecords";

const t = translateWith([spanish]);
const uuid = "3F2A9C1E-6B1D-4E0F-9A57-2C8D41B7E603";

test.each([
  [{ emergency_url: "https://t/e", user_id: uuid }, "https://t/e", "https://t/e"],
  [{ emergency_url: "https://t/e", emergency_link_active: false }, "", "https://t/e"],
  [{ user_id: uuid }, `/emergencia/${uuid}`, `/emergencia/${uuid}`],
  [{ user_id: "a/b", full_name: "Ana" }, "", "/emergencia/a%2Fb"],
  [{}, "", "/emergencia/me"],
])("the addresses of %j", (profile, ofPassport, ofHistory) => {
  expect([passportAddress(profile, ""), shareAddress(profile, "")]).toEqual([ofPassport, ofHistory]);
});

describe("the emergency message", () => {
  const profile = { full_name: "Ana", medical_notes: "Marcapasos", insurance_provider: "Mutua" };

  test("has its pieces in order, with nothing between them", () => {
    expect(emergencyMessage("mail", profile, "https://t/e", t).split("\n")).toEqual([
      "Ficha médica de emergencia TELAU",
      "Paciente: Ana",
      "Grupo Sanguíneo: N/D",
      "Donante de Órganos: No especificado",
      "Alergias: No registradas",
      "Alerta Médica: Marcapasos",
      "Seguro: Mutua",
      "Contacto de Urgencias: No especificado",
      "",
      "Ver Ficha Táctica en vivo (sin clave):",
      "https://t/e",
    ]);
  });

  test.each([
    ["history", true],
    ["publicPage", true],
    ["passport", false],
  ] as const)("of the %s fills every place, and names the insurer: %s", (wording, insurer) => {
    const message = emergencyMessage(wording, profile, "https://t/e", t);
    expect(message).toMatch(/^[^{]*Ana[^{]*Marcapasos[^{]*https:\/\/t\/e$/);
    expect(message.includes("Mutua")).toBe(insurer);
  });

  test("says nothing about somebody whose record is not there", () => {
    expect(emergencyMessage("publicPage", undefined, "https://t/e", t)).not.toMatch(/Alergias|Paciente/);
  });
});

describe("the lock-screen card", () => {
  const texts = (profile: Partial<PatientProfile>) =>
    cardLayout(profile, t).flatMap((part) => ("text" in part ? part.text : []));
  const wideBoxes = (profile: Partial<PatientProfile>) =>
    cardLayout(profile, t).flatMap((part) => ("at" in part && part.at[2] === 920 ? part.at[1] : []));

  test("makes room for the notes", () => {
    expect(wideBoxes({})).toEqual([1095, 1250]);
    expect(wideBoxes({ medical_notes: "Marcapasos" })).toEqual([1095, 1245, 1400]);
  });

  test.each([
    [{ medical_notes: "a".repeat(55) }, "A".repeat(55)],
    [{ medical_notes: "a".repeat(56) }, `${"A".repeat(52)}...`],
    [{ allergies: "a".repeat(49) }, `${"A".repeat(45)}...`],
    [{ organ_donor: "Sí" }, "❤️  DONANTE: SÍ"],
    [{ organ_donor: "No" }, "NO REGISTRADO"],
    [{}, "ESCANEAR QR"],
  ])("of %j says %s", (profile, text) => expect(texts(profile)).toContain(text));
});

describe("the printed passport", () => {
  const reading = (kind: string, value1: number, value2?: number): HealthReading => ({
    id: value1,
    kind,
    value1,
    value2,
    display: "",
    unit: "u",
  });
  const printed = (profile: Partial<PatientProfile>, records: Partial<PassportRecords> = {}, name = "Ana") =>
    passportPrintout(
      { profile, name, records: { meds: [], readings: [], docs: [], ...records } },
      { t, locale: "es" },
    );
  const all = (html: string, pattern: RegExp) => [...html.matchAll(pattern)].map((found) => found[1]);
  const chips = (html: string) => all(html, /tl-chip [^>]*><bdi>(.*?)</g);
  const readings = [reading("weight", 70)];

  test.each([
    ["an empty record", {}, {}, ["Medicación Activa"]],
    ["a plan that could not be read", {}, { meds: undefined }, []],
    ["readings alone", {}, { readings }, ["Controles de salud (últimos 90 días)"]],
    [
      "medicines in the profile alone",
      { current_medications: "Sintrom" },
      { readings },
      ["Medicación Activa", "Controles de salud (últimos 90 días)"],
    ],
    [
      "a plan",
      { current_medications: "Sintrom" },
      { meds: [{ id: 1, medication_name: "Sintrom" }] },
      ["Medicación y pauta"],
    ],
    [
      "a plan that lacks what the profile names",
      { current_medications: "Sintrom" },
      { meds: [{ id: 1, medication_name: "Enalapril" }] },
      ["Medicación Activa", "Medicación y pauta"],
    ],
  ])("has the sections of %s", (_case, profile, records, sections) => {
    expect(all(printed(profile, records)[1], /<h3>(.*?)</g)).toEqual([
      "Alergias Conocidas",
      "Enfermedades Crónicas",
      ...sections,
      "Contacto Emergencia",
    ]);
  });

  test("names an allergy once, and keeps a contact with its number", () => {
    const [, body] = printed({
      allergies: "Látex; látex, Ninguna,\nYodo",
      emergency_contact: "Eva, 600; Luis",
    });
    expect(chips(body)).toEqual(["Látex", "Yodo", "Eva, 600", "Luis"]);
  });

  test.each([
    [[reading("blood_pressure", 120, 80), reading("blood_pressure", 131, 85)], "126/83 u"],
    [[reading("blood_pressure", 120, 80), reading("blood_pressure", 130)], "125/80 u"],
    [[reading("weight", 70), reading("weight", 71)], "70.5 u"],
    [[reading("glucose", 100), reading("glucose", 101)], "101 u"],
  ])("averages readings", (ofKind, average) => expect(averageOf(ofKind)).toBe(average));

  test("holds eight documents with what is out of range, and no markup of anybody's", () => {
    const evil = "<img src=x>";
    const biomarcadores = ["alto", "bajo", "elevado", "normal", "sin_rango"].map((estado) => ({
      parametro: estado,
      valor: 1,
      estado,
    }));
    const analysis_result = JSON.stringify({
      resumen: evil,
      biomarcadores,
      medicamentos: [evil, { dosage: "objeto" }],
    });
    const docs = Array.from({ length: 11 }, (_, id) => ({ id, filename: evil, analysis_result }));
    const meds = [{ id: 1, medication_name: evil, dosage: evil, frequency: evil }];
    const [title, body] = printed(
      { allergies: evil, medical_notes: evil, gender: evil, blood_type: evil },
      { docs, meds },
      "A & B",
    );

    expect(all(body, /class="warn">.*?<bdi>(.*?)</g)).toEqual(
      Array(8).fill("alto: 1 · bajo: 1 · elevado: 1"),
    );
    expect(body).not.toMatch(/<img|objeto|undefined/);
    expect([title, body.includes("A &amp; B")]).toEqual(["Pasaporte Médico - A & B", true]);
  });
});

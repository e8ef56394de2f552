/*
 * Pins the rules of the record helpers with tables of cases: the score, the name with its title,
 * the initials and the place. Expected texts are Spanish because the translator is built from that
 * catalogue alone.
 */
import { expect, test } from "vitest";
import es from "@/i18n/catalogs/es.json";
import { translateWith } from "@/i18n/lookup";
import {
  ConformityIndex,
  type VerificationRecord,
  verificationDoctorName,
  verificationInitials,
  verificationLocation,
} from "./record";

const t = translateWith([es]);
const papers = { identity_document_url: "a", professional_registration_certificate_url: "b" };
const whole = { ...papers, medical_license: "2828", specialty: "Urología" };

// Every pending file starts at 25. Two documents add 50, which makes 75; licence and specialty add
// 15 and 10, which would make 100 but is capped at 85.
test.each<[string, VerificationRecord, number]>([
  ["an empty file", {}, 25],
  ["both documents", papers, 75],
  ["a made-up licence is none", { medical_license: "LIC-1767225600000" }, 25],
  ["everything, under an unknown status", { ...whole, verification_status: "approved" }, 85],
  ["an empty file that was approved", { verification_status: "verified" }, 100],
  ["everything, but rejected", { ...whole, verification_status: "rejected" }, 0],
])("conformity: %s", (_name, record, index) => {
  expect(ConformityIndex(record)).toBe(index);
});

// A doubled title shrinks to one, and Drago keeps his name because a title must be followed by a
// space or the end.
test.each([
  ["dra. Ana", "Gil", "Dra. Ana Gil", "AG"],
  ["Dr Dr. Luis", "", "Dr. Luis", "DL"],
  ["Drago", "Petrov", "Dr. Drago Petrov", "DP"],
  [undefined, undefined, "Dr.", "DR"],
])("%s %s is called %s", (first_name, last_name, name, initials) => {
  expect(verificationDoctorName({ first_name, last_name }, t)).toBe(name);
  expect(verificationInitials({ first_name, last_name })).toBe(initials);
});

// A country equal to the city is named once.
test.each<[VerificationRecord, string]>([
  [{ city: " Lima ", residence_country: "Perú", country: "España" }, "Lima, Perú"],
  [{ city: "CLÍNICA Sur", residence_country: "Telemedicina", country: "España" }, "España"],
  [{ city: "Mónaco", country: "Mónaco" }, "Mónaco"],
  [{}, "No especificado"],
])("%j lies in %s", (record, place) => {
  expect(verificationLocation(record, t)).toBe(place);
});

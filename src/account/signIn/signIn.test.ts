/*
 * Checks the pure rules behind the sign-in screen with tables of cases, without React or a
 * backend: admission to a portal, e-mail addresses, telephones and password strength.
 */
import { describe, expect, test } from "vitest";
import { isEmail, validateSignUp } from "../signUpRules";
import { admit } from "./admission";
import { passwordStrength } from "./passwordRules";

describe("who may enter which portal", () => {
  // Each row is an answer, the chosen portal and the expected admission. An answer without a role
  // counts as a patient, hence the mismatch in the third row. The last two rows pin the order of
  // the checks: the role is compared before the token is looked for.
  test.each([
    [{ role: "patient", token: "new", access_token: "old" }, "patient", { token: "new", role: "patient" }],
    [{ token: "", access_token: "old" }, "patient", { token: "old", role: "patient" }],
    [{ access_token: "t" }, "doctor", { error: "portal_role_mismatch" }],
    [{ role: "admin", access_token: "t" }, "doctor", { token: "t", role: "doctor" }],
    [{ role: "admin", access_token: "t" }, undefined, { token: "t", role: "verifier" }],
    [{ role: "doctor", access_token: "t" }, undefined, { token: "t", role: "doctor" }],
    [{ role: "doctor" }, "doctor", { error: "server_connection_error" }],
    [{ role: "doctor" }, "patient", { error: "portal_role_mismatch" }],
  ] as const)("%j at %s", (answer, portal, admission) => {
    expect(admit(answer, portal)).toEqual(admission);
  });
});

test.each([
  [" ana@example.com ", true],
  ["a@b.co", true],
  ["a@b.c", false],
  ["a@.co", false],
  ["@b.co", false],
  ["a@b@c.co", false],
  ["ana maria@example.com", false],
])("is %j an e-mail address?", (text, valid) => {
  expect(isEmail(text)).toBe(valid);
});

test("a telephone is optional, and counted by its digits", () => {
  const consents = { terms: true, privacy: true, health: true, marketing: false };
  // The other fields just pass, with a name of 2 characters and a password of 8, so a returned key
  // comes from the telephone.
  const fields = { fullName: "Al", email: "a@b.co", password: "12345678", repeat: "12345678", consents };
  const check = (phone: string) => validateSignUp({ ...fields, phone });
  // The last one has exactly 7 digits, the fewest allowed.
  expect(["", "  ", "+(57) 300 12"].map(check)).toEqual([undefined, undefined, undefined]);
  // 6 and 16 digits lie just outside the range of 7 to 15; "call me" is not blank and has 0.
  expect(["123456", "call me", "1234567890123456"].map(check)).toEqual(Array(3).fill("signup_err_phone"));
});

// "mañá" scores 1 because ñ and á count as symbols, being outside A-Z and a-z.
test.each([
  ["", 0, "weak"],
  ["abc", 0, "weak"],
  ["Abcdefg1", 3, "medium"],
  ["Abcdef1!", 4, "strong"],
  ["mañá", 1, "weak"],
])("the strength of %j", (password, score, level) => {
  expect(passwordStrength(password)).toEqual({ score, level });
});

import type { TextKey } from "@/i18n/lookup";
import { allConsentsGiven, type Consents } from "./consents";

export interface SignUpFields {
  fullName: string;
  email: string;
  phone: string;
  password: string;
  repeat: string;
  consents: Consents;
}

export const SHORTEST_PASSWORD = 8;

/** Something before the only "@"; after it a dot with one character before and two behind. */
export function isEmail(text: string): boolean {
  return /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(text.trim());
}

/** The key of the first thing that is wrong, in the order of the form. */
export function validateSignUp(fields: SignUpFields): TextKey | undefined {
  const digits = fields.phone.replace(/\D/g, "").length;
  if (fields.fullName.trim().length < 2) return "signup_err_name";
  if (!isEmail(fields.email)) return "signup_err_email";
  if (fields.phone.trim() && (digits < 7 || digits > 15)) return "signup_err_phone";
  if (fields.password.length < SHORTEST_PASSWORD) return "signup_err_pwd";
  if (fields.password !== fields.repeat) return "signup_err_match";
  if (!allConsentsGiven(fields.consents)) return "consent_err_all";
  return undefined;
}

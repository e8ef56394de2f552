import type { TextKey } from "@/i18n/lookup";
import { SHORTEST_PASSWORD } from "../signUpRules";

interface PasswordRule {
  /** The catalog key of what it asks for. */
  label: TextKey;
  isMet: (password: string) => boolean;
}

export const PASSWORD_RULES: readonly PasswordRule[] = [
  { label: "pwd_rule_len", isMet: (password) => password.length >= SHORTEST_PASSWORD },
  { label: "pwd_rule_case", isMet: (password) => /[a-z]/.test(password) && /[A-Z]/.test(password) },
  { label: "pwd_rule_num", isMet: (password) => /[0-9]/.test(password) },
  { label: "pwd_rule_sym", isMet: (password) => /[^A-Za-z0-9]/.test(password) },
];

type StrengthLevel = "weak" | "medium" | "strong";

/** How many of the rules a password meets, and what that is worth. */
export function passwordStrength(password: string): { score: number; level: StrengthLevel } {
  const score = PASSWORD_RULES.filter((rule) => rule.isMet(password)).length;
  return { score, level: score < 2 ? "weak" : score < PASSWORD_RULES.length ? "medium" : "strong" };
}

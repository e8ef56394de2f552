/*
 * Translates the roles listed here and returns others unchanged.
 */
import { backendKey, type Translate } from "@/i18n/lookup";

const NAMED = ["patient", "doctor", "verifier", "admin"];

export const roleText = (role: string, t: Translate) =>
  NAMED.includes(role) ? t(backendKey(`vsup_role_${role}`)) : role;

import { firstNameOf } from "@/core/names";
import type { TextKey } from "@/i18n/lookup";

export function greetingAt(hour: number): TextKey {
  if (hour >= 6 && hour < 13) return "senior_hello_morning";
  return hour >= 13 && hour < 20 ? "senior_hello_afternoon" : "senior_hello_evening";
}

/** Some accounts are named by their e-mail address or telephone number: nobody is greeted by that. */
export function nameToGreet(fullName: string | null | undefined): string {
  const name = firstNameOf(fullName);
  return /[@\d]/.test(name) ? "" : name;
}

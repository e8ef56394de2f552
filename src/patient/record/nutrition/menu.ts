import { personOf, targetOf } from "@/core/identity";
import type { BackendAccess } from "@/core/request";
import { parseStored, readSession, writeSession } from "@/core/storage";
import { factKey } from "@/health/facts";
import { getPatientProfile } from "@/health/storedProfile";
import type { TextKey } from "@/i18n/lookup";
import { DIET_KEY_PREFIX } from "@/session/healthDataInTab";
import { generateNutritionPlan, type NutritionPlan } from "./api";

const keyOf = ({ authHeaders }: BackendAccess) => DIET_KEY_PREFIX + (targetOf(authHeaders) || "self");

/** A menu with the allergies that were known before it was written. */
export interface Menu extends NutritionPlan {
  made_for?: string;
}

/** To be compared: a menu that was made for other allergies must not be shown. */
export const getAllergies = async (access: BackendAccess) =>
  factKey((await getPatientProfile(access)).allergies);

/** The menu that this tab holds for the person. "self" is somebody else once another account signs in. */
export function keptMenu(access: BackendAccess): Menu | undefined {
  const kept = parseStored<Menu & { kept_for?: string }>(readSession(keyOf(access)));
  const person = personOf(access.authHeaders);
  return typeof kept === "object" && (kept.kept_for ?? person) === person ? kept : undefined;
}

export const keepMenu = (access: BackendAccess, menu: Menu) =>
  writeSession(keyOf(access), JSON.stringify({ ...menu, kept_for: personOf(access.authHeaders) }));

export async function newMenu(access: BackendAccess, allergies: string): Promise<Menu> {
  const plan = await generateNutritionPlan(access);
  if (!plan) throw new TypeError("The answer holds no menu");
  return { ...plan, made_for: allergies };
}

/** Nobody knows how far the backend is: the bar slows down and never claims to be done. */
export function progressAfter(seconds: number): { percent: number; step: TextKey } {
  return {
    percent: Math.min(94, Math.round(100 * (1 - Math.exp(-seconds / 11)))),
    step:
      seconds < 5
        ? "nutri_step1"
        : seconds < 12
          ? "nutri_step2"
          : seconds < 20
            ? "nutri_step3"
            : "nutri_step4",
  };
}

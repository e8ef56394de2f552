import { firstNameOf } from "@/core/names";
import { parseStored, readLocal, readSession, writeLocal, writeSession } from "@/core/storage";

/** A relative being acted for, as the screens name them. */
export interface ActiveProfile {
  name: string;
  relationship?: string;
}

/** The profile chosen for this tab. A kiosk in senior mode keeps it over restarts. */
interface ActiveProfileRecord {
  targetPatientId?: string | number | null;
  activeProfile?: ActiveProfile | null;
  hasFamilyProfiles: boolean;
}

/** A profile of the account: the own one or a relative's. */
export interface FamilyProfile {
  user_id: string | number;
  is_self?: boolean;
  full_name?: string;
  relationship?: string;
}

const KEY = "telau_active_profile";
export const SENIOR_MODE_KEY = "telau_senior_mode";

export const isSeniorMode = () => readLocal(SENIOR_MODE_KEY) === "1";

export function readActiveProfile(): ActiveProfileRecord | undefined {
  const stored = readSession(KEY) ?? (isSeniorMode() ? readLocal(KEY) : undefined);
  const record = parseStored<ActiveProfileRecord>(stored);
  return record && hasItsShape(record) ? record : undefined;
}

function hasItsShape(record: ActiveProfileRecord): boolean {
  if (typeof record !== "object" || Array.isArray(record)) return false;
  const { targetPatientId, activeProfile } = record;
  if (!["string", "number"].includes(typeof (targetPatientId ?? ""))) return false;
  // A relative's record under no name would pass for one's own.
  if (!activeProfile) return !targetPatientId;
  return typeof activeProfile.name === "string" && typeof (activeProfile.relationship ?? "") === "string";
}

export function storeActiveProfile(record: ActiveProfileRecord | undefined) {
  const text = record && JSON.stringify(record);
  writeSession(KEY, text);
  if (!text || isSeniorMode()) writeLocal(KEY, text);
}

/** Senior mode begins: the choice made in this tab must survive the kiosk's restarts. */
export function keepActiveProfile() {
  const stored = readSession(KEY);
  if (stored) writeLocal(KEY, stored);
}

/** Senior mode ends: the kept choice goes, the tab's own stays. */
export function forgetKeptProfile() {
  writeLocal(KEY, undefined);
}

/** Stored in Spanish; screens show them translated. */
export const RelationshipOptions = [
  "Padre",
  "Madre",
  "Abuelo",
  "Abuela",
  "Hijo",
  "Hija",
  "Pareja",
  "Hermano",
  "Hermana",
  "Familiar",
] as const;

/** Some are named by an e-mail address, or only by what they are to the account. */
export const shortNameOf = ({ full_name, relationship }: Pick<FamilyProfile, "full_name" | "relationship">) =>
  firstNameOf(full_name).split("@")[0] || relationship || "";

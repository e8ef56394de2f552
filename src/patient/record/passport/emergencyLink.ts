import type { PatientProfile } from "@/health/patientProfile";

type Profile = Partial<PatientProfile>;

const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

export const isLinkOn = (profile: Profile) => profile.emergency_link_active !== false;

/** The address in a message from the history, whether the link is on or not. */
export const shareAddress = ({ emergency_url, user_id }: Profile, origin: string) =>
  emergency_url || `${origin}/emergencia/${encodeURIComponent(user_id || "me")}`;

/** The address that the passport hands out; "" while there is none that can be trusted to open. */
export function passportAddress(profile: Profile, origin: string): string {
  const known = profile.emergency_url || UUID.test(profile.user_id ?? "");
  return known && isLinkOn(profile) ? shareAddress(profile, origin) : "";
}

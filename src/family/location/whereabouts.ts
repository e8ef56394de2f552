import { parseServerTime } from "@/core/dates";
import { HOSTS } from "@/core/settings";
import { formatClockTime, formatShortDateTime, type Wording } from "../care/times";
import type { Fix, Place, SafeZone } from "./api";

export function ageOfFix({ at }: Fix, { t, locale }: Wording, now = Date.now()): string {
  const seconds = Math.floor((now - (parseServerTime(at)?.getTime() ?? 0)) / 1000);
  if (seconds < 60) return t("loc_now");
  if (seconds < 3600) return t("loc_minutes_ago", { n: Math.round(seconds / 60) });
  return formatShortDateTime(at, locale);
}

/** A zone keeps its centre; a new one lies around the person. */
export const centreOf = (zone: SafeZone | undefined, fix: Place): Place => ({
  lat: zone?.lat ?? fix.lat,
  lng: zone?.lng ?? fix.lng,
});

const pointOf = ({ lat, lng }: Place) => `${Number(lat)},${Number(lng)}`;

export const shareText = (fix: Fix, name: string, { t, locale }: Wording) =>
  t("loc_share_text", {
    name,
    when: formatClockTime(fix.at, locale),
    link: `${HOSTS.googlePages}/maps/search/?api=1&query=${pointOf(fix)}`,
  });

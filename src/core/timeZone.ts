/** The device's time zone as the backend takes it: whole-hour offsets become named zones. */
export function postedTimeZone(zone: string): string {
  const offset = /^([+-])(\d\d):00$/.exec(zone);
  if (!offset) return zone;
  const hours = Number(offset[2]);
  // The names count the other way round: two hours ahead of UTC is "Etc/GMT-2".
  return hours === 0 ? "UTC" : `Etc/GMT${offset[1] === "+" ? "-" : "+"}${hours}`;
}

export function deviceTimeZone(): string {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone ?? "";
  } catch {
    return "";
  }
}

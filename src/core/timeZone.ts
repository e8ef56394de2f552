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

/** The same for zones whose clocks agree. To ask for the zone's name would take a thousand times as long. */
export function clockOffsets(): string {
  const year = new Date().getFullYear();
  return [0, 6].map((month) => new Date(year, month).getTimezoneOffset()).join();
}

/** For formats, which are slow to make and keep the zone they were made in: the device may change its own. */
export function madeForZone<T>(make: () => T): () => T {
  let made: { value: T; offsets: string } | undefined;
  return () => {
    const offsets = clockOffsets();
    if (made?.offsets !== offsets) made = { value: make(), offsets };
    return made.value;
  };
}

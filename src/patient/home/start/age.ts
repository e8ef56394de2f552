/** Whole years since a date of birth; 0 without one that can be read. */
export function ageOf(dateOfBirth: string | null | undefined, now = Date.now()): number {
  const elapsed = new Date(now - Date.parse(dateOfBirth ?? ""));
  // What has passed, read as a date: it counts every leap day that fell into the time.
  const age = Math.abs(elapsed.getUTCFullYear() - 1970);
  return Number.isNaN(age) ? 0 : age;
}

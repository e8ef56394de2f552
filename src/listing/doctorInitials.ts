const NameTitles = /^(dra?|mrs?|ms)\.?$/i;

/** "Dra. Elena Martín Soler" gives "EM". */
export function doctorInitials(fullName: string | null | undefined): string {
  const words = fullName?.match(/\S+/g) ?? [];
  const names = words.filter((word) => !NameTitles.test(word));
  const initials = (names.length > 0 ? names : words).slice(0, 2).map(([first]) => first);
  return initials.join("").toUpperCase() || "?";
}

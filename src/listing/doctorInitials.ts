import { initialOf, initialsOf } from "@/ui/Avatar";

const NameTitles = /^(dra?|mrs?|ms)\.?$/i;

/** A listing's name may hold several titles, or nothing else. */
export function doctorInitials(fullName: string | null | undefined): string {
  const names = fullName?.split(/\s+/).filter((word) => !NameTitles.test(word));
  return initialsOf(names?.join(" ")) || initialOf(fullName) || "?";
}

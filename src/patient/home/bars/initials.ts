import { initialsOf } from "@/ui/Avatar";

/** For the account button, where a single word gives its first two letters. */
export const accountInitials = (name: string) =>
  /\S\s+\S/.test(name) ? initialsOf(name) : [...name.trim()].slice(0, 2).join("").toLocaleUpperCase();

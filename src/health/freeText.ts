const SEPARATORS = {
  commas: /,/,
  /** Between contacts: a comma may stand between a name and its number. */
  semicolons: /[;\r\n]/,
  any: /[,;\r\n]/,
};

interface Splitting {
  at?: keyof typeof SEPARATORS;
  /** Items that only say "there is none", in lower case. */
  without?: readonly string[];
  /** An item that repeats an earlier one, in whatever case, is left out. */
  once?: boolean;
}

/** The items of a list that somebody wrote as one text, such as their allergies. */
export function splitItems(
  text: string | null | undefined,
  { at = "any", without = [], once = false }: Splitting = {},
): string[] {
  const unwanted = new Set(["", ...without]);
  return (text ?? "")
    .split(SEPARATORS[at])
    .map((item) => item.trim())
    .filter((item) => {
      const key = item.toLowerCase();
      if (unwanted.has(key)) return false;
      if (once) unwanted.add(key);
      return true;
    });
}

/** The parts that say something, in one line. */
export const dotted = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(" · ");

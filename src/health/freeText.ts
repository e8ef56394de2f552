/** "(nueces, almendras)", on one line. One that is never closed holds nothing together. */
const BRACKETS = String.raw`\((?:[^()\r\n]|\([^()\r\n]*\))*\)|\[[^[\]\r\n]*\]`;
const DECIMAL_COMMA = String.raw`\p{Nd},(?=\p{Nd})`;

/** What an item is made of. A separator within "0,25 mg" or within brackets would tear a dose apart. */
const ITEMS = {
  commas: new RegExp(`(?:${BRACKETS}|${DECIMAL_COMMA}|[^,\\r\\n])+`, "gu"),
  /** Between contacts: a comma may stand between a name and its number. */
  semicolons: /[^;\r\n]+/g,
  any: new RegExp(`(?:${BRACKETS}|${DECIMAL_COMMA}|[^,;\\r\\n])+`, "gu"),
};

/** Items that only say "there is none", in lower case. A "no" may belong to the item before it. */
export const NONE_WORDS = [
  "ningun",
  "ningún",
  "ninguna",
  "ninguno",
  "nada",
  "no registrado",
  "no registrada",
  "no registrados",
  "no registradas",
  "none",
  "aucun",
  "aucune",
  "لا يوجد",
];

interface Splitting {
  at?: keyof typeof ITEMS;
  /** Items that are left out, in lower case. */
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
  return ((text ?? "").match(ITEMS[at]) ?? [])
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

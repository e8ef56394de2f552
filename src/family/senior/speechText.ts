import { inOneLine, TAKEN_OUT } from "@/core/text";
import { hideFigureMarks, showFigureMarks } from "@/ui/text/figureMarks";

/** Emoji with their tones, flags, joiners and key caps. Not `\p{Emoji}`: digits have that property too. */
const PICTOGRAPHS =
  /\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{Regional_Indicator}|\u200d|\ufe0f|\u20e3/gu;

/** "2 * 500 mg", "fiebre >38" and "~5 gotas" say something else without their mark. */
const FIGURE_MARK_OR_MARKDOWN =
  /((?<=\p{N}[ \t]*)\*(?=[ \t]*\p{N})|(?<=\p{N})_+(?=\p{N})|~(?=[ \t]*\p{N})|>(?==? ?-?\p{N}))|[*_#>`~|]/gu;

/** Bold type may begin between a figure and its sign ("> **38**"), or end inside the figure ("**0**,5"). */
const BOLD_IN_FIGURE =
  /(?<=[-+−±<>≤≥=~][ \t]?|\* |\p{N}[.,/])[*_]+(?=-?\p{N})|(?<=\p{N})[*_]+(?=[.,/]\p{N})/gu;

/** Between figures, or right before one, these count. */
const SIGNS: Record<string, string> = { "✖": "×", "➕": "+", "➖": "-", "➗": "÷" };
const SIGN_OF_FIGURE = /([✖➕➖➗])\ufe0f?(?=\p{N})|(?<=\p{N}\s*)([✖➕➖➗])\ufe0f?(?=\s*\p{N})/gu;

/** A sentence from the middle of a line: its ">" opens no quotation. */
const GOES_ON_WITH_LIMIT = /^(?=[ \t]+>=? ?[*_]*\p{N})/u;

const GAP = ` ${TAKEN_OUT}`;

/** A written answer without what nobody wants read aloud. No two figures run together, and none loses its sign. */
export function cleanForSpeech(text = ""): string {
  const said = hideFigureMarks(text.replace(GOES_ON_WITH_LIMIT, TAKEN_OUT))
    .replace(/^[ \t]*>/gm, " ")
    .replace(/^[ \t]*[-•]\s/gm, "")
    .replace(SIGN_OF_FIGURE, (_emoji, before = "", between = "") => SIGNS[before || between]!)
    .replace(/\*\[[^\]]*\]\*/g, GAP)
    .replace(/\[([^\]]*)\]\([^\s)]*\)/g, `${TAKEN_OUT}$1${TAKEN_OUT}`)
    .replace(/https?:\/\/\S*/g, GAP)
    .replace(BOLD_IN_FIGURE, "")
    .replace(FIGURE_MARK_OR_MARKDOWN, (_mark, ofFigure?: string) => ofFigure ?? GAP)
    .replace(PICTOGRAPHS, TAKEN_OUT);
  return showFigureMarks(inOneLine(said));
}

/** White space has to follow, so the point of "2.5" ends nothing, even when the "5" is yet to arrive. */
const SENTENCE_END = /[.!?…]+["»)]?(?=\s)|\n/g;

/** A shorter piece sounds chopped, and joins the next one. */
const SHORTEST = 25;

/** The complete sentences of a text that may still grow, and what is left of it. */
export function splitSentences(text: string, final: boolean): { sentences: string[]; rest: string } {
  const sentences: string[] = [];
  let start = 0;
  for (const end of text.matchAll(SENTENCE_END)) {
    const piece = text.slice(start, end.index + end[0].length);
    if (cleanForSpeech(piece).length < SHORTEST) continue;
    sentences.push(piece);
    start += piece.length;
  }
  const rest = text.slice(start);
  return final && cleanForSpeech(rest) ? { sentences: [...sentences, rest], rest: "" } : { sentences, rest };
}

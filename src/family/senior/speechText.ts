import { hideFigureMarks, showFigureMarks } from "@/ui/text/figureMarks";

/** Emoji with their tones, flags, joiners and key caps. Not `\p{Emoji}`: digits have that property too. */
const PICTOGRAPHS =
  /\p{Extended_Pictographic}|\p{Emoji_Modifier}|\p{Regional_Indicator}|\u200d|\ufe0f|\u20e3/gu;

/** "Fiebre >38" and "1~2 al día" say something else without their mark. */
const FIGURE_MARK_OR_MARKDOWN = /(>(?==? ?-?\d)|(?<=\d)[*~](?=\d))|[*_#>`~|]/g;

/** A written answer without what nobody wants read aloud. */
export function cleanForSpeech(text = ""): string {
  const unquoted = showFigureMarks(hideFigureMarks(text).replace(/^[ \t]*>/gm, " "));
  return unquoted
    .replace(/\*\[[^\]]*\]\*/g, " ")
    .replace(/\[([^\]]*)\]\([^\s)]*\)/g, "$1")
    .replace(/https?:\/\/\S*/g, " ")
    .replace(FIGURE_MARK_OR_MARKDOWN, (_mark, ofFigure?: string) => ofFigure ?? " ")
    .replace(/^[ \t]*[-•]\s/gm, "")
    .replace(PICTOGRAPHS, "")
    .replace(/\s+/g, " ")
    .trim();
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

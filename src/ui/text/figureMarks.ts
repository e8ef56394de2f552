import { closeGaps, TAKEN_OUT } from "@/core/text";

/** Characters that no text holds, in place of the marks while Markdown is read. */
const STAR = "\ufdd0";
const BACKTICK = "\ufdd1";
const ABOVE = "\ufdd2";

const INSIDE_FIGURE = /(?<=\p{N})[*`~_]+(?=\p{N})|(?<=\p{L})\*(?=\p{N})/gu;
/** ">200" and ">= 7" at the start of a line, "- > 38 °C" in a list, "> > 38 °C" in a quotation; bold or not. */
const LIMIT = /^([ \t]*(?=>[=-]?[*_]*\p{N}|>= )|[ \t]*(?:(?:[-*+]|\d+[.)])[ \t]+|> )(?=>=? ?[*_]*-?\p{N}))>/u;
/** "> 200 mg/dL" and "> 38 °C" are limits. "> 2 comprimidos" quotes a dose, and must not read "more than two". */
const MEASURED_LIMIT =
  /^([ \t]*)>(?=[ \t]+[*_]*-?\p{N}[\p{N}.,/*_]*\s?[*_]*(?:[°º][ ]?[CF]|%|mmHg|[lb]pm|\p{L}*\/(?:[dmuµμ]?[lL]|min)\b))/u;
const QUOTATION = /^[ \t]*>/;

/** Before a measured value the sign is kept, unless the line only carries on a quotation. */
function hideLimits(text: string): string {
  let quoting = false;
  const lines = text.split("\n").map((written) => {
    let line = written.replace(LIMIT, `$1${ABOVE}`);
    if (!quoting) line = line.replace(MEASURED_LIMIT, `$1${ABOVE}`);
    quoting = QUOTATION.test(line);
    return line;
  });
  return lines.join("\n");
}

/** Keeps the marks of figures ("10*3/uL", "5 mg*2", ">200") from being read as Markdown, and so from vanishing. */
export const hideFigureMarks = (text: string) =>
  hideLimits(text.replace(INSIDE_FIGURE, (marks) => marks.replaceAll("*", STAR).replaceAll("`", BACKTICK)));

export const showFigureMarks = (text: string) =>
  text.replaceAll(STAR, "*").replaceAll(BACKTICK, "`").replaceAll(ABOVE, ">");

/** A star between two blanks or two figures means "times"; an underscore inside a word belongs to it. */
const WORD_OR_MARK = /( \* |(?<=\p{N}[ \t]*)\*(?=[ \t]*\p{N})|[\p{L}\p{N}]_+(?=[\p{L}\p{N}]))|[*_`]/gu;

/** The words of a Markdown text, line by line, for where it can't be drawn. Figures keep their marks. */
export const plainWords = (markdown: string) =>
  showFigureMarks(
    closeGaps(
      hideFigureMarks(markdown)
        .replace(/^[ \t]*(>[ \t]*)*(#+[ \t]+)?/gm, "")
        .replace(/^\* /gm, "- ")
        .replace(WORD_OR_MARK, (_found, word?: string) => word ?? TAKEN_OUT),
    ),
  );

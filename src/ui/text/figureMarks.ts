/** Characters that no text holds, in place of the marks while Markdown is read. */
const STAR = "\ufdd0";
const BACKTICK = "\ufdd1";
const ABOVE = "\ufdd2";

const INSIDE_FIGURE = /(?<=\p{N})[*`~_]+(?=\p{N})|(?<=\p{L})\*(?=\p{N})/gu;
/** ">200" at the start of a line, "- > 38 °C" in a list. Outside a list, "> 2 comprimidos" is a quotation. */
const LIMIT = /^([ \t]*(?=>[=-]?\p{N}|>= )|[ \t]*(?:[-*+]|\d+[.)])[ \t]+(?=>=? ?-?\p{N}))>/gmu;

/** Keeps the marks of figures ("10*3/uL", "5 mg*2", ">200") from being read as Markdown, and so from vanishing. */
export const hideFigureMarks = (text: string) =>
  text
    .replace(INSIDE_FIGURE, (marks) => marks.replaceAll("*", STAR).replaceAll("`", BACKTICK))
    .replace(LIMIT, `$1${ABOVE}`);

export const showFigureMarks = (text: string) =>
  text.replaceAll(STAR, "*").replaceAll(BACKTICK, "`").replaceAll(ABOVE, ">");

/** The words of a Markdown text, line by line, for where it can't be drawn. Figures keep their marks. */
export const plainWords = (markdown: string) =>
  showFigureMarks(
    hideFigureMarks(markdown)
      .replace(/^[ \t]*(>[ \t]*)*(#+[ \t]+)?/gm, "")
      .replace(/^\* /gm, "- ")
      // A star between two blanks means "times"; an underscore inside a word belongs to it.
      .replace(/( \* |[\p{L}\p{N}]_+(?=[\p{L}\p{N}]))|[*_`]/gu, "$1"),
  );

/** Characters that no text holds, in place of the marks while Markdown is read. */
const STAR = "\ufdd0";
const BACKTICK = "\ufdd1";

/** Keeps the marks inside figures ("10*3/uL", "5 mg*2") from being read as emphasis, and so from vanishing. */
export const hideFigureMarks = (text: string) =>
  text.replace(/(?<=\p{Nd})[*`]+(?=\p{Nd})|(?<=\p{L})\*(?=\p{Nd})/gu, (marks) =>
    marks.replaceAll("*", STAR).replaceAll("`", BACKTICK),
  );

export const showFigureMarks = (text: string) => text.replaceAll(STAR, "*").replaceAll(BACKTICK, "`");

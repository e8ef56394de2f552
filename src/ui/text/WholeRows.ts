import { Tokenizer, type Tokens } from "marked";

/** Without the bars at either end, which a table may have or not. */
const inner = (line: string) => line.trim().replace(/^\||(?<!\\)\|$/g, "");
const cellCount = (line: string) => inner(line).split(/(?<!\\)\|/).length;

/** Markdown cuts a row off at the width of its header. Here the header grows, so that no value is lost. */
export class WholeRows extends Tokenizer {
  override table(source: string): Tokens.Table | undefined {
    const table = super.table(source);
    if (!table) return undefined;
    const [header = "", rule = "", ...rows] = table.raw.split("\n");
    const lacking = Math.max(...rows.map(cellCount)) - table.header.length;
    if (lacking <= 0) return table;
    const widen = (line: string, cell: string) => `|${inner(line)}|${`${cell}|`.repeat(lacking)}`;
    const wider = super.table([widen(header, " "), widen(rule, "-"), ...rows].join("\n"));
    return { ...(wider ?? table), raw: table.raw };
  }
}

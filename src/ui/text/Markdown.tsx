import { lexer, type Token, type Tokens } from "marked";
import { Fragment, memo, type ReactNode } from "react";
import { safeWebAddress } from "@/core/addresses";
import { classes } from "../classes";
import { tabStopWhenScrolling } from "../display/tabStop";
import { decodeEntities } from "./entities";
import { hideFigureMarks, showFigureMarks } from "./figureMarks";
import { WholeRows } from "./WholeRows";

/** Draws a link in its own way; `undefined` leaves it to the usual rules. */
type RenderLink = (href: string, children: ReactNode) => ReactNode | undefined;

interface MarkdownProps {
  text: string;
  /** For links with a meaning of their own. Keep the function the same from one drawing to the next. */
  renderLink?: RenderLink;
  className?: string;
}

/** Drawn as a blank, the end of a line would make "1 1/2" of "1" above "1/2". */
const LINE_BETWEEN_FIGURES = /(?<=\p{N})[ \t]*\n(?=[ \t]*(?:>[ \t]*)?[-+−~±<≤≥]?\p{N})/gu;

/**
 * Shows a text written in Markdown: a growing answer draws only its last block anew. Whoever wrote the text
 * is not trusted: no markup of its own, no pictures from elsewhere, links to web pages only.
 */
export function Markdown({ text, renderLink, className }: MarkdownProps) {
  const lines = text.replace(LINE_BETWEEN_FIGURES, "  \n");
  const blocks = lexer(hideFigureMarks(lines), { gfm: true, tokenizer: new WholeRows() });
  // A definition at the end ("[1]: https://…") changes the links of blocks above it.
  const definitions = JSON.stringify(blocks.links);
  return (
    <div dir="auto" className={classes("space-y-3 wrap-break-word", className)}>
      {blocks.map((block, position) => (
        <Block key={position} block={block} definitions={definitions} renderLink={renderLink} />
      ))}
    </div>
  );
}

interface BlockProps {
  block: Token;
  definitions: string;
  renderLink?: RenderLink;
}

const Block = memo(
  ({ block, renderLink }: BlockProps) => draw(block as Drawable, renderLink),
  (before, after) =>
    before.block.raw === after.block.raw &&
    before.block.type === after.block.type &&
    before.definitions === after.definitions &&
    before.renderLink === after.renderLink,
);

type Drawable =
  | Tokens.Blockquote
  | Tokens.Br
  | Tokens.Checkbox
  | Tokens.Code
  | Tokens.Codespan
  | Tokens.Def
  | Tokens.Del
  | Tokens.Em
  | Tokens.Escape
  | Tokens.Heading
  | Tokens.Hr
  | Tokens.HTML
  | Tokens.Image
  | Tokens.Link
  | Tokens.List
  | Tokens.Paragraph
  | Tokens.Space
  | Tokens.Strong
  | Tokens.Table
  | Tokens.Text;

const headingLooks = ["text-xl", "text-lg", "text-base"];

function draw(token: Drawable, renderLink?: RenderLink): ReactNode {
  const inside = (tokens: Token[] | undefined) =>
    tokens?.map((inner, position) => (
      <Fragment key={position}>{draw(inner as Drawable, renderLink)}</Fragment>
    ));

  switch (token.type) {
    case "text":
      return token.tokens ? inside(token.tokens) : decodeEntities(showFigureMarks(token.text));
    case "escape":
      return token.text;
    case "strong":
      return <strong className="font-bold">{inside(token.tokens)}</strong>;
    case "em":
      return <em>{inside(token.tokens)}</em>;
    case "del": {
      // Nothing is struck out: a tilde means "about" or "up to", as in "1~2 comprimidos cada 6~8 horas".
      const tildes = token.raw.startsWith("~~") ? "~~" : "~";
      return (
        <>
          {tildes}
          {inside(token.tokens)}
          {tildes}
        </>
      );
    }
    case "codespan":
      return (
        <code className="rounded-sm bg-sunken px-1.5 py-0.5 text-[0.9em]">{showFigureMarks(token.text)}</code>
      );
    case "br":
      return <br />;
    case "link":
      return drawLink(token.href, inside(token.tokens), renderLink);
    case "image":
      return drawLink(token.href, showFigureMarks(token.text || token.href));
    case "paragraph":
      return <p>{inside(token.tokens)}</p>;
    case "heading": {
      // Below the headings of the screen that the text stands on.
      const Heading = `h${Math.min(6, token.depth + 2)}` as "h3";
      return (
        <Heading className={classes("pt-1 font-bold", headingLooks[token.depth - 1] ?? "text-base")}>
          {inside(token.tokens)}
        </Heading>
      );
    }
    case "list": {
      const List = token.ordered ? "ol" : "ul";
      return (
        <List
          start={token.ordered && token.start !== 1 ? Number(token.start) : undefined}
          className={classes(
            "space-y-1.5 ps-6 marker:font-semibold marker:text-brand",
            token.ordered ? "list-decimal" : "list-[disc]",
          )}
        >
          {token.items.map((item, position) => (
            <li key={position} className="space-y-1.5 ps-1">
              {inside(item.tokens)}
            </li>
          ))}
        </List>
      );
    }
    case "checkbox":
      return token.checked ? "☑ " : "☐ ";
    case "blockquote":
      return (
        <blockquote className="space-y-3 border-s-4 border-brand-line ps-4 text-muted">
          {inside(token.tokens)}
        </blockquote>
      );
    case "code":
      return (
        <pre
          dir="ltr"
          ref={tabStopWhenScrolling}
          className="overflow-x-auto rounded-md bg-sunken p-4 text-sm"
        >
          <code>{showFigureMarks(token.text)}</code>
        </pre>
      );
    case "hr":
      return <hr />;
    case "table":
      return (
        <div ref={tabStopWhenScrolling} className="overflow-x-auto rounded-md border border-line">
          <table className="w-full text-sm">
            <thead className="bg-sunken">
              <tr>
                {token.header.map((cell, column) => (
                  <th key={column} className={classes("px-3 py-2 font-bold", alignment(cell))}>
                    {inside(cell.tokens)}
                  </th>
                ))}
              </tr>
            </thead>
            <tbody className="divide-y divide-line">
              {token.rows.map((row, position) => (
                <tr key={position}>
                  {row.map((cell, column) => (
                    <td key={column} className={classes("px-3 py-2 align-top", alignment(cell))}>
                      {inside(cell.tokens)}
                    </td>
                  ))}
                </tr>
              ))}
            </tbody>
          </table>
        </div>
      );
    case "html":
      // Shown as written, so that nothing said between two signs is lost.
      if (/^<br\s*\/?>$/i.test(token.text.trim())) return <br />;
      return showFigureMarks(token.text.replace(/<!--.*?(-->|$)/gs, ""));
    case "def":
      // "[Dosis]: 500mg" has the shape of a link's definition, and is none.
      return /^([a-z]+:|[#/]|www\.)/i.test(token.href) ? null : <p>{showFigureMarks(token.raw.trim())}</p>;
    case "space":
      return null;
  }
}

function alignment({ align }: Tokens.TableCell): string {
  if (align === "center") return "text-center";
  return align === "right" ? "text-end" : "text-start";
}

function drawLink(href: string, children: ReactNode, renderLink?: RenderLink): ReactNode {
  const own = renderLink?.(href, children);
  if (own !== undefined) return own;
  const address = safeWebAddress(showFigureMarks(href));
  if (!address) return children;
  return (
    <a
      href={address}
      target="_blank"
      rel="noopener noreferrer"
      className="font-medium text-brand underline underline-offset-2 wrap-anywhere"
    >
      {children}
    </a>
  );
}

/*
 * Draws an invoice as an A4 PDF, from the heading down to the payment notes. The functions inside
 * invoicePdf share the current page and the height y, which falls as rows and rules are drawn, so
 * the order of the calls is the order on paper. A row wraps its cells through linesOf, moves to a
 * new page if it doesn't fit, and then lowers y by its tallest cell.
 */
import { PageSizes, PDFDocument, type PDFFont, rgb, StandardFonts } from "pdf-lib";
import type { InvoiceDraft, InvoiceParty } from "@/doctor/practice/invoices/api";
import { invoiceTotals, lineAmount } from "@/doctor/practice/invoices/totals";

/**
 * Positions are in points from the bottom left corner of the page, so TOP is the larger number.
 */
const [LEFT, RIGHT, TOP, BOTTOM] = [56, 539, 780, 60];
const SIZE = 10;
const LINE = 15;

/** A text that starts at `x` and wraps within `width`; without a width, one that ends at `x`. */
type Cell = [text: string, x: number, width?: number];

/** The standard fonts have Latin letters only. */
function linesOf(text: string, font: PDFFont, width = Number.POSITIVE_INFINITY): string[] {
  // A standard font throws on a character it can't encode, both when measuring and when drawing,
  // so such characters become question marks first.
  const known = new Set(font.getCharacterSet());
  return text.split(/\r?\n/).flatMap((paragraph) => {
    const lines: string[] = [];
    for (const typed of paragraph.split(/\s+/)) {
      // Spreading goes by code point: an emoji turns into one question mark, not two.
      const word = [...typed].map((letter) => (known.has(letter.codePointAt(0)!) ? letter : "?")).join("");
      const longer = `${lines.at(-1)} ${word}`;
      // A word wider than the cell still gets a line of its own. An empty text gives one empty
      // line, so row can rely on lines[0].
      if (lines.length > 0 && font.widthOfTextAtSize(longer, SIZE) <= width) lines[lines.length - 1] = longer;
      else lines.push(word);
    }
    return lines;
  });
}

const addressOf = ({ name, nif, address, email, phone }: InvoiceParty) =>
  [name, nif && `NIF: ${nif}`, address, email, phone].filter(Boolean).join("\n");

export async function invoicePdf(invoice: InvoiceDraft): Promise<Uint8Array<ArrayBuffer>> {
  const pdf = await PDFDocument.create();
  pdf.setTitle(`Factura ${invoice.invoice_number}`);
  const plain = await pdf.embedFont(StandardFonts.Helvetica);
  const bold = await pdf.embedFont(StandardFonts.HelveticaBold);
  const money = new Intl.NumberFormat("es-ES", { style: "currency", currency: invoice.currency }).format;
  const percent = (rate: number) => `${rate.toLocaleString("es-ES")} %`;
  let page = pdf.addPage(PageSizes.A4);
  let y = TOP;

  function row(font: PDFFont, ...cells: Cell[]) {
    const texts = cells.map(([text, x, width]) => ({ lines: linesOf(text, font, width), x, width }));
    // One line takes 18 points, three lines take 48.
    const height = Math.max(...texts.map(({ lines }) => lines.length)) * LINE + 3;
    // The height is known before anything is drawn, so the cells of a row stay together on one
    // page.
    if (y - height < BOTTOM) [page, y] = [pdf.addPage(PageSizes.A4), TOP];
    for (const { lines, x, width } of texts) {
      // Without a width, x is the right edge, and the start is found from the length of the first
      // line.
      const start = width ? x : x - font.widthOfTextAtSize(lines[0]!, SIZE);
      page.drawText(lines.join("\n"), { x: start, y, font, size: SIZE, lineHeight: LINE });
    }
    y -= height;
  }
  function rule() {
    page.drawLine({ start: { x: LEFT, y: y + 6 }, end: { x: RIGHT, y: y + 6 }, color: rgb(0.8, 0.84, 0.9) });
    y -= LINE;
  }

  // Drawn directly, without lowering y, so that the invoice number lands on the same line at the
  // right.
  page.drawText("FACTURA", { x: LEFT, y, font: bold, size: 22, color: rgb(0, 0.33, 1) });
  row(bold, [`N.º ${invoice.invoice_number}`, RIGHT]);
  // Turns 2026-03-30 into 30/03/2026.
  row(plain, [`Fecha: ${invoice.issue_date.split("-").reverse().join("/")}`, RIGHT]);
  rule();
  row(bold, ["Emisor", LEFT, 230], ["Cliente", 309, 230]);
  row(plain, [addressOf(invoice.issuer), LEFT, 230], [addressOf(invoice.recipient), 309, 230]);
  rule();
  row(bold, ["Concepto", LEFT, 260], ["Cantidad", 375], ["Precio", 455], ["Importe", RIGHT]);
  for (const item of invoice.items) {
    row(
      plain,
      [item.description, LEFT, 260],
      [String(item.quantity), 375],
      [money(Number(item.unit_price)), 455],
      [money(lineAmount(item)), RIGHT],
    );
  }
  rule();
  const { subtotal, tax, retention, total } = invoiceTotals(invoice);
  row(plain, ["Base imponible", 455], [money(subtotal), RIGHT]);
  row(plain, [`IVA (${percent(invoice.tax_rate)})`, 455], [money(tax), RIGHT]);
  // The retention is shown as a negative amount, and the row is left out when there is none.
  if (retention > 0)
    row(plain, [`Retención IRPF (${percent(invoice.retention_rate)})`, 455], [money(-retention), RIGHT]);
  row(bold, ["Total", 455], [money(total), RIGHT]);
  rule();
  const closing = [
    `Estado: ${invoice.payment_status === "paid" ? "pagada" : "pendiente de pago"}`,
    invoice.payment_method && `Forma de pago: ${invoice.payment_method}`,
    invoice.notes,
  ];
  for (const text of closing.filter(Boolean)) row(plain, [text, LEFT, RIGHT - LEFT]);
  // The copy has a plain ArrayBuffer behind it, as the return type promises.
  return new Uint8Array(await pdf.save());
}

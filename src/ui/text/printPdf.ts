/*
 * Turns a title and a body of HTML into a complete page and sends it to a printer by the first way
 * that works. In the native app that is the print service behind the bridge; if it fails, or in a
 * browser, the page is written into a tab, and without a usable tab into an invisible frame. Both
 * browser ways write first and print after a short delay. Failures end in the console, so callers
 * don't learn from the promise whether anything was printed.
 */
import { isNativeApp, nativeBridge } from "@/core/native";
import { openEmptyTab } from "@/core/sharing";
import { PRINTOUT_ID, removePrintout } from "./printout";

/** Every value that goes into a printed page passes through here first. */
export function escapeHtml(value: unknown): string {
  // Only null and undefined become empty; 0 and false are printed. The ampersand has to go first:
  // after the others it would turn the "&lt;" made from "<" into "&amp;lt;".
  return String(value ?? "")
    .replaceAll("&", "&amp;")
    .replaceAll("<", "&lt;")
    .replaceAll(">", "&gt;")
    .replaceAll('"', "&quot;")
    .replaceAll("'", "&#039;");
}

/** What somebody has written, in its own direction: on an Arabic page "40 mg" must not read "mg 40". */
export const writtenHtml = (value: unknown) => `<bdi>${escapeHtml(value)}</bdi>`;

/**
 * Milliseconds between writing a page and printing it, for the tab and the frame alike.
 */
const PRINT_DELAY = 300;

/** The classes are what callers build their pages of. */
const printStyles = `
  @page { size: auto; margin: 15mm; }
  * { box-sizing: border-box; }
  body { margin: 0; padding: 24px; background: #fff; color: #0b1a30; line-height: 1.5;
    font-family: system-ui, -apple-system, "Segoe UI", Roboto, sans-serif;
    -webkit-print-color-adjust: exact; print-color-adjust: exact; }
  .header { margin-bottom: 24px; padding-bottom: 16px; border-bottom: 2px solid #0055ff; text-align: center; }
  .header h1 { margin: 0; color: #0b1a30; font-size: 24px; font-weight: 800; letter-spacing: -0.02em; }
  .header p { margin: 4px 0 0; font-size: 13px; font-weight: 500; }
  .header h1 .brand { color: #0055ff; }
  h2 { margin: 24px 0 12px; padding-bottom: 6px; border-bottom: 1px solid #e2e8f0; font-size: 16px; font-weight: 700; }
  .grid { display: grid; grid-template-columns: 1fr 1fr; gap: 14px; }
  .label { color: #526079; font-size: 0.75em; font-weight: 700; letter-spacing: 0.04em; text-transform: uppercase; }
  .value { font-size: 14px; font-weight: 700; }
  .badge { display: inline-block; margin-block-end: 6px; margin-inline-end: 6px; padding: 4px 10px; border: 1px solid transparent;
    border-radius: 8px; background: #f1f5f9; font-size: 12px; font-weight: 600; }
  .alert-badge { border-color: #fecaca; background: #fef2f2; color: #991b1b; }
  .med-badge { border-color: #bfdbfe; background: #eff6ff; color: #1e40af; }
  .referral-box { margin: 16px 0; padding: 14px; border: 1px solid #bbf7d0; border-radius: 12px; background: #f0fdf4; }
  table { width: 100%; border-collapse: collapse; font-size: 13px; }
  th, td { padding: 8px 12px; border: 1px solid #e2e8f0; text-align: start; }
  th { background: #f8fafc; font-weight: 700; }
  .footer { margin-top: 40px; padding-top: 12px; border-top: 1px solid #e2e8f0; font-size: 0.75em; text-align: center; }
`;

/**
 * The title, language and direction are escaped here, but `bodyHtml` goes in as markup: its values
 * must have passed through `escapeHtml` or `writtenHtml` already.
 */
function printablePage(title: string, bodyHtml: string): string {
  const { lang, dir } = document.documentElement;
  return `<!doctype html>
<html lang="${escapeHtml(lang || "es")}" dir="${escapeHtml(dir || "ltr")}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title || "TELAU")}</title>
<style>${printStyles}</style>
</head>
<body>${bodyHtml}</body>
</html>`;
}

/**
 * Hands a document to the platform's print dialog, which also saves it as PDF. One that a request has brought comes
 * with the tab that the press has opened.
 */
export async function printPdf(title: string, bodyHtml: string, tab?: Window): Promise<void> {
  const html = printablePage(title, bodyHtml);
  if (isNativeApp()) {
    try {
      // Awaited inside the try, so that a rejected print also lands in the catch and goes on to
      // the browser's ways. The return after it keeps a successful print from being followed by a
      // second one.
      await (await nativeBridge()).printer.printHtml({ name: title || "TELAU", html });
      return;
    } catch (error) {
      console.warn("The phone's print service refused the document:", error);
    }
  }
  if (!printInWindow(html, tab)) printInFrame(html);
}

function write(target: Window, html: string): void {
  // Opening clears what the tab or frame held before, and closing tells the browser that the page
  // is complete.
  target.document.open();
  target.document.write(html);
  target.document.close();
}

/** Answers false when the browser gives no window. */
function printInWindow(html: string, tab?: Window): boolean {
  try {
    const opened = tab ?? openEmptyTab();
    if (!opened) return false;
    // Whoever has closed it wants it no more.
    if (opened.closed) return true;
    write(opened, html);
    opened.focus();
    // By now the outer try has been left, so the timer needs its own. The answer is already true
    // as well: a print that fails here is logged and doesn't fall back to the frame.
    window.setTimeout(() => {
      try {
        opened.print();
      } catch (error) {
        console.warn("The window could not be printed:", error);
      }
    }, PRINT_DELAY);
    return true;
  } catch (error) {
    console.warn("No window could be opened for printing:", error);
    return false;
  }
}

function printInFrame(html: string): void {
  try {
    // An earlier printout goes first, so that the id stays unique and its page doesn't linger.
    removePrintout();
    const frame = document.createElement("iframe");
    frame.id = PRINTOUT_ID;
    frame.tabIndex = -1;
    frame.ariaHidden = "true";
    frame.style.cssText = "position:fixed;right:0;bottom:0;width:0;height:0;border:0";
    document.body.append(frame);
    // A frame has a window only once it is in the document, so it must be appended before this.
    const target = frame.contentWindow!;
    write(target, html);
    target.focus();
    window.setTimeout(() => {
      try {
        target.print();
      } catch (error) {
        console.error("The document could not be printed:", error);
      }
    }, PRINT_DELAY);
  } catch (error) {
    console.error("The document could not be printed:", error);
  }
}

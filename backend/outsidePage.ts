import type { Ask } from "./api";

const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const LOOK = `
  * { box-sizing: border-box; margin: 0 }
  body { display: flex; flex-direction: column; height: 100dvh; font: 16px/1.5 system-ui, sans-serif }
  header { padding: .35rem 1rem; background: #ffe8a3; color: #4d3300; font-size: .8125rem; text-align: center }
  button { min-height: 3rem; padding: .5rem 1.25rem; border: 0; border-radius: .75rem; font: inherit; font-weight: 600; cursor: pointer }`;

interface OutsidePage {
  title: string;
  /** What the page stands in for: "el servicio de vídeo". */
  replaces: string;
  style: string;
  /** HTML, with nothing in it that came from a request. */
  body: string;
  script?: string;
}

/** A page of an outside party that this backend plays. It says so, and brings its own content policy. */
export function outsidePage(c: Ask, { title, replaces, style, body, script = "" }: OutsidePage): Response {
  const nonce = c.var.ids.key();
  const policy = [
    "default-src 'none'",
    `style-src 'nonce-${nonce}'`,
    `script-src 'nonce-${nonce}'`,
    "img-src data:",
    `frame-ancestors ${c.var.address} http://localhost:* http://127.0.0.1:*`,
  ];
  const page = `<!doctype html><html lang="es"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,">
<title>${escaped(title)}</title><style nonce="${nonce}">${LOOK}${style}</style>
<header><b>Simulación.</b> Esta página sustituye a ${escaped(replaces)}.</header>
<main>${body}</main><script nonce="${nonce}">${script}</script>`;
  return c.html(page, 200, { "Content-Security-Policy": policy.join("; "), "Cache-Control": "no-store" });
}

/** `undefined` for what is no address. Safari had no `URL.canParse` before 17. */
export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}

/**
 * An address from outside that may be opened: http or https only. Anything else is shown as text.
 * The backend writes some addresses without its own origin: `base` completes them.
 */
export function safeWebAddress(address: unknown, base?: string): string | undefined {
  if (typeof address !== "string" || !address.trim()) return undefined;
  const url = parseAddress(address.trim(), base);
  return url?.protocol === "https:" || url?.protocol === "http:" ? url.href : undefined;
}

const LOOPBACK = /^((.+\.)?localhost|127(\.\d+){3}|\[::1\])$/;

/** For what gets the camera or takes a payment: https, or http that never leaves this device. */
export function secureAddress(address: unknown): string | undefined {
  const page = safeWebAddress(address);
  return page && (page.startsWith("https:") || LOOPBACK.test(new URL(page).hostname)) ? page : undefined;
}

/** The path of an address inside this site; `undefined` for any other site ("//host" is one). */
export function ownPath(address: unknown, origin = window.location.origin): string | undefined {
  if (typeof address !== "string" || !address) return undefined;
  const url = parseAddress(address, origin);
  // "/.//host" is a path here, and comes out as "//host".
  const own = url?.origin === origin && !url.pathname.startsWith("//");
  return own ? url.pathname + url.search + url.hash : undefined;
}

/** The link that dials a number as people write it, without its extension; `undefined` without a digit. */
export function telephoneLink(number: string | undefined): string | undefined {
  const digits = number?.match(/\d[^\p{L}#,;]*/u)?.[0].replace(/\D/g, "");
  return digits ? `tel:${/^\D*\+/.test(number!) ? "+" : ""}${digits}` : undefined;
}

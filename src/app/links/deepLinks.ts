import { parseAddress } from "@/core/addresses";

/** What an address from outside the application asks for. */
export type DeepLink =
  | { kind: "senior"; section: string; deviceCode: string }
  | { kind: "account"; path: string }
  | { kind: "pairing"; code: string };

const SENIOR_LINK = /^telau:\/\/mayor\/*([^/?#]*)/i;

/** `undefined` for an address that means nothing here. */
export function readDeepLink(address: string): DeepLink | undefined {
  const senior = SENIOR_LINK.exec(address);
  if (senior) {
    // Only the section ignores capitals: a device code is taken as it is.
    const deviceCode = /[?&]login=([\w-]+)/.exec(address)?.[1] ?? "";
    return { kind: "senior", section: senior[1]!.toLowerCase(), deviceCode };
  }
  const code = address.includes("/familia/vincular/") && parseKioskCode(address);
  if (code) return { kind: "pairing", code };
  const url = parseAddress(address);
  if (!url) return undefined;
  const { protocol, pathname, search } = url;
  const isAccountLink = protocol === "https:" && (pathname === "/verificar" || pathname === "/restablecer");
  return isAccountLink ? { kind: "account", path: pathname + search } : undefined;
}

/** The page "/mayor" says the same as a senior link. What does not belong into its values is left out. */
export function readSeniorPage(query: URLSearchParams): DeepLink {
  return {
    kind: "senior",
    section: (query.get("seccion") ?? "").replace(/[^a-z_]/g, ""),
    deviceCode: (query.get("login") ?? "").replace(/[^\w-]/g, ""),
  };
}

/** The code of a kiosk that wants to be paired, out of its link. */
export function parseKioskCode(address: string): string | undefined {
  const url = parseAddress(address);
  const inPath = /^\/familia\/vincular\/([A-Za-z0-9]{4,16})\/?$/.exec(url?.pathname ?? "")?.[1];
  return inPath ?? (url?.searchParams.get("vincular") || undefined);
}

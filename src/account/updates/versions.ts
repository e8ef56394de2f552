import { parseAddress } from "@/core/addresses";
import { isFamiliaFlavor } from "@/core/flavour";
import { isNativeApp, nativeBridge } from "@/core/native";
import { requestJson } from "@/core/request";
import { PRODUCTION_BACKEND } from "@/core/settings";

/** What the newest native app is. */
export interface VersionManifest {
  version: string;
  apkUrl?: string;
  notes?: string;
  /** The prompt can't be dismissed. */
  forceUpdate?: boolean;
  /** Digest of the package, which the updater checks. */
  sha256?: string;
}

declare global {
  interface Window {
    /** Put there by the app store's build, which the store updates. */
    TelauPlay?: unknown;
  }
}

/** The version of this build, for a shell that does not tell its own. */
const BUILT_IN_VERSION = "1.1.192";

/** Compares number by number: 1.10 is newer than 1.9. A part that is no number counts as 0. */
export function isNewerVersion(candidate: string | undefined, current: string | undefined): boolean {
  if (!candidate || !current) return false;
  const numbers = (version: string) =>
    version
      .trim()
      .replace(/^v/i, "")
      .split(".")
      .map((part) => Number(part) || 0);
  const [ours, theirs] = [numbers(current), numbers(candidate)];
  const length = Math.max(ours.length, theirs.length);
  for (let position = 0; position < length; position++) {
    const difference = (theirs[position] ?? 0) - (ours[position] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

async function installedVersion(): Promise<string> {
  try {
    return (await (await nativeBridge()).app.info()).version || BUILT_IN_VERSION;
  } catch {
    return BUILT_IN_VERSION;
  }
}

/** The manifest of a newer native app. The first one that names a version decides, newer or not. */
export async function findUpdate(apiUrl: string): Promise<VersionManifest | undefined> {
  if (!isNativeApp() || window.TelauPlay) return undefined;
  const current = await installedVersion();
  const places = isFamiliaFlavor()
    ? [apiUrl && `${apiUrl}/api/version?app=familia`, "/api/version?app=familia"]
    : [apiUrl && `${apiUrl}/api/version`, "/api/version", "/version.json"];
  for (const place of places) {
    if (!place) continue;
    const site = { apiUrl: "", authHeaders: {} };
    const manifest = await requestJson<VersionManifest>(site, place, { cache: "no-store" }).catch(
      () => undefined,
    );
    if (manifest?.version) return isNewerVersion(manifest.version, current) ? manifest : undefined;
  }
  return undefined;
}

const newestPackage = () =>
  `${PRODUCTION_BACKEND}/api/public/apk/${isFamiliaFlavor() ? "familia" : "telau"}-latest.apk`;

/** Where the package lies; `undefined` when the manifest names a place that is not safe to install from. */
export function packageAddress({ apkUrl }: VersionManifest): string | undefined {
  const address = apkUrl || newestPackage();
  return parseAddress(address)?.protocol === "https:" ? address : undefined;
}

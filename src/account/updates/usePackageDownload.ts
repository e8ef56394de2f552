import { useEffect, useState } from "react";
import { saveFrom } from "@/core/files";
import { packageAddress, type VersionManifest } from "./versions";

/** The phone shell's updater: it downloads a package and hands it to the system's installer. */
interface AndroidUpdater {
  downloadAndInstall: (address: string) => void;
  /** Also checks the package's digest. Older shells lack it. */
  downloadAndInstallVerified?: (address: string, sha256: string) => void;
}

interface Callbacks {
  onApkDownloadProgress: (percent: number, bytesDone: number, bytesTotal: number) => void;
  onApkDownloadSuccess: () => void;
  onApkDownloadError: (message?: string) => void;
}

declare global {
  interface Window extends Partial<Callbacks> {
    AndroidUpdater?: AndroidUpdater;
  }
}

export type PackageDownload =
  | { status: "idle" }
  | { status: "completed" }
  | { status: "downloading"; percent: number; done: number; total: number }
  | { status: "error"; message?: string };

const STARTED: PackageDownload = { status: "downloading", percent: 0, done: 0, total: 0 };

/** The download of a new app, as the shell's updater reports it. */
export function usePackageDownload() {
  const [download, setDownload] = useState<PackageDownload>({ status: "idle" });

  useEffect(() => {
    const callbacks: Callbacks = {
      onApkDownloadProgress: (percent, done, total) =>
        setDownload({ status: "downloading", percent: Math.max(0, percent), done, total }),
      onApkDownloadSuccess: () => setDownload({ status: "completed" }),
      onApkDownloadError: (message) => setDownload({ status: "error", message }),
    };
    Object.assign(window, callbacks);
    return () => {
      // The prompt of the next screen may have taken them over already.
      for (const name of Object.keys(callbacks) as (keyof Callbacks)[]) {
        if (window[name] === callbacks[name]) delete window[name];
      }
    };
  }, []);

  function startApkDownload(manifest: VersionManifest) {
    const address = packageAddress(manifest);
    if (!address) return setDownload({ status: "error" });
    const updater = window.AndroidUpdater;
    if (!updater?.downloadAndInstall) return saveFrom(address, "telau-latest.apk");
    setDownload(STARTED);
    if (updater.downloadAndInstallVerified) {
      updater.downloadAndInstallVerified(address, manifest.sha256 ?? "");
    } else {
      updater.downloadAndInstall(address);
    }
  }

  return { download, startApkDownload };
}

import type { NativeBridge, Unsubscribe } from "./nativeBridge";

declare global {
  interface Window {
    telauNativeBridge?: NativeBridge;
    /** Put there by the phone shell before the page loads. */
    Capacitor?: { isNativePlatform?: () => boolean; getPlatform?: () => string };
  }
}

export function isNativeApp(): boolean {
  if (typeof window === "undefined") return false;
  return Boolean(window.telauNativeBridge ?? window.Capacitor?.isNativePlatform?.());
}

/** The shell's services. Refused outside the shell, so that a caller's `catch` covers both cases. */
export async function nativeBridge(): Promise<NativeBridge> {
  if (!isNativeApp()) throw new Error("Not inside the phone shell");
  return window.telauNativeBridge ?? (await import("./nativeShell")).bridge;
}

/** Listens to the shell until the answered function is called. Outside the shell there is nothing to hear. */
export function listenToShell(start: (bridge: NativeBridge) => Promise<Unsubscribe>): () => void {
  const listening = nativeBridge()
    .then(start)
    .catch(() => undefined);
  return () => void listening.then((stop) => stop?.());
}

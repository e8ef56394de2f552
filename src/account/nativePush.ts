import { ownPath } from "@/core/addresses";
import { isNativeApp, nativeBridge } from "@/core/native";
import type { NativeBridge, Unsubscribe } from "@/core/nativeBridge";
import { accessWith, request } from "@/core/request";
import { isSignedInAs } from "@/core/token";

type NativePush = NativeBridge["push"];

/** After this long without an answer the registration counts as failed. */
const LONGEST_WAIT_MS = 20_000;

export function isNativeAndroid(): boolean {
  const platform = () => window.telauNativeBridge?.platform ?? window.Capacitor?.getPlatform?.();
  return isNativeApp() && platform() === "android";
}

export async function getNativePushPermission(): Promise<"granted" | "denied" | "prompt"> {
  if (!isNativeAndroid()) return "denied";
  try {
    const answer = await (await nativeBridge()).push.checkPermission();
    return answer === "prompt-with-rationale" ? "prompt" : answer;
  } catch {
    return "denied";
  }
}

let channelMade = false;

/** Makes the channel that notices arrive in, and opens the address of a tapped one. Once a run. */
async function initNativePushChannel(channelName: string): Promise<void> {
  if (channelMade) return;
  channelMade = true;
  const { push } = await nativeBridge();
  const channel = {
    id: "telau_avisos",
    name: channelName,
    importance: 4,
    visibility: 1,
    vibration: true,
  } as const;
  await push.createChannel(channel).catch(() => {
    // Notices then arrive in the system's own channel.
  });
  await push.onTap(({ url }) => openInside(url));
}

/** Shows an address of this application; one of any other site ("//host" too) is ignored. */
function openInside(url: unknown) {
  const path = typeof url === "string" && url.startsWith("/") && ownPath(url);
  if (!path) return;
  // Numbered as the router numbers its entries, so that "back" knows that there is one before.
  const idx = (window.history.state?.idx ?? 0) + 1;
  window.history.pushState({ idx }, "", path);
  window.dispatchEvent(new PopStateEvent("popstate", { state: window.history.state }));
}

interface RegisterOptions {
  /** Ask the person when they were never asked. */
  ask?: boolean;
  channelName?: string;
}

/** Lets the backend send notices to this phone. */
export async function registerNativePush(
  apiBase: string,
  token: string | undefined,
  { ask = false, channelName = "TELAU" }: RegisterOptions = {},
): Promise<boolean> {
  if (!isNativeAndroid() || !token) return false;
  try {
    const { push } = await nativeBridge();
    let permission: string = await getNativePushPermission();
    if (permission === "prompt" && ask) permission = await push.requestPermission();
    if (permission !== "granted") return false;
    await initNativePushChannel(channelName);
    const deviceToken = await requestDeviceToken(push);
    if (!deviceToken || !isSignedInAs(token)) return false;
    const access = accessWith(token, apiBase);
    await request(access, "/api/notifications/fcm-token", { method: "POST", json: { token: deviceToken } });
    return true;
  } catch {
    return false;
  }
}

/** The first of token, error and time-out decides; nothing that comes later is heard. */
function requestDeviceToken(push: NativePush): Promise<string | undefined> {
  return new Promise((resolve) => {
    const listening: Promise<Unsubscribe>[] = [];
    const settle = (deviceToken?: string) => {
      clearTimeout(timer);
      for (const listener of listening) listener.then((stop) => stop()).catch(() => undefined);
      resolve(deviceToken);
    };
    const timer = setTimeout(settle, LONGEST_WAIT_MS);
    listening.push(
      push.onToken(settle),
      push.onRegistrationError(() => settle()),
    );
    Promise.all(listening)
      .then(() => push.register())
      .catch(() => settle());
  });
}

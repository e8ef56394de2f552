import { isIosDevice } from "@/core/device";
import { accessWith, request, requestJson } from "@/core/request";
import { fromBase64Url, isSignedInAs } from "@/core/token";

/** A service worker that can't be registered never gets ready. */
const LONGEST_WAIT_MS = 10_000;

export function hasWebPush(): boolean {
  return "Notification" in window && "serviceWorker" in navigator && "PushManager" in window;
}

async function fetchVapidPublicKey(apiBase: string): Promise<string | undefined> {
  const access = { apiUrl: apiBase, authHeaders: {} };
  const answer = await requestJson<{ public_key?: string } | undefined>(
    access,
    "/api/notifications/vapid-public-key",
  ).catch(() => undefined);
  return answer?.public_key || undefined;
}

/** Whether a subscription was made with this key. */
function hasServerKey(subscription: PushSubscription, key: Uint8Array): boolean {
  const own = subscription.options.applicationServerKey;
  if (!own) return false;
  const bytes = new Uint8Array(own);
  return bytes.length === key.length && bytes.every((byte, position) => byte === key[position]);
}

function workerReady(): Promise<ServiceWorkerRegistration> {
  const tooLate = new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error("The service worker did not get ready")), LONGEST_WAIT_MS);
  });
  return Promise.race([navigator.serviceWorker.ready, tooLate]);
}

/** Lets the backend send notices to this browser. The permission is asked for beforehand. */
export async function subscribeWebPush(apiBase: string, token: string): Promise<boolean> {
  if (!hasWebPush()) return false;
  try {
    const publicKey = await fetchVapidPublicKey(apiBase);
    if (!publicKey) return false;
    const key = fromBase64Url(publicKey);
    const { pushManager } = await workerReady();
    let subscription = await pushManager.getSubscription();
    if (subscription && !hasServerKey(subscription, key)) {
      // The backend has a new key and can't reach what was subscribed with the old one.
      await subscription.unsubscribe();
      subscription = null;
    }
    subscription ??= await pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: key });
    if (!isSignedInAs(token)) return false;
    const access = accessWith(token, apiBase);
    await request(access, "/api/notifications/subscribe", { method: "POST", json: subscription });
    return true;
  } catch (error) {
    console.error("Failed to subscribe to push", error);
    return false;
  }
}

/** iPhones and iPads only allow push to an application that was put on the home screen. */
export function needsHomeScreenInstall(): boolean {
  const isInstalled =
    (navigator as { standalone?: boolean }).standalone === true ||
    window.matchMedia("(display-mode: standalone)").matches;
  return isIosDevice() && !isInstalled;
}

/**
 * The phone shell's services behind one small interface. The packages that reach them are loaded
 * only inside the shell; a browser never pays for them. Tests put `window.telauNativeBridge` in place.
 */
export interface PendingNotification {
  id: number;
}

export interface LocalNotification {
  id: number;
  title: string;
  body: string;
  at: Date;
  channelId: string;
  /** Travels with the notification; it is never shown. */
  extra?: Record<string, unknown>;
}

export interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  /** 1 (silent) to 5 (heads-up). */
  importance?: 1 | 2 | 3 | 4 | 5;
  /** 1: shown on a locked screen too. */
  visibility?: -1 | 0 | 1;
  vibration?: boolean;
}

export type PermissionAnswer = "granted" | "denied" | "prompt" | "prompt-with-rationale";

/** Stops listening. */
export type Unsubscribe = () => void;

export interface NativeBridge {
  platform: "android" | "ios";
  secureToken: {
    get(): Promise<{ value?: string | null }>;
    set(options: { value: string }): Promise<void>;
    remove(): Promise<void>;
  };
  app: {
    info(): Promise<{ id: string; version: string }>;
    launchAddress(): Promise<string | undefined>;
    onAddressOpened(listener: (address: string) => void): Promise<Unsubscribe>;
    onBackButton(listener: () => void): Promise<Unsubscribe>;
    exit(): Promise<void>;
  };
  push: {
    checkPermission(): Promise<PermissionAnswer>;
    requestPermission(): Promise<PermissionAnswer>;
    createChannel(channel: NotificationChannel): Promise<void>;
    register(): Promise<void>;
    onToken(listener: (token: string) => void): Promise<Unsubscribe>;
    onRegistrationError(listener: (error: unknown) => void): Promise<Unsubscribe>;
    onTap(listener: (data: Record<string, unknown>) => void): Promise<Unsubscribe>;
  };
  localNotifications: {
    checkPermission(): Promise<PermissionAnswer>;
    requestPermission(): Promise<PermissionAnswer>;
    createChannel(channel: NotificationChannel): Promise<void>;
    schedule(notifications: LocalNotification[]): Promise<void>;
    pending(): Promise<PendingNotification[]>;
    cancel(notifications: PendingNotification[]): Promise<void>;
  };
  printer: { printHtml(options: { name: string; html: string }): Promise<void> };
  googleSignIn: {
    initialize(webClientId: string): Promise<void>;
    /** Answers the identity token of the chosen account. */
    signIn(): Promise<string | undefined>;
  };
}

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

/**
 * The phone shell's services behind one small interface. The packages that reach them are loaded
 * only inside the shell; a browser never pays for them. Tests put `window.telauNativeBridge` in place.
 */
interface PendingNotification {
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

interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  /** 1 (silent) to 5 (heads-up). */
  importance?: 1 | 2 | 3 | 4 | 5;
  /** 1: shown on a locked screen too. */
  visibility?: -1 | 0 | 1;
  vibration?: boolean;
}

type PermissionAnswer = "granted" | "denied" | "prompt" | "prompt-with-rationale";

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

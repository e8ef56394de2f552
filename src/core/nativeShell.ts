import { App } from "@capacitor/app";
import { Capacitor, registerPlugin } from "@capacitor/core";
import { LocalNotifications } from "@capacitor/local-notifications";
import { PushNotifications } from "@capacitor/push-notifications";
import type { NativeBridge } from "./nativeBridge";

interface SocialLoginPlugin {
  initialize(options: { google: { webClientId: string } }): Promise<void>;
  login(options: { provider: "google"; options: object }): Promise<{ result: { idToken?: string | null } }>;
}

const SocialLogin = registerPlugin<SocialLoginPlugin>("SocialLogin");

/** The real shell. Loaded only inside it. */
export const bridge: NativeBridge = {
  platform: Capacitor.getPlatform() === "ios" ? "ios" : "android",
  secureToken: registerPlugin<NativeBridge["secureToken"]>("SecureToken"),
  printer: registerPlugin<NativeBridge["printer"]>("Printer"),
  app: {
    info: () => App.getInfo(),
    launchAddress: async () => (await App.getLaunchUrl())?.url,
    onAddressOpened: async (listener) => {
      const handle = await App.addListener("appUrlOpen", ({ url }) => listener(url));
      return () => void handle.remove();
    },
    onBackButton: async (listener) => {
      const handle = await App.addListener("backButton", () => listener());
      return () => void handle.remove();
    },
    exit: () => App.exitApp(),
  },
  push: {
    checkPermission: async () => (await PushNotifications.checkPermissions()).receive,
    requestPermission: async () => (await PushNotifications.requestPermissions()).receive,
    createChannel: (channel) => PushNotifications.createChannel(channel),
    register: () => PushNotifications.register(),
    onToken: async (listener) => {
      const handle = await PushNotifications.addListener("registration", ({ value }) => listener(value));
      return () => void handle.remove();
    },
    onRegistrationError: async (listener) => {
      const handle = await PushNotifications.addListener("registrationError", listener);
      return () => void handle.remove();
    },
    onTap: async (listener) => {
      const handle = await PushNotifications.addListener(
        "pushNotificationActionPerformed",
        ({ notification }) => listener(notification.data ?? {}),
      );
      return () => void handle.remove();
    },
  },
  localNotifications: {
    checkPermission: async () => (await LocalNotifications.checkPermissions()).display,
    requestPermission: async () => (await LocalNotifications.requestPermissions()).display,
    createChannel: (channel) => LocalNotifications.createChannel(channel),
    schedule: async (notifications) => {
      await LocalNotifications.schedule({
        notifications: notifications.map(({ at, ...rest }) => ({
          ...rest,
          schedule: { at, allowWhileIdle: true },
        })),
      });
    },
    pending: async () => (await LocalNotifications.getPending()).notifications.map(({ id }) => ({ id })),
    cancel: (notifications) => LocalNotifications.cancel({ notifications }),
  },
  googleSignIn: {
    initialize: (webClientId) => SocialLogin.initialize({ google: { webClientId } }),
    signIn: async () =>
      (await SocialLogin.login({ provider: "google", options: {} })).result.idToken ?? undefined,
  },
};

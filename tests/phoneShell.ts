import type { Page } from "@playwright/test";
import type { LocalNotification, NativeBridge } from "../src/core/nativeBridge";
import type { TestBackend } from "./backend";

/** The shipped setting: inside the shell the application always asks this one. */
const PRODUCTION_BACKEND = "https://app.telau.example";

type Listener = (value?: unknown) => void;

declare global {
  interface Window {
    shell: {
      /** What the application asked of the shell. */
      calls: [name: string, value?: unknown][];
      /** Lets the shell report something: "address", "back", "token", "tap" … */
      report: (event: string, value?: unknown) => void;
      /** The notifications that wait for their time. */
      planned: LocalNotification[];
    };
  }
}

interface ShellOptions {
  version?: string;
  launchAddress?: string;
  pushPermission?: "granted" | "denied" | "prompt";
  /** For the phone's own notifications, such as those of the medicines. */
  notificationPermission?: "granted" | "denied";
  /** Answers the account picker: a token, nothing, or a failure with this message. */
  google?: { token?: string; failure?: string };
  /** Stored in the phone's secure store before the launch. */
  token?: string;
}

/** Puts a phone shell around the page, in place of the real one. Called before the page is opened. */
export async function insidePhoneShell(page: Page, backend: TestBackend, options: ShellOptions = {}) {
  await page.route(`${PRODUCTION_BACKEND}/**`, async (route) => {
    const url = route.request().url().replace(PRODUCTION_BACKEND, backend.addressForNode);
    try {
      await route.fulfill({ response: await route.fetch({ url }) });
    } catch {
      // The page was loaded again meanwhile: nobody waits for this answer any more.
    }
  });
  await page.addInitScript((options) => {
    const listeners = new Map<string, Set<Listener>>();
    const calls: Window["shell"]["calls"] = [];
    const on = (event: string) => async (listener: unknown) => {
      const heard = listeners.get(event) ?? new Set();
      listeners.set(event, heard.add(listener as Listener));
      return () => void heard.delete(listener as Listener);
    };
    const note =
      (name: string) =>
      async (value?: unknown): Promise<void> => {
        calls.push([name, value]);
      };
    // The store outlives a reload of the page, as the phone's does.
    const store = sessionStorage;
    if (options.token && !store.getItem("shell")) store.setItem("shell", options.token);
    let permission = options.pushPermission ?? "denied";

    window.shell = {
      calls,
      planned: [],
      report: (event, value) => {
        for (const listener of listeners.get(event) ?? []) listener(value);
      },
    };
    const bridge: NativeBridge = {
      platform: "android",
      secureToken: {
        get: async () => ({ value: store.getItem("shell") }),
        set: async ({ value }) => store.setItem("shell", value),
        remove: async () => store.removeItem("shell"),
      },
      app: {
        info: async () => ({ id: "example.telau", version: options.version ?? "99.0" }),
        launchAddress: async () => options.launchAddress,
        onAddressOpened: on("address"),
        onBackButton: on("back"),
        exit: note("exit"),
      },
      push: {
        checkPermission: async () => permission,
        requestPermission: async () => {
          calls.push(["ask for push"]);
          permission = "granted";
          return permission;
        },
        createChannel: note("channel"),
        register: note("register"),
        onToken: on("token"),
        onRegistrationError: on("registrationError"),
        onTap: on("tap"),
      },
      localNotifications: {
        checkPermission: async () => options.notificationPermission ?? "denied",
        requestPermission: async () => options.notificationPermission ?? "denied",
        createChannel: note("local channel"),
        schedule: async (notifications) => void window.shell.planned.push(...notifications),
        pending: async () => window.shell.planned.map(({ id }) => ({ id })),
        cancel: async (gone) => {
          const ids = gone.map(({ id }) => id);
          window.shell.planned = window.shell.planned.filter(({ id }) => !ids.includes(id));
        },
      },
      printer: { printHtml: note("print") },
      googleSignIn: {
        initialize: note("google"),
        signIn: async () => {
          if (options.google?.failure) throw new Error(options.google.failure);
          return options.google?.token;
        },
      },
    };
    window.telauNativeBridge = bridge;
  }, options);
}

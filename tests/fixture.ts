import {
  type BrowserContext,
  type BrowserContextOptions,
  test as base,
  expect,
  type Page,
} from "@playwright/test";
import { testSite } from "../scripts/build.mjs";
import { TestBackend } from "./backend";
import { buildSiteWithAllFeatures } from "./build";
import { dropNewerFeatures } from "./floor";
import { answerOutsideHosts } from "./outsideHosts";

export { cutText, pieces } from "./backend";
export { expect };

export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };
export const desktop = { viewport: { width: 1440, height: 900 } };

/** A demonstration account, or the e-mail address of anybody else whom the backend knows. */
export type Account = "patient" | "family" | "doctor" | "pending" | "verifier" | `${string}@${string}`;

export interface Options {
  /** Set before the application starts, as if chosen on this device earlier. */
  language: string;
  theme: "light" | "dark" | "system";
  textSize: "normal" | "lg" | "xl";
  highContrast: boolean;
  /** Off, or a test of something else would have to answer an alarm at some hours of the day. */
  medicationAlarm: "on" | "off";
  /** Serves the application with every feature switched on. */
  allFeatures: boolean;
  /** The directory that is served, for a test that brings a site of its own. */
  site: string;
  /** Offers signing in with Google. */
  googleClientId: string | undefined;
  /** The console errors that the test provokes on purpose. */
  expectedError: RegExp | undefined;
}

interface Fixtures {
  backend: TestBackend;
  /** Opens a page of the application with a session of one of the demonstration accounts. */
  signIn: (account: Account, path?: string) => Promise<void>;
  /** Another person, or with `null` a visitor, on a device of their own that asks the same backend. */
  secondPerson: (account: Account | null, path?: string, device?: BrowserContextOptions) => Promise<Page>;
  /** Gives a device the test's settings, and fails the test on an error in its console. */
  setUpDevice: (device: BrowserContext) => Promise<void>;
}

export const test = base.extend<Options & Fixtures>({
  language: ["es", { option: true }],
  theme: ["light", { option: true }],
  textSize: ["normal", { option: true }],
  highContrast: [false, { option: true }],
  medicationAlarm: ["off", { option: true }],
  allFeatures: [false, { option: true }],
  googleClientId: [undefined, { option: true }],
  expectedError: [undefined, { option: true }],
  ...phone,

  site: [
    async ({ allFeatures }, use) => {
      if (allFeatures) await buildSiteWithAllFeatures();
      await use(testSite(allFeatures));
    },
    // A build's time is not the test's.
    { timeout: 180_000 },
  ],
  backend: async ({ site, googleClientId }, use) => {
    const backend = await TestBackend.start({ googleClientId, site });
    await use(backend);
    await backend.close();
  },
  baseURL: ({ backend }, use) => use(backend.address),
  request: async ({ playwright, backend }, use) => {
    const request = await playwright.request.newContext({ baseURL: backend.addressForNode });
    await use(request);
    await request.dispose();
  },

  setUpDevice: async (
    { backend, language, theme, textSize, highContrast, medicationAlarm, expectedError },
    use,
  ) => {
    const errors: string[] = [];
    await use(async (device) => {
      await answerOutsideHosts(device);
      await dropNewerFeatures(device);
      await storeOnce(device, {
        vostrel_lang: language,
        telau_ui_prefs: JSON.stringify({ theme, textSize, contrast: highContrast }),
        telau_med_alarm: medicationAlarm,
      });
      device.on("weberror", (thrown) => errors.push(String(thrown.error().stack ?? thrown.error())));
      device.on("console", (message) => {
        if (message.type() !== "error") return;
        // The browser reports every refused request; those of scripted answers are wanted.
        const { url } = message.location();
        if (!message.text().startsWith("Failed to load resource")) errors.push(message.text());
        else if (!backend.isScripted(url)) errors.push(`${message.text()} ${url}`);
      });
    });
    expect(errors.filter((error) => !expectedError?.test(error))).toEqual([]);
  },
  context: async ({ context, setUpDevice }, use) => {
    await setUpDevice(context);
    await use(context);
    // What a page asks of a backend that is gone is no error of the test.
    context.removeAllListeners("console");
  },

  signIn: ({ page, backend }, use) => use((account, path = "/") => openAs(account, path, page, backend)),

  secondPerson: async ({ browser, backend, setUpDevice }, use) => {
    const devices: BrowserContext[] = [];
    await use(async (account, path = "/", options = {}) => {
      const device = await browser.newContext(options);
      devices.push(device);
      await setUpDevice(device);
      const page = await device.newPage();
      await (account ? openAs(account, path, page, backend) : page.goto(path));
      return page;
    });
    await Promise.all(devices.map((device) => device.close()));
  },
});

/** What the test or the application stores later is kept over a reload. */
function storeOnce(device: BrowserContext, values: Record<string, string>) {
  return device.addInitScript((values) => {
    // A framed video room is somebody else's page, and may have no storage at all.
    if (window !== top || !location.hostname.endsWith("localhost")) return;
    for (const [key, value] of Object.entries(values)) {
      if (!localStorage.getItem(key)) localStorage.setItem(key, value);
    }
  }, values);
}

async function openAs(account: Account, path: string, page: Page, backend: TestBackend) {
  const email = account.includes("@") ? account : `${account}@demo.test`;
  // Any file of the site will do: the session is stored before the application starts.
  await page.goto("/robots.txt");
  await page.evaluate(
    ([token, role]) => {
      sessionStorage.setItem("med_token", token);
      localStorage.setItem("med_role", role);
    },
    [backend.tokenFor(email), backend.people.byEmail(email)!.role] as const,
  );
  await page.goto(path);
}

import { test as base, expect } from "@playwright/test";
import { TestBackend } from "./backend";

export { cutText, pieces } from "./backend";
export { expect };

export const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };
export const desktop = { viewport: { width: 1440, height: 900 } };

type Account = "patient" | "family" | "doctor" | "pending" | "verifier";

interface Options {
  /** Set before the application starts, as if chosen on this device earlier. */
  language: string;
  theme: "light" | "dark" | "system";
  /** Off, or a test of something else would have to answer an alarm at some hours of the day. */
  medicationAlarm: "on" | "off";
  /** The built application that is served; `siteWithAllFeatures` has every feature switched on. */
  site: string | undefined;
  /** Offers signing in with Google. */
  googleClientId: string | undefined;
  /** The console errors that the test provokes on purpose. */
  expectedError: RegExp | undefined;
}

interface Fixtures {
  backend: TestBackend;
  /** Opens a page of the application with a session of one of the demonstration accounts. */
  signIn: (account: Account, path?: string) => Promise<void>;
  consoleErrors: undefined;
}

export const test = base.extend<Options & Fixtures>({
  language: ["es", { option: true }],
  theme: ["light", { option: true }],
  medicationAlarm: ["off", { option: true }],
  site: [undefined, { option: true }],
  googleClientId: [undefined, { option: true }],
  expectedError: [undefined, { option: true }],
  ...phone,

  backend: async ({ site, googleClientId }, use) => {
    const backend = await TestBackend.start({ googleClientId, ...(site && { site }) });
    await use(backend);
    await backend.close();
  },
  baseURL: ({ backend }, use) => use(backend.address),
  request: async ({ playwright, backend }, use) => {
    const request = await playwright.request.newContext({ baseURL: backend.addressForNode });
    await use(request);
    await request.dispose();
  },

  context: async ({ context, language, theme, medicationAlarm }, use) => {
    await context.addInitScript(
      ([language, theme, medicationAlarm]) => {
        if (!localStorage.getItem("vostrel_lang")) localStorage.setItem("vostrel_lang", language);
        if (!localStorage.getItem("telau_ui_prefs")) {
          localStorage.setItem("telau_ui_prefs", JSON.stringify({ theme }));
        }
        if (!localStorage.getItem("telau_med_alarm"))
          localStorage.setItem("telau_med_alarm", medicationAlarm);
      },
      [language, theme, medicationAlarm] as const,
    );
    await use(context);
  },

  signIn: ({ page, backend }, use) =>
    use(async (account, path = "/") => {
      // Any file of the site will do: the session is stored before the application starts.
      await page.goto("/robots.txt");
      const role = account === "pending" ? "doctor" : account === "family" ? "patient" : account;
      await page.evaluate(
        ([token, role]) => {
          sessionStorage.setItem("med_token", token);
          localStorage.setItem("med_role", role);
        },
        [backend.tokenFor(`${account}@demo.test`), role] as const,
      );
      await page.goto(path);
    }),

  consoleErrors: [
    async ({ page, backend, expectedError }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(String(error.stack ?? error)));
      page.on("console", (message) => {
        if (message.type() !== "error") return;
        // The browser reports every refused request; those of scripted answers are wanted.
        const refused = message.text().startsWith("Failed to load resource");
        if (refused && backend.isScripted(message.location().url)) return;
        errors.push(message.text());
      });
      await use(undefined);
      expect(errors.filter((error) => !expectedError?.test(error))).toEqual([]);
    },
    { auto: true },
  ],
});

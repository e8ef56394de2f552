import { test as base, desktop } from "../../fixture";
import { press } from "../steps";

/** A Wednesday, four days before the clocks go forward. */
export const NOW = new Date("2026-03-25T11:00:00+01:00");

export const test = base.extend<{ open: (...presses: string[]) => Promise<void> }>({
  viewport: desktop.viewport,
  /** Signs the doctor in on that Wednesday and follows the bar, then the menu behind it. */
  async open({ page, backend, signIn }, use) {
    backend.setClock(NOW);
    await page.clock.install({ time: NOW });
    await use(async (...names) => {
      await signIn("doctor", "/medico");
      await press(page.getByRole("navigation"), names[0]!);
      if (names[1]) await page.getByRole("button", { name: names[1] }).click();
    });
  },
});

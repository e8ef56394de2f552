import { expect, type Locator, type Page, type Request } from "@playwright/test";
import type { TestBackend } from "../backend";
import type { Press, Words } from "./place";

const PRESSABLE = ["button", "link", "tab", "menuitem", "radio", "checkbox", "switch", "option"] as const;

/** Somebody who presses their way to a place, and waits for the screen after every press. */
export class Walker {
  private readonly underWay = new Set<Request>();

  constructor(
    private readonly page: Page,
    backend: TestBackend,
    private readonly layout: "phone" | "desktop",
    private readonly named: (words: Words) => RegExp,
  ) {
    // A scripted answer may be held back on purpose, to show a place that waits.
    page.on("request", (request) => !backend.isScripted(request.url()) && this.underWay.add(request));
    page.on("requestfinished", (request) => this.underWay.delete(request));
    page.on("requestfailed", (request) => this.underWay.delete(request));
    // Requests of a document that was left never end.
    page.on("domcontentloaded", () => this.underWay.clear());
  }

  async walk(presses: Press[] = []) {
    await this.rest();
    for (const press of presses) await this.press(press);
  }

  private async press(press: Press): Promise<void> {
    if (typeof press === "function") await press(this.page, this.named);
    else if (typeof press === "string" || "text" in press) await (await this.control(press)).click();
    else if ("fill" in press) {
      const name = this.named(press.fill);
      const fields = this.page.getByLabel(name).or(this.page.getByPlaceholder(name));
      const field = this.inReach(fields.and(this.page.locator("input, textarea")));
      await field.fill(press.with);
      if (press.enter) await field.press("Enter");
    } else return this.walk(press[this.layout]);
    await this.rest();
  }

  private async control(words: Words): Promise<Locator> {
    const { page } = this;
    const called = (name: RegExp) =>
      this.inReach(
        PRESSABLE.reduce(
          (found, role) => found.or(page.getByRole(role, { name })),
          page.locator("summary", { hasText: name }),
        ),
      );
    const name = this.named(words);
    await expect(called(name), `something to press named ${JSON.stringify(words)}`).toBeVisible({
      timeout: 15_000,
    });
    const exactly = called(new RegExp(`^(?:${name.source})\\W?$`, name.flags));
    const control = (await exactly.count()) > 0 ? exactly : called(name);
    // A choice is drawn by its label, which lies over the input.
    const label = control.locator("xpath=self::input/ancestor::label");
    return (await label.count()) > 0 ? label : control;
  }

  private inReach(found: Locator): Locator {
    return found.and(this.page.locator(":not([inert] *):visible")).first();
  }

  /** Until nothing is asked and nothing changes any more. A screen with a clock never rests for long. */
  async rest() {
    for (let round = 0; round < 3; round++) {
      await expect
        .poll(() => [...this.underWay].map((request) => request.url()), { timeout: 15_000 })
        .toEqual([]);
      await this.page.evaluate(standsStill);
      if (this.underWay.size === 0) return;
    }
  }
}

async function standsStill() {
  await document.fonts.ready;
  await new Promise<void>((resolve) => {
    const done = () => {
      changes.disconnect();
      resolve();
    };
    // Longer than the 300 ms for which React holds back a screen whose code has just arrived.
    const STILL = 350;
    let timer = setTimeout(done, STILL);
    const changes = new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(done, STILL);
    });
    changes.observe(document, { subtree: true, childList: true, characterData: true });
    setTimeout(done, 4000);
  });
  const ending = document
    .getAnimations()
    .filter(({ effect }) => Number(effect?.getComputedTiming().endTime) < 2000);
  await Promise.allSettled(ending.map(({ finished }) => finished));
}

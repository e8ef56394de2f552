/*
 * Tries the building blocks of the interface in a browser: pages stacked over a screen, display
 * settings, a growing text box, dictation, and fields for figures and dates. Every test starts
 * with two history entries, ?before and ?here, the second with a state of its own, so the stack
 * can be checked against what the browser's back does. Dictation runs on the fake recogniser,
 * which is put in place before Dictate is pressed.
 */
import type { Locator, Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { serveOwnPages } from "../ownPages";
import { fakeSpeech } from "../speech";
import { press } from "../steps";

serveOwnPages(new URL("kit", import.meta.url));

/** The pages that are open, lowest first. */
async function expectOpen(page: Page, ...names: string[]) {
  // Counted by attribute, because getByRole passes over what is hidden from assistive technology,
  // as covered pages can be. Without names, no page may be open.
  await expect(page.locator("[role=region]")).toHaveCount(names.length);
  for (const name of names) await expect(page.locator(`[aria-label="Page ${name}"]`)).toBeVisible();
}

test.beforeEach(async ({ page }) => {
  await page.goto("/?before");
  await page.goto("/?here");
  // What the screen below keeps in its history entry.
  await page.evaluate(() => history.replaceState({ screen: "agenda" }, ""));
});

test("the browser's back closes one of three stacked pages at a time, then leaves", async ({ page }) => {
  for (const name of ["A", "B", "C"]) await press(page, `Open ${name}`);
  await expectOpen(page, "A", "B", "C");
  // The state of the screen below has to survive in the entry that is current while pages lie on
  // top.
  expect(await page.evaluate(() => history.state.screen)).toBe("agenda");
  await page.goBack();
  await expectOpen(page, "A", "B");
  await page.goBack();
  await expectOpen(page, "A");
  await page.goBack();
  await expectOpen(page);
  await expect(page).toHaveURL(/here/);
  await page.goBack();
  await expect(page).toHaveURL(/before/);
});

test("a page closed by its own button or the phone's leaves no trace in the history", async ({ page }) => {
  await press(page, "Open A");
  await press(page, "Open B");
  await press(page, "Volver");
  await expectOpen(page, "A");
  expect(await page.evaluate(() => window.pressPhoneBack())).toBe(true);
  await expectOpen(page);
  expect(await page.evaluate(() => window.pressPhoneBack())).toBe(false);
  // Going back in the history ends later than the call that starts it, hence the poll. The exact
  // match also rules out marks left by the pages.
  await expect.poll(() => page.evaluate(() => history.state)).toEqual({ screen: "agenda" });
  await page.goBack();
  await expect(page).toHaveURL(/before/);
});

test("a page that takes another's place takes its history entry too", async ({ page }) => {
  await press(page, "Open A");
  await press(page, "Only C");
  await expectOpen(page, "C");
  // One step back lands on the screen, not on A: C took over A's entry instead of adding one.
  await page.goBack();
  await expectOpen(page);
  await expect(page).toHaveURL(/here/);
  await page.goBack();
  await expect(page).toHaveURL(/before/);
});

test("only the uppermost page can be reached; Escape closes all and the focus comes back", async ({
  page,
}) => {
  await press(page, "Open A");
  await press(page, "Open B");
  await expect(page.getByRole("button", { name: "Open A" })).toHaveCount(1);
  await expect(page.locator("body")).toHaveCSS("overflow", "hidden");

  await press(page, "Ask");
  // The first Escape belongs to the question alone; the next one closes both pages.
  await page.keyboard.press("Escape");
  await expect(page.getByRole("alertdialog")).toBeHidden();
  await expectOpen(page, "A", "B");

  await page.keyboard.press("Escape");
  await expectOpen(page);
  await expect(page.locator("body")).not.toHaveCSS("overflow", "hidden");
  await expect(page.getByRole("button", { name: "Open A" })).toBeFocused();
  await expect.poll(() => page.evaluate(() => history.state)).toEqual({ screen: "agenda" });
});

test("Enter sends a page that is a form, its back button doesn't; notices lie above it", async ({ page }) => {
  await press(page, "Open A");
  await page.getByLabel("Name").fill("Ana");
  await page.keyboard.press("Enter");
  const notice = page.getByRole("status");
  await expect(notice).toHaveText("Sent Ana");
  await notice.getByRole("button", { name: "OK" }).click();
  await expect(notice).toBeHidden();
  await press(page, "Volver");
  await expectOpen(page);
  await expect(notice).toBeHidden();
});

test("text size and theme apply at once, stay after a reload and follow the system", async ({ page }) => {
  const root = page.locator("html");
  await press(page, "Display");
  const heading = page.getByRole("heading", { name: "Tamaño de letra" });
  const heightOf = async () => (await heading.boundingBox())!.height;
  const usual = await heightOf();
  await press(page, "Aa Muy grande");
  await press(page, "Automático");
  await expect(root).toHaveAttribute("data-text-size", "xl");
  // With one digit of precision, a ratio between 1.2 and 1.3 passes.
  expect((await heightOf()) / usual).toBeCloseTo(1.25, 1);
  await page.emulateMedia({ colorScheme: "dark" });
  await expect(root).toHaveClass("dark");
  await page.reload();
  await expect(root).toHaveAttribute("data-text-size", "xl");
  await expect(root).toHaveClass("dark");
  await page.emulateMedia({ colorScheme: "light" });
  await expect(root).not.toHaveClass("dark");
});

test("display choices add up also where the storage refuses them", async ({ page }) => {
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException("", "QuotaExceededError");
    };
  });
  await press(page, "Display");
  await press(page, "Aa Muy grande");
  // The second choice must not start from the stored settings, which never took the text size.
  await press(page, "Oscuro");
  await expect(page.locator("html")).toHaveClass("dark");
  await expect(page.locator("html")).toHaveAttribute("data-text-size", "xl");
});

test("a box grows and shrinks with its text, also where the style sheet can't make it", async ({ page }) => {
  await page.addInitScript(() => {
    CSS.supports = () => false;
  });
  // An init script only runs with the next load. The style rule then switches off the browser's
  // own sizing, so growth has to come from the script.
  await page.reload();
  await page.addStyleTag({ content: "textarea { field-sizing: fixed !important }" });
  await press(page, "Open A");
  const notes = page.getByLabel("Notes");
  const height = () => notes.evaluate((area) => area.clientHeight);
  const empty = await height();
  await notes.fill("Uno\ndos\ntres\ncuatro\ncinco\nseis");
  expect(await height()).toBeGreaterThan(empty);
  expect(await notes.evaluate((area) => area.scrollHeight - area.clientHeight)).toBe(0);
  await notes.fill("Uno");
  expect(await height()).toBe(empty);
});

test("dictation keeps corrections by hand, goes on after the platform's own stop, and never refills a sent field", async ({
  page,
}) => {
  const speech = await fakeSpeech(page);
  const field = page.getByLabel("Question");

  await field.fill("Hola,");
  await press(page, "Dictate");
  await speech.hear("me duele");
  // Each report holds the whole run again, so the field must not become "Hola, me duele me duele
  // la cabeza".
  await speech.hear("me duele la cabeza");
  await expect(field).toHaveValue("Hola, me duele la cabeza");

  await field.fill("Hola, me duele mucho la cabeza");
  // The platform knows nothing of the correction by hand. Of its longer report only "y el cuello"
  // is new, and that goes behind the edited text.
  await speech.hear("me duele la cabeza y el cuello");
  await expect(field).toHaveValue("Hola, me duele mucho la cabeza y el cuello");

  // The new run reports from nothing, so its words are added after those of the run before.
  await speech.pause();
  await speech.hear("desde ayer");
  await expect(field).toHaveValue("Hola, me duele mucho la cabeza y el cuello desde ayer");

  // A phrase that is reworded after a correction comes again whole: nothing of what follows it is lost.
  await field.fill("Tensión:");
  await speech.hear("130/80 sin fiebre");
  await expect(field).toHaveValue("Tensión: 130/80 sin fiebre");

  await press(page, "Send");
  // A report that comes after sending must not reach the emptied field.
  await speech.hear("desde ayer por la tarde");
  await expect(field).toHaveValue("");
  await expect(page.getByRole("button", { name: "Dictate" })).toHaveAttribute("aria-pressed", "false");
});

test("a figure or a year that can't be read never leaves its field, in a form or without one", async ({
  page,
}) => {
  const sent = page.getByRole("status");
  const error = (text: string) => page.getByRole("paragraph").filter({ hasText: text });
  const price = page.getByLabel("price");
  const weight = page.getByLabel("weight");
  const day = page.getByLabel("day");

  async function expectSent(text: string) {
    // Both ways of sending must give the same text. The notice is put away each time, or the
    // second check could pass on the first one's.
    for (const name of ["Submit", "Check and send"]) {
      await press(page, name);
      await expect(sent).toHaveText(text);
      await press(sent, "OK");
      await expect(sent).toBeHidden();
    }
  }
  async function expectStopped(field: Locator) {
    for (const name of ["Submit", "Check and send"]) {
      await press(page, name);
      await expect(field).toBeFocused();
    }
    await expect(field).toHaveAccessibleDescription(/./);
    await expect(sent).toBeHidden();
  }

  // A stored value is sent back as it was, whatever its form.
  await weight.pressSequentially("72,");
  // The comma stays as typed while the number is unfinished; what is sent further down is 72.5.
  await expect(weight).toHaveValue("72,");
  await weight.pressSequentially("5");
  await weight.hover();
  // Turning the wheel over a number field can change its value in a browser; this one has to keep
  // its 72.5.
  await page.mouse.wheel(0, 100);
  await day.pressSequentially("03092026");
  await expectSent("1234.567 72.5 2026-03-09 2026-03");

  await price.fill("");
  // This could mean 1250 or 1.25. No message comes up during the typing; the attempt to send is
  // what stops it.
  await price.pressSequentially("1.250");
  await expect(error("Solo un número")).toBeHidden();
  await expectStopped(price);
  await price.fill("0,5");
  await expectStopped(price);
  // A value set from outside also clears the message about the refused one.
  await press(page, "Load");
  await expect(price).toHaveValue("80");
  await expect(price).toHaveAccessibleDescription("");

  await weight.fill("72'5");
  await expectStopped(weight);
  // Arabic digits and decimal sign for 72.5, which is how it has to be sent.
  await weight.fill("٧٢٫٥");

  await day.pressSequentially("0309");
  // Typed at the keyboard, because pressSequentially would focus the field first. The year then
  // holds 26, not 2026.
  await page.keyboard.type("26");
  await expect(error("Escribe el año")).toBeHidden();
  await expectStopped(day);
  await day.fill("2026-03-10");
  await expectSent("80 72.5 2026-03-10 2026-03");
});

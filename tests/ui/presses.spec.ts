/*
 * Checks what a second press does when the first has changed, moved or removed what lies under the
 * finger. The page under test appends a word to its output for most actions, so the order and
 * number of words show which presses counted. Most tests measure a place first and then press by
 * coordinates, since a locator would follow the button or wait for it. Taps, swipes, dragging and
 * keys are checked as well, as they must not suffer from the resting.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { serveOwnPages } from "../ownPages";
import { button, press } from "../steps";

serveOwnPages(new URL("presses", import.meta.url));

const done = (page: Page) => page.locator("output");

/** Two presses of one finger, which don't wait for what comes between them. */
async function pressTwice(page: Page, name: string, pause: number) {
  // Measured once, before the first press: afterwards the button may have moved or gone, and the
  // second press must still go to the old place.
  const place = (await button(page, name).boundingBox())!;
  const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  await page.mouse.click(x, y);
  await page.waitForTimeout(pause);
  // A finger never lands on quite the same spot, so the second press is about 7 px off.
  await page.mouse.click(x + 6, y + 4);
}

test.beforeEach(({ page }) => page.goto("/"));

// Saving takes 200 ms on the page, so the second press on Save comes once while it is under way
// and once after the button has come back.
for (const pause of [0, 400]) {
  test(`a second press after ${pause} ms hits nothing that has just come under the finger`, async ({
    page,
  }) => {
    await pressTwice(page, "Remove A", pause);
    await pressTwice(page, "Save", pause);
    await expect(done(page)).toHaveText("A, saved");
    // What still does the same counts each time, and so does a press beside the first.
    await pressTwice(page, "More", pause);
    await press(page, "Remove B");
    // With B gone, D has moved up to the second row, beside the place where B was pressed, so this
    // press counts.
    await press(page, "Remove D");
    await expect(done(page)).toHaveText("A, saved, more, more, B, D");
  });
}

test("a button that stays disabled rests nothing that is scrolled to its place later", async ({ page }) => {
  const { x, y } = (await button(page, "Once").boundingBox())!;
  await page.mouse.click(x + 20, y + 20);
  await expect(button(page, "Once")).toBeDisabled();
  // Well beyond the 400 ms after which the first test still expects a press to be swallowed.
  await page.waitForTimeout(700);
  const far = (await button(page, "Far down").boundingBox())!;
  // Scrolls by the distance between the two buttons: with Once at 60 and Far down at 1100 that is
  // 1040 px, which puts Far down exactly where Once was pressed.
  await page.evaluate((way) => scrollBy(0, way), far.y - y);
  await page.mouse.click(x + 20, y + 20);
  await expect(done(page)).toHaveText("once, far");
});

test("nothing beneath a button that has changed or gone takes its second press", async ({ page }) => {
  for (const name of ["Star", "Close"]) await pressTwice(page, name, 100);
  // Had the second press counted, the star would be off again.
  await expect(button(page, "Star")).toHaveAttribute("aria-pressed", "true");
  await press(page, "Star");
  await expect(button(page, "Star")).toHaveAttribute("aria-pressed", "false");
  await expect(done(page)).toHaveText("closed");
});

test("a button that stays the same takes every press, whatever changes beside it", async ({ page }) => {
  const { x, y, width } = (await button(page, "Step").boundingBox())!;
  // Close to the right edge, next to the counter whose label changes with each step.
  for (const _time of [1, 2, 3]) await page.mouse.click(x + width - 4, y + 20);
  await expect(done(page)).toHaveText("step, step, step");
});

test("a swipe that begins where presses rest scrolls what lies beneath", async ({ page }) => {
  const star = button(page, "Star");
  const { x, y } = (await star.boundingBox())!;
  // Playwright's touchscreen can only tap, so the swipe goes through the DevTools protocol, which
  // only Chromium offers.
  const finger = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: { x: number; y: number }[]) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints });
  await page.touchscreen.tap(x + 20, y + 20);
  // This tap is swallowed and the star stays on, so the swipe begins while the place is resting.
  await page.touchscreen.tap(x + 20, y + 20);
  await touch("touchStart", { x: x + 20, y: y + 20 });
  for (const way of [20, 40, 60, 80]) await touch("touchMove", { x: x + 20, y: y + 20 - way });
  await touch("touchEnd");
  await expect(star).toHaveAttribute("aria-pressed", "true");
  // Less than the 80 px of the swipe, because the browser uses up the first few to tell it from a
  // tap.
  await expect.poll(() => star.evaluate((button) => button.parentElement!.scrollTop)).toBeGreaterThan(30);
});

test("a slider can be taken hold of again at once", async ({ page }) => {
  const slider = page.getByRole("slider");
  const { x, y, width, height } = (await slider.boundingBox())!;
  const at = (part: number) => [x + width * part, y + height / 2] as const;
  // This click also changes an attribute of the slider. If the next press were swallowed for that,
  // the value would stay near 30 instead of reaching about 80.
  await page.mouse.click(...at(0.3));
  await page.mouse.move(...at(0.3));
  await page.mouse.down();
  await page.mouse.move(...at(0.8));
  await page.mouse.up();
  expect(Number(await slider.inputValue())).toBeGreaterThan(70);
});

test("a question is not answered by the press that opened it, but by the next", async ({ page }) => {
  await button(page, "Delete").press("Enter");
  // It has a place only once it has come to rest.
  await button(page, "Yes").hover();
  // The question is opened by key and closed again just to learn where Yes will appear.
  const answer = (await button(page, "Yes").boundingBox())!;
  await page.keyboard.press("Escape");
  await expect(button(page, "Yes")).toBeHidden();
  // A question that opens before the last one has left the history closes with it.
  await page.waitForFunction(() => !history.state?.telauPage);

  // The first click hits Delete and opens the question, the second falls where Yes now lies and
  // must not confirm.
  await page.mouse.dblclick(answer.x + 20, answer.y + 20);
  await expect(button(page, "Yes")).toBeVisible();
  await expect(done(page)).toHaveText("");
  await press(page, "Yes");
  await expect(done(page)).toHaveText("deleted");
});

test("keys act at once, and a held Enter acts once", async ({ page }) => {
  await press(page, "Remove A");
  await button(page, "Remove B").focus();
  await page.keyboard.press("Enter");
  await button(page, "More").focus();
  await page.keyboard.down("Enter");
  // A second down without an up counts as key repeat, for which a button would normally click
  // again.
  await page.keyboard.down("Enter");
  await page.keyboard.up("Enter");
  await expect(done(page)).toHaveText("A, B, more");
});

import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { serveOwnPages } from "../ownPages";
import { button, press } from "../steps";

serveOwnPages(new URL("presses", import.meta.url));

const done = (page: Page) => page.locator("output");

/** Two presses of one finger, which don't wait for what comes between them. */
async function pressTwice(page: Page, name: string, pause: number) {
  const place = (await button(page, name).boundingBox())!;
  const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  await page.mouse.click(x, y);
  await page.waitForTimeout(pause);
  await page.mouse.click(x + 6, y + 4);
}

test.beforeEach(({ page }) => page.goto("/"));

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
    await press(page, "Remove D");
    await expect(done(page)).toHaveText("A, saved, more, more, B, D");
  });
}

test("a button that stays disabled rests nothing that is scrolled to its place later", async ({ page }) => {
  const { x, y } = (await button(page, "Once").boundingBox())!;
  await page.mouse.click(x + 20, y + 20);
  await expect(button(page, "Once")).toBeDisabled();
  await page.waitForTimeout(700);
  const far = (await button(page, "Far down").boundingBox())!;
  await page.evaluate((way) => scrollBy(0, way), far.y - y);
  await page.mouse.click(x + 20, y + 20);
  await expect(done(page)).toHaveText("once, far");
});

test("a question is not answered by the press that opened it, but by the next", async ({ page }) => {
  await button(page, "Delete").press("Enter");
  const answer = (await button(page, "Yes").boundingBox())!;
  await page.keyboard.press("Escape");
  await expect(button(page, "Yes")).toBeHidden();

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
  await page.keyboard.down("Enter");
  await page.keyboard.up("Enter");
  await expect(done(page)).toHaveText("A, B, more");
});

import { rmSync } from "node:fs";
import type { Page } from "@playwright/test";

const TALLEST = 6000;

/** Saves the screen as it is seen and, where it scrolls, once more in a window tall enough for all of it. */
export async function savePictures(page: Page, file: string) {
  await page.screenshot({ path: `${file}.png` });
  rmSync(`${file}.whole.png`, { force: true });

  const { width, height } = page.viewportSize()!;
  let whole = height;
  // A sheet takes only a share of what the window gains.
  for (let round = 0; round < 4 && whole < TALLEST; round++) {
    const hidden = await page.evaluate(hiddenHeight);
    if (hidden <= 1) break;
    whole = Math.min(whole + Math.ceil(hidden * (round ? 1.2 : 1)), TALLEST);
    await page.setViewportSize({ width, height: whole });
  }
  if (whole > height) await page.screenshot({ path: `${file}.whole.png` });
}

function hiddenHeight(): number {
  const covered = document.querySelector("body > [inert]");
  const boxes = [...document.querySelectorAll("body :not([inert], [inert] *, textarea)")].filter(
    (box) => /auto|scroll/.test(getComputedStyle(box).overflowY) && box.clientHeight > 150,
  );
  if (!covered) boxes.push(document.documentElement);
  return Math.max(0, ...boxes.map((box) => box.scrollHeight - box.clientHeight));
}

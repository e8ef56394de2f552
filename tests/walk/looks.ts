/*
 * Names the combinations of window, touch and settings in which places can be shown, and tells
 * which layout each one gets.
 */
import type { ViewportSize } from "@playwright/test";
import type { Options } from "../fixture";

export type Look = Partial<Options> & { viewport: ViewportSize; hasTouch: boolean };

const smallPhone = { viewport: { width: 360, height: 740 }, hasTouch: true };
const laptop = { viewport: { width: 1280, height: 800 }, hasTouch: false };

export const looks = {
  phone: smallPhone,
  desktop: laptop,
  dark: { ...laptop, theme: "dark" },
  large: { ...smallPhone, textSize: "xl", highContrast: true },
  arabic: { ...smallPhone, language: "ar" },
  french: { viewport: { width: 390, height: 844 }, hasTouch: true, language: "fr" },
  tablet: { viewport: { width: 820, height: 1180 }, hasTouch: true, language: "fr" },
  /** The one that `npm test` takes. */
  hardest: { ...smallPhone, theme: "dark", textSize: "xl" },
} satisfies Record<string, Look>;

/**
 * Goes by width alone, not by touch: the tablet with 820 px counts as a phone, the laptop with
 * 1280 px as a desktop.
 */
export function layoutOf({ viewport }: Look) {
  return viewport.width < 1024 ? "phone" : "desktop";
}

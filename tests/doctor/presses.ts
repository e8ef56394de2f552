import type { Locator, Page } from "@playwright/test";

export const button = (within: Page | Locator, name: string) =>
  within.getByRole("button", { name, exact: true });

/** The first one: several screens here offer an action in two places. */
export const press = (within: Page | Locator, name: string) => button(within, name).first().click();

import type { Locator, Page } from "@playwright/test";

import { button } from "../steps";

/** The first one: several screens here offer an action in two places. */
export const press = (within: Page | Locator, name: string) => button(within, name).first().click();

import type { Locator, Page } from "@playwright/test";
import { button } from "../steps";
import type { Place, Press } from "../walk/place";

/** The first one: several screens here offer an action in two places. */
export const press = (within: Page | Locator, name: string) => button(within, name).first().click();

/** A place of the doctor's portal, reached from its home. */
export const doctor = (name: string, ...presses: Press[]): Place => ({
  name,
  account: "doctor",
  address: "/medico",
  presses,
});

import type { Page } from "@playwright/test";
import type { TextKey } from "../../src/i18n/lookup";
import type { TestBackend } from "../backend";
import type { Account, Options } from "../fixture";

/** A text of the catalogs by its key, so that it is found in every language; or words of the data. */
export type Words = TextKey | { text: string | RegExp };

export type Press =
  /** The first button, link, tab or choice in reach that is named so; else one whose name holds the words. */
  | Words
  /** Types into the field with this label or placeholder. */
  | { fill: Words; with: string; enter?: true }
  /** Where the two layouts differ. */
  | { phone?: Press[]; desktop?: Press[] }
  /** Anything else. `named` gives the pattern of a text in the language of the look. */
  | ((page: Page, named: (words: Words) => RegExp) => Promise<unknown>);

/** A screen, a page or a sheet in one state. Every `places.ts` under `tests/` exports its room's `places`. */
export interface Place {
  name: string;
  /** Nobody is signed in without one. */
  account?: Account;
  /** A function, where the backend has to hand out the address first. */
  address: string | ((backend: TestBackend) => string | Promise<string>);
  presses?: Press[];
  /** For a place that only one layout has. */
  only?: "phone" | "desktop";
  /** Options of the fixture, such as `allFeatures`. */
  use?: Partial<Options> & { permissions?: string[] };
  /** Runs before the page is opened. */
  prepare?: (backend: TestBackend, page: Page) => unknown;
}

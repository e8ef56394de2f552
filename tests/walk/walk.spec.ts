/*
 * Turns each entry of the `places.ts` tables under `tests/` into Playwright tests, one for each
 * look that applies. A test prepares the backend, opens the address, signed in if the place names
 * an account, walks through its presses and expects an empty list of findings. Setting `LOOK`
 * narrows the places and looks, and adds the cut text check and pictures.
 */
import { readdirSync } from "node:fs";
import { dirname } from "node:path";
import { fileURLToPath } from "node:url";
import { expect, test } from "../fixture";
import { cutText } from "./cutText";
import { findings } from "./findings";
import { type Look, layoutOf, looks } from "./looks";
import { savePictures } from "./pictures";
import type { Place } from "./place";
import { Walker } from "./Walker";
import { wordsIn } from "./words";

const tests = new URL("..", import.meta.url);
const pictures = fileURLToPath(new URL("../.build/looks", tests));

/** The words after `npm run look`: names of looks, and parts of "room/name". Not set in `npm test`. */
const asked: string[] | undefined = process.env.LOOK ? JSON.parse(process.env.LOOK) : undefined;
const askedLooks = Object.entries(looks).filter(([name]) => asked?.includes(name));
const askedPlaces = asked?.filter((word) => !(word in looks)).map(fileName) ?? [];

const tables = readdirSync(tests, { recursive: true, encoding: "utf8" }).filter((file) =>
  /places\.ts$/i.test(file),
);
for (const table of tables.sort()) {
  const { places }: { places: Place[] } = await import(new URL(table, tests).href);
  for (const place of places) {
    const title = `${dirname(table)}/${place.name}`;
    // Both sides go through `fileName`, so case and spaces don't matter: "My Room" finds
    // "my-room".
    if (askedPlaces.length > 0 && !askedPlaces.some((word) => fileName(title).includes(word))) continue;
    for (const [name, look] of looksAt(place)) visit(place, look, `${title}.${name}`);
  }
}

function looksAt({ only }: Place): [string, Look][] {
  if (!asked) return [only === "desktop" ? ["dark", looks.dark] : ["hardest", looks.hardest]];
  const chosen = askedLooks.length > 0 ? askedLooks : Object.entries(looks);
  // A place bound to the other layout may be left with no look, and so no test.
  return chosen.filter(([, look]) => !only || only === layoutOf(look));
}

function visit(place: Place, look: Look, title: string) {
  // The group keeps `test.use` to this one test; within it, `place.use` overrides the look.
  test.describe(() => {
    test.use({ ...look, ...place.use, actionTimeout: 15_000, contextOptions: { reducedMotion: "reduce" } });

    test(title, async ({ page, backend, signIn, language }) => {
      test.slow();
      const walker = new Walker(page, backend, layoutOf(look), wordsIn(language));
      // Runs before the address is worked out, which may depend on what was prepared.
      await place.prepare?.(backend, page);
      const address = typeof place.address === "string" ? place.address : await place.address(backend);
      await (place.account ? signIn(place.account, address) : page.goto(address));
      await walker.walk(place.presses);

      const found = await findings(page);
      if (!place.presses?.length && (await page.locator(":focus").count()) === 0) {
        found.push("the focus lies on nothing: a screen needs an h1, which takes it");
      }
      if (asked) found.push(...(await page.evaluate(cutText)));
      // Saved before the expectation, so a failing screen has its picture too.
      if (asked) await savePictures(page, `${pictures}/${fileName(title)}`);
      expect(found).toEqual([]);
    });
  });
}

function fileName(title: string): string {
  // Slashes and dots stay: "rooms/Big Hall.dark" becomes "rooms/big-hall.dark", a file in a
  // directory.
  return title.toLowerCase().replace(/[^\p{L}\p{N}./]+/gu, "-");
}

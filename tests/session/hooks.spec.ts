/*
 * Checks how a screen reads and writes one person's note when answers come late, fail or never
 * come. An init script replaces fetch for the notes, so a request waits in window.calls until the
 * test answers it by its place there. Places count from 0 in order of sending, reads and writes
 * together, so one request more or less shifts the numbers that follow. The tests drive the
 * buttons, the changed event and a clock that they push forward, then compare the heading, the
 * requests and the callbacks noted in window.seen.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "../fixture";
import { serveOwnPages } from "../ownPages";
import { press } from "../steps";

serveOwnPages(new URL("hooks", import.meta.url));

declare global {
  interface Window {
    calls: { name: string; signal?: AbortSignal | null; answer: (response: Response) => void }[];
  }
}

// The test answers inside the page, so that it knows when an answer has been taken.
test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await page.addInitScript(() => {
    const { fetch } = window;
    window.calls = [];
    window.fetch = (address, init) => {
      const [, note] = String(address).split("/api/notes/");
      if (!note) return fetch(address, init);
      return new Promise((answer, fail) => {
        // A read has no body and would end in a space, which trim removes: GET Ana. A write shows
        // its JSON text with the quotes: POST Ana "one".
        window.calls.push({
          name: [init?.method, note, init?.body].join(" ").trim(),
          signal: init?.signal,
          answer,
        });
        // Like the real fetch, an abort rejects with the signal's reason. The entry stays in the
        // list, so later places don't move, and answering it afterwards has no effect on the
        // settled promise.
        init?.signal?.addEventListener("abort", () => fail(init.signal?.reason));
      });
    };
  });
});

const shown = (page: Page) => page.getByRole("heading");
const seen = (page: Page) => page.evaluate(() => window.seen);
const calls = (page: Page) =>
  page.evaluate(() =>
    window.calls.map(({ name, signal }) => (signal?.aborted ? `${name} (called off)` : name)),
  );
const changed = (page: Page) => page.evaluate(() => dispatchEvent(new Event("changed")));

/** Answers the request at this place with a text, or refuses it with a status. */
async function answer(page: Page, place: number, reply: string | number) {
  await page.waitForFunction((place) => window.calls.length > place, place);
  await page.evaluate(
    async ([place, reply]) => {
      const refused = typeof reply === "number";
      const response = new Response(null, { status: refused ? reply : 200 });
      response.text = async () => JSON.stringify(reply);
      response.json = async () => ({ detail: "No se puede" });
      window.calls[place]!.answer(response);
      // Lets the promise callbacks that wait for this answer run before the test goes on.
      await new Promise((taken) => setTimeout(taken));
    },
    [place, reply] as const,
  );
}

async function open(page: Page, signIn: (account: "patient", path: string) => Promise<void>, path = "/") {
  await signIn("patient", path);
  await answer(page, 0, "old");
  await expect(shown(page)).toHaveText("Ana: ready old");
}

test.describe("reading", () => {
  test("nothing of one subject is ever drawn under another", async ({ page, signIn }) => {
    await open(page, signIn);
    await changed(page);
    await press(page, "Luis");
    await answer(page, 1, "late for Ana");
    await answer(page, 2, "his");
    await expect(shown(page)).toHaveText("Luis: ready his");
    // The set keeps the order of first drawing, so it also betrays a wrong text that stood for a
    // single render, such as "Luis: ready old", which a look at the heading could miss.
    expect(await page.evaluate(() => [...window.drawn])).toEqual([
      "Ana: loading",
      "Ana: ready old",
      "Luis: loading",
      "Luis: ready his",
    ]);
  });

  test("a read that never answers fails, and the next turn mends it", async ({ page, signIn }) => {
    await signIn("patient", "/");
    await expect(shown(page)).toHaveText("Ana: loading");
    await page.clock.runFor(25_000);
    // Two ten-second turns have passed, yet the open read was neither doubled nor called off.
    // After 31 seconds it has to have failed.
    expect(await calls(page)).toEqual(["GET Ana"]);
    await page.clock.runFor(6000);
    await expect(shown(page)).toHaveText("Ana: failed");
    await page.clock.runFor(10_000);
    await answer(page, 1, "new");
    await expect(shown(page)).toHaveText("Ana: ready new");
  });

  test("a failed turn keeps the data; an answer that stalls half-way does not end the turns", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn);
    await page.clock.runFor(10_000);
    await answer(page, 1, 500);
    await page.clock.runFor(10_000);
    await expect(shown(page)).toHaveText("Ana: ready old");
    // Status and headers arrive, but this stream never gives a byte or closes. The helper can't
    // play this, because it replaces the reading of the body.
    await page.evaluate(() => window.calls[2]!.answer(new Response(new ReadableStream())));
    await page.clock.runFor(120_000);
    await answer(page, 3, "new");
    await expect(shown(page)).toHaveText("Ana: ready new");

    await press(page, "Close");
    await page.clock.runFor(60_000);
    await changed(page);
    // Places 0 to 3 are all there is: neither a minute of turns nor an event reads a note whose
    // screen is closed.
    expect(await calls(page)).toHaveLength(4);
  });

  test("an answer asked before a write does not undo it; an event during the write is made up for", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn);
    await changed(page);
    await press(page, "Save one");
    // The save is busy, so neither this event nor the turns of the next 20 seconds may read. The
    // event is owed until the write has ended.
    await changed(page);
    await page.clock.runFor(20_000);
    await answer(page, 2, "one");
    // This read began before the write, and its text would put the old note over the saved one.
    await answer(page, 1, "old");
    await expect(shown(page)).toHaveText("Ana: ready one");
    await expect
      .poll(() => calls(page))
      .toEqual(["GET Ana", "GET Ana (called off)", 'POST Ana "one"', "GET Ana"]);
  });
});

test.describe("writing", () => {
  test("a second press starts nothing; a refusal stays until the next try", async ({ page, signIn }) => {
    await open(page, signIn);
    await page.getByRole("button", { name: "Save one" }).dblclick();
    await answer(page, 1, 409);
    await expect(page.getByRole("alert")).toHaveText("No se puede");
    await press(page, "Save two");
    await expect(page.getByRole("alert")).toBeHidden();
    expect(await calls(page)).toEqual(["GET Ana", 'POST Ana "one"', 'POST Ana "two"']);
  });

  test("where the answer was lost, what shows is read again; a refusal says enough", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn);
    // entries() gives 0 with 409 and 1 with 504, so the writes take places 1 and 2. A read after
    // the 409 would take place 2 itself and break the list below.
    for (const [place, status] of [409, 504].entries()) {
      await press(page, "Save one");
      await answer(page, place + 1, status);
      await expect(page.getByRole("alert")).toBeVisible();
    }
    expect(await calls(page)).toEqual(["GET Ana", 'POST Ana "one"', 'POST Ana "one"', "GET Ana"]);
    await answer(page, 3, "one");
    await expect(shown(page)).toHaveText("Ana: ready one");
    await expect(page.getByRole("alert")).toBeVisible();
  });

  test("queued changes go in order, also after a refusal and after their screen has closed", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn, "/?repeat=queue");
    await press(page, "Save one");
    await press(page, "Save two");
    await press(page, "Close");
    expect(await calls(page)).toEqual(["GET Ana", 'POST Ana "one"']);
    await answer(page, 1, 500);
    await answer(page, 2, "two");
    await expect(page.getByRole("status")).toContainText("Ana: No se puede");
    // Only deliver ran: onDone belongs to the screen, which was closed before the answer.
    expect(await seen(page)).toEqual(["delivered two"]);
  });

  test("of two questions only the newer is answered, and it ends with its screen in silence", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn, "/?repeat=replace");
    await press(page, "Save one");
    await press(page, "Save two");
    // Newer first, older after it: if the first question still counted, "done one" would follow in
    // window.seen.
    await answer(page, 2, "two");
    await answer(page, 1, "one");
    await press(page, "Save one");
    await press(page, "Close");
    await expect.poll(async () => (await calls(page)).at(-1)).toBe('POST Ana "one" (called off)');
    expect(await seen(page)).toEqual(["done two", "delivered two"]);
    await expect(page.getByRole("status")).toBeHidden();
  });

  test("a late success writes nothing under the next subject, who need not wait for it", async ({
    page,
    signIn,
  }) => {
    await open(page, signIn);
    await press(page, "Save one");
    await press(page, "Luis");
    await answer(page, 2, "his");
    // Ana's write at place 1 is still open here, but the button under Luis must not be busy with
    // it.
    await expect(page.getByRole("button", { name: "Save one" })).toHaveAttribute("aria-busy", "false");
    await answer(page, 1, "one");
    expect(await seen(page)).toEqual(["delivered one"]);
    await expect(shown(page)).toHaveText("Luis: ready his");
  });

  test("after the sign-out nothing is told and nothing delivered", async ({ page, signIn }) => {
    await open(page, signIn, "/?repeat=queue");
    await press(page, "Save one");
    await press(page, "Save two");
    await press(page, "Sign out");
    // In the queue test above, the same two answers bring a notice and "delivered two"; here the
    // session has ended before them.
    await answer(page, 1, 500);
    await answer(page, 2, "two");
    expect(await seen(page)).toEqual([]);
    await expect(page.getByRole("status")).toBeHidden();
  });
});

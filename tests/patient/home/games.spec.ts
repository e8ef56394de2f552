/*
 * Plays the memory, arithmetic and pairs games through the page and compares what is shown with
 * the session bodies the test backend received. The page's clock is installed before sign-in. The
 * three tests that play a game then pause it, so game time passes only where a test calls runFor,
 * and durations and scores come out exact. Games are opened from the account menu, and a history
 * answer set beforehand decides what the game list shows. The last test checks that list with and
 * without a readable history.
 */
import type { Page } from "@playwright/test";
import type { TestBackend } from "../../backend";
import { expect, test } from "../../fixture";

const RECORD = "POST /api/games/record_session";
const recorded = (backend: TestBackend) => backend.bodies(RECORD);

/**
 * The clock has to be installed before signIn loads the page; timers the page had already started
 * would otherwise run on real time.
 */
async function openGames(page: Page, signIn: (account: "patient", path: string) => Promise<void>) {
  await page.clock.install();
  await signIn("patient", "/paciente");
  await openFromMenu(page);
}

async function openFromMenu(page: Page) {
  await page.getByRole("banner").getByRole("button", { name: "Mi cuenta" }).click();
  await page.getByRole("button", { name: "Mente activa (juegos)" }).click();
}

/** Watches one sequence and answers its digits. */
async function watchDigits(page: Page, count: number): Promise<string[]> {
  // Needs a paused clock. Each digit is read while it stands still, then 1100 ms are run to bring
  // up the next one. After the last digit the same step leads to the prompt, which confirms that
  // exactly count digits were shown.
  const digits: string[] = [];
  const digit = page.getByRole("region").getByRole("alert");
  for (let shown = 0; shown < count; shown++) {
    digits.push(await digit.innerText());
    await page.clock.runFor(1100);
  }
  await expect(page.getByText(`Introduce la secuencia (${count} dígitos):`)).toBeVisible();
  return digits;
}

async function typeDigits(page: Page, digits: string[]) {
  for (const digit of digits) await page.getByRole("button", { name: digit, exact: true }).click();
}

test("the memory game grows to its sixth level; every finished game is recorded once", async ({
  page,
  backend,
  signIn,
}) => {
  await openGames(page, signIn);
  // pauseAt can only move forward, so the target lies a minute ahead of the test's own time, past
  // whatever the page's clock has reached while loading.
  await page.clock.pauseAt(new Date(Date.now() + 60_000));
  await page.getByRole("button", { name: /Memoria de Dígitos/ }).click();
  await page.getByRole("button", { name: "Comenzar Partida" }).click();
  const first = await watchDigits(page, 3);
  // The "1" is typed only to be deleted. If deleting failed, it would still stand as the second
  // digit.
  await typeDigits(page, [first[0]!, "1"]);
  await page.getByRole("button", { name: "Borrar" }).click();
  // The last digit must be wrong whatever the game drew: a sequence ending in 0 gets a 1, any
  // other gets a 0.
  await typeDigits(page, [first[1]!, first[2] === "0" ? "1" : "0"]);
  await expect(page.getByText("¡Buen Entrenamiento!")).toBeVisible();
  await expect(page.getByText("Nivel: 1 / 6")).toBeVisible();

  await page.getByRole("button", { name: "Jugar de Nuevo" }).click();
  // Levels 1 to 6 show 3 to 8 digits, hence level + 2.
  for (let level = 1; level <= 6; level++) {
    const digits = await watchDigits(page, level + 2);
    await typeDigits(page, digits);
    if (level < 6) {
      // The keys rest until the next level begins.
      await typeDigits(page, ["5"]);
      // With the clock paused, the next level's first digit appears only after this pause has been
      // run. Level 6 has no successor, so the loop skips the step there.
      await page.clock.runFor(700);
    }
  }
  await expect(page.getByText("¡Magnífica Memoria!")).toBeVisible();
  // Polling allows for requests still under way. An array given to toMatchObject must match in
  // length too, so a game recorded twice would fail here. The 17 is one sixth as a rounded
  // percentage.
  await expect
    .poll(() => recorded(backend))
    .toMatchObject([
      { game_type: "memory_digits", score: 0, accuracy_percentage: 17 },
      { score: 2100, accuracy_percentage: 100, difficulty_level: "normal", details: {} },
    ]);
  await page.getByRole("button", { name: "Volver al Menú" }).click();
  await expect(page.getByRole("button", { name: /Memoria de Dígitos/ })).toContainText("2100 pts");
});

test("the arithmetic game lasts half a minute, with and without answers", async ({
  page,
  backend,
  signIn,
}) => {
  await openGames(page, signIn);
  await page.clock.pauseAt(new Date(Date.now() + 60_000));
  await page.getByRole("button", { name: /Cálculo Rápido/ }).click();
  await page.getByRole("button", { name: "Comenzar Reto" }).click();
  await page.clock.runFor(29_000);
  await expect(page.getByText("1s restantes")).toBeVisible();
  await page.clock.runFor(1000);
  // A double click on the restart must still lead to one new game; the two records expected at the
  // end would show a surplus one.
  await page.getByRole("button", { name: "Intentar de Nuevo" }).dblclick();

  for (let answer = 0; answer < 10; answer++) {
    // A task such as "7 + 5 = ?" splits into "7", "+" and "5". Any sign other than plus or minus
    // is taken as multiplication, so its exact character does not matter.
    const [one, sign, other] = (await page.getByText(/ = \?$/).innerText()).split(" ");
    const result = sign === "+" ? +one! + +other! : sign === "-" ? +one! - +other! : +one! * +other!;
    const choices = page.getByRole("button", { name: /^\d+$/ });
    const right = page.getByRole("button", { name: String(result), exact: true });
    // Answers 0 to 7 are right, and the last two take the first choice that differs from the
    // result. That gives 8 of 10, or 80 percent.
    const chosen = answer < 8 ? right : choices.filter({ hasNotText: new RegExp(`^${result}$`) }).first();
    // A finger that taps twice has answered once.
    await chosen.dblclick();
  }
  // Answering used up no game time because the clock stood still, so the full 30 seconds remain to
  // be run.
  await page.clock.runFor(30_000);
  await expect(page.getByText("(8 de 10 correctas)")).toBeVisible();
  await expect
    .poll(() => recorded(backend))
    .toMatchObject([
      { game_type: "speed_math", score: 0, accuracy_percentage: 0, duration_seconds: 30 },
      { score: 1200, accuracy_percentage: 80, duration_seconds: 30 },
    ]);
});

test("equal cards stay open, others turn back; a game that is left is not recorded", async ({
  page,
  backend,
  signIn,
}) => {
  await openGames(page, signIn);
  await page.clock.pauseAt(new Date(Date.now() + 60_000));
  const cards = page.getByRole("button", { name: /^\d+: / });
  const symbolOf = async (place: number) => (await cards.nth(place).innerText()).trim();
  const isOpen = async (place: number) => (await symbolOf(place)) !== "❓";

  await page.getByRole("button", { name: /Emparejamiento/ }).click();
  // One card is opened and the game abandoned. The single record expected at the end shows that
  // this start left none.
  await cards.nth(0).click();
  await page.getByRole("button", { name: "Volver a lista de juegos" }).click();
  await page.getByRole("button", { name: /Emparejamiento/ }).click();

  // Maps each symbol to the positions where it was seen. After six rounds all twelve cards have
  // been opened once, so each symbol has its two places.
  const places = new Map<string, number[]>();
  for (let place = 0; place < 12; place += 2) {
    for (const one of [place, place + 1]) {
      await cards.nth(one).click();
      const symbol = await symbolOf(one);
      places.set(symbol, [...(places.get(symbol) ?? []), one]);
    }
    // The card after the pair, wrapping round at the end: for place 10 it is 12 % 12 = 0.
    const third = (place + 2) % 12;
    if (!(await isOpen(place + 1))) throw new Error("The second card has to stay open for a moment");
    // While two unequal cards lie open, a third click must do nothing. The check is skipped if
    // that card is already open as part of a found pair.
    if ((await symbolOf(place)) !== (await symbolOf(place + 1)) && !(await isOpen(third))) {
      await cards.nth(third).click();
      expect(await isOpen(third)).toBe(false);
    }
    // Lets unequal cards turn back before the next two are clicked. Six rounds of 850 ms make the
    // 5.1 seconds expected in the record.
    await page.clock.runFor(850);
  }
  const unmatched: number[][] = [];
  // Both cards of a pair share one state by now, so looking at the first is enough.
  for (const pair of places.values()) if (!(await isOpen(pair[0]!))) unmatched.push(pair);
  for (const pair of unmatched) for (const place of pair) await cards.nth(place).click();

  await expect(page.getByText("¡Todas las parejas encontradas!")).toBeVisible();
  await expect(page.getByText("Parejas: 6 / 6")).toBeVisible();
  const moves = 6 + unmatched.length;
  await expect(page.getByText(`${moves} movimientos`)).toBeVisible();
  // With two pairs found in the first six moves, four remain: 10 moves, so 1000 - 300 - 51 = 649.
  // The 51 comes from 5.1 seconds at ten points each.
  const score = 1000 - 30 * moves - Math.round(10 * 6 * 0.85);
  await expect
    .poll(() => recorded(backend))
    .toMatchObject([{ game_type: "pattern_match", score, accuracy_percentage: 100, duration_seconds: 5.1 }]);
});

test("the list shows the five latest games; without a history it can be played all the same", async ({
  page,
  backend,
  signIn,
}) => {
  const played = (id: number) => ({
    id,
    game_type: "speed_math",
    score: id * 150,
    accuracy_percentage: 80,
    created_at: `Día ${id}`,
  });
  // Eight sessions are answered, but only the first five may appear, in the order given.
  backend.answer("GET /api/games/history", {
    streak_days: 1,
    cognitive_wellness_message: "Sigue así",
    games_breakdown: {},
    recent_sessions: [1, 2, 3, 4, 5, 6, 7, 8].map(played),
  });
  await openGames(page, signIn);
  await expect(page.getByText("1 día de racha").filter({ visible: true })).toBeVisible();
  await expect(page.getByText("Sigue así")).toBeVisible();
  await expect(page.getByText(/^Día \d$/)).toHaveText(["Día 1", "Día 2", "Día 3", "Día 4", "Día 5"]);

  // The refusal must be in place before the games are opened again, so that the new request for
  // the history fails. The games must still be listed, without the streak.
  backend.refuse("GET /api/games/history", 500);
  await page.keyboard.press("Escape");
  await openFromMenu(page);
  await expect(page.getByRole("button", { name: /Cálculo Rápido/ })).toContainText("0 pts");
  await expect(page.getByText(/racha/)).toHaveCount(0);
});

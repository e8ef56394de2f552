import { beforeEach, expect, test, vi } from "vitest";
import { textDiffers } from "./autoTranslate";

interface Batch {
  lang: string;
  texts: string[];
  any_language: boolean;
}

let batches: Batch[];
let refuse: boolean;
let translate: typeof import("./autoTranslate").translateUserText;

beforeEach(async () => {
  batches = [];
  refuse = false;
  vi.useFakeTimers();
  vi.stubGlobal("fetch", async (_address: string, { body }: { body: string }) => {
    const batch: Batch = JSON.parse(body);
    batches.push(batch);
    if (refuse) return new Response(null, { status: 401 });
    const translated = batch.texts.filter((text) => text !== "untranslatable");
    return Response.json({ translations: Object.fromEntries(translated.map((text) => [text, `${text}!`])) });
  });
  // Translations are kept for the whole run: each test starts with a run of its own.
  vi.resetModules();
  await (await import("@/core/token")).storeToken("a.b.c");
  translate = (await import("./autoTranslate")).translateUserText;
});

test("texts leave together, at most 80 a request, each text once", async () => {
  const texts = Array.from({ length: 200 }, (_, index) => `text ${index}`);
  for (const text of [...texts, ...texts]) expect(translate(text, "en", false)).toBe(text);
  await vi.advanceTimersByTimeAsync(59);
  expect(batches).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(batches.map(({ texts }) => texts.length)).toEqual([80, 80, 40]);
  expect(translate("  text 199 ", "en", false)).toBe("text 199!");
});

test("each language and mode has its own translations", async () => {
  translate("hola", "en", false);
  translate("hola", "en", true);
  translate("hola", "es", false);
  await vi.runAllTimersAsync();
  expect(batches).toEqual([
    { lang: "en", texts: ["hola"], any_language: false },
    { lang: "en", texts: ["hola"], any_language: true },
  ]);
});

test("what could not be translated shows as written and is not asked for again", async () => {
  translate("untranslatable", "en", false);
  await vi.runAllTimersAsync();
  refuse = true;
  translate("refused", "en", false);
  await vi.runAllTimersAsync();
  refuse = false;
  expect(translate(" untranslatable", "en", false)).toBe(" untranslatable");
  expect(translate("refused", "en", false)).toBe("refused");
  await vi.runAllTimersAsync();
  expect(batches).toHaveLength(2);
});

test("nothing is asked for a visitor who isn't signed in", async () => {
  await (await import("@/core/token")).clearToken();
  expect(translate("hola", "en", true)).toBe("hola");
  await vi.runAllTimersAsync();
  expect(batches).toEqual([]);
});

test.each([
  ["Muy buen médico.", "muy buen MEDICO", false],
  ["Muy buen médico.", "", false],
  ["Muy buen médico.", undefined, false],
  ["Muy buen médico.", "A very good doctor.", true],
  ["很好", "Very good", true],
])("%j against %j", (written, translated, differs) => {
  expect(textDiffers(written, translated)).toBe(differs);
});

import { beforeEach, expect, test, vi } from "vitest";
import { pollTexts } from "./backendTexts";

const preparing = () => new Response(null, { status: 202 });
let answers: (() => Response)[];
let asked: number;
let stored: Map<string, string>;

beforeEach(() => {
  vi.useFakeTimers({ now: 1000 });
  asked = 0;
  stored = new Map();
  vi.stubGlobal("localStorage", { setItem: (key: string, value: string) => stored.set(key, value) });
  vi.stubGlobal("fetch", async () => {
    asked += 1;
    return (answers.length > 1 ? answers.shift()! : answers[0]!)();
  });
});

function poll() {
  const onTexts = vi.fn();
  const stop = new AbortController();
  const done = pollTexts("de", { signal: stop.signal, onTexts, onWaiting: () => {} }).catch(() => "ended");
  return { done, stop, onTexts };
}

test("partial texts are taken while the backend translates, and the whole is kept as complete", async () => {
  answers = [
    preparing,
    () => Response.json({ strings: { a: "A" }, pending: true }),
    () => Response.json({ strings: { a: "A", b: "B" }, complete: true }),
  ];
  const { done, onTexts } = poll();
  await vi.advanceTimersByTimeAsync(4000);
  expect(onTexts.mock.calls).toEqual([[{ a: "A" }]]);
  expect(JSON.parse(stored.get("vostrel_ui_de")!)).toMatchObject({ complete: false });
  await vi.advanceTimersByTimeAsync(4000);
  await done;
  expect(onTexts).toHaveBeenLastCalledWith({ a: "A", b: "B" });
  expect(JSON.parse(stored.get("vostrel_ui_de")!)).toEqual({
    strings: { a: "A", b: "B" },
    complete: true,
    ts: 9000,
  });
});

test("a backend that never finishes is asked 150 times, and its last answer is read", async () => {
  answers = [() => Response.json({ strings: { a: "A" } }, { status: 202 })];
  const { done, onTexts } = poll();
  await vi.advanceTimersByTimeAsync(148 * 4000);
  expect([asked, onTexts.mock.calls.length]).toEqual([149, 0]);
  await vi.runAllTimersAsync();
  await done;
  expect([asked, onTexts.mock.calls.length]).toEqual([150, 1]);
});

test("a stopped poll asks no more and tells nothing", async () => {
  answers = [preparing, () => Response.json({ strings: { a: "A" } })];
  const { done, stop, onTexts } = poll();
  await vi.advanceTimersByTimeAsync(3999);
  stop.abort();
  await vi.runAllTimersAsync();
  expect([await done, asked, onTexts.mock.calls.length, stored.size]).toEqual(["ended", 1, 0, 0]);
});

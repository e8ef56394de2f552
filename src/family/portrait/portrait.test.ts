import { afterEach, describe, expect, test, vi } from "vitest";
import { makeBlinker, makeHeadMotion } from "./motion";
import { makeMouth } from "./mouth";
import { buildMouthTimeline, type MouthShape, shapeAt } from "./mouthTimeline";

afterEach(() => vi.restoreAllMocks());

describe("the timeline of a sentence", () => {
  test("gives each sound its share of the time", () => {
    const timeline = buildMouthTimeline("Hola")!;
    expect(timeline.map(({ shape, end }) => `${shape} ${end.toFixed(4)}`)).toEqual([
      "e 0.1795",
      "o 0.5000",
      "o 0.6795",
      "a 1.0000",
    ]);
    expect([0, 0.18, 0.68, 7].map((progress) => shapeAt(timeline, progress))).toEqual(["e", "o", "a", "a"]);
    expect(shapeAt([], 0.5)).toBeUndefined();
  });

  test("closes the mouth at a pause and holds the vowel between words", () => {
    const shapes = buildMouthTimeline(" ¿Tú ve, f2?")?.map(({ shape }) => shape ?? "-");
    expect(shapes?.join(" ")).toBe("- e u u mbp e - e f e -");
  });

  test.each(["", "123", "…!", "مرحبا كيف حالك", "aòì"])("is left out for %j", (text) => {
    expect(buildMouthTimeline(text)).toBeUndefined();
  });
});

describe("the mouth", () => {
  const sounding = (byte: number) =>
    ({
      fftSize: 1024,
      getByteTimeDomainData: (into: Uint8Array) => into.fill(byte),
    }) as unknown as AnalyserNode;
  const saying = (shape: MouthShape) => ({ timeline: [{ shape, end: 1 }], progress: () => 0.5 });

  test.each([
    [128, "o", undefined],
    [128, "mbp", "mbp"],
    [131, "a", "e"],
    [160, "a", "a"],
    [160, "u", "u"],
  ] as const)("at a sample of %i shows %s as %s", (byte, written, shown) => {
    expect(makeMouth()(1000, { analyser: sounding(byte), script: saying(written) }).shape).toBe(shown);
  });

  test("holds a shape long enough to be seen, but closes at once when the sound stops", () => {
    const mouthAt = makeMouth();
    const analyser = sounding(160);
    mouthAt(1000, { analyser, script: saying("o") });
    expect(mouthAt(1050, { analyser, script: saying("f") }).shape).toBe("o");
    expect(mouthAt(1060, { analyser, script: saying("f") }).shape).toBe("f");
    expect(mouthAt(1061, { script: saying("f") })).toMatchObject({ talking: false, shape: undefined });
  });

  test("follows the level alone without a timeline or without a measurable sound", () => {
    expect(makeMouth()(1000, { analyser: sounding(160), script: { progress: () => 0 } }).shape).toBe("a");
    expect(makeMouth()(1000, { speaking: true, script: saying("f") }).shape).toBe("a");
  });
});

test("the eyes close, rest and open, and a double blink comes once", () => {
  vi.spyOn(Math, "random").mockReturnValue(0);
  const blinkAt = makeBlinker(0);
  expect([1499, 1535, 1600, 1675, 1800].map(blinkAt)).toEqual([0, 0.5, 1, 0.5, 0]);
  expect([4100, 4300, 4540, 4700, 4940].map(blinkAt)).toEqual([1, 0, 1, 0, 0]);
});

test("the head tilts while it listens and nods at a burst of its voice", () => {
  vi.spyOn(Math, "random").mockReturnValue(0);
  const rotationAfter = (frames: number, doing: object) => {
    const headAt = makeHeadMotion();
    const pose = (frame: number) =>
      headAt(1000 + 16 * frame, { talking: false, listening: false, level: 0, ...doing });
    return Array.from({ length: frames }, (_, frame) => pose(frame)).at(-1)!.rotate;
  };
  expect(rotationAfter(200, { listening: true }) - rotationAfter(200, {})).toBeLessThan(-1.1);
  expect(
    rotationAfter(10, { talking: true, level: 1 }) - rotationAfter(10, { talking: true }),
  ).toBeGreaterThan(0.1);
});

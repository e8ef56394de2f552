import { makeLoudness } from "./loudness";
import { type MouthShape, type SpeechScript, shapeAt } from "./mouthTimeline";

export interface Voice {
  /** Fed by the sound that is being spoken. */
  analyser?: AnalyserNode;
  /** Talking where the sound can't be measured, as with the browser's own voice. */
  speaking?: boolean;
  script?: SpeechScript;
}

/** Stands in for a voice that can't be measured. */
const babble = (now: number) =>
  0.25 + 0.35 * Math.abs(Math.sin(now / 95)) * (0.6 + 0.4 * Math.sin(now / 410));

function scriptedShape(script: SpeechScript, level: number): MouthShape | undefined {
  const shape = shapeAt(script.timeline, script.progress());
  // Lips that close on an "m" are as quiet as a pause, and still seen.
  if (level < 0.12 && shape !== "mbp") return undefined;
  return shape === "a" && level < 0.35 ? "e" : shape;
}

function shapeByLevel(level: number, shown?: MouthShape): MouthShape | undefined {
  if (level > 0.62) return "a";
  if (level > 0.32 && shown === "e" && Math.random() < 0.35) return "o";
  return level > 0.14 ? "e" : undefined;
}

/** Follows a voice from frame to frame. `level` is its loudness against its own recent peak. */
export function makeMouth() {
  const loudnessOf = makeLoudness();
  let envelope = 0;
  let peak = 0.2;
  let shape: MouthShape | undefined;
  let changedAt = 0;

  return (now: number, { analyser, speaking, script }: Voice) => {
    if (!analyser && !speaking) {
      shape = undefined;
      return { talking: false, level: 0, shape };
    }
    const raw = analyser ? Math.min(1, 4 * loudnessOf(analyser)) : babble(now);
    envelope = 0.55 * envelope + 0.45 * raw;
    peak = Math.max(0.997 * peak, envelope, 0.15);
    const level = envelope / peak;

    const scripted = analyser && script?.timeline;
    if (now - changedAt > (scripted ? 55 : 70)) {
      const next = scripted ? scriptedShape(script, level) : shapeByLevel(level, shape);
      if (next !== shape) changedAt = now;
      shape = next;
    }
    return { talking: true, level, shape };
  };
}

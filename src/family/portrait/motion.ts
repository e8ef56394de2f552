const between = (least: number, most: number) => least + Math.random() * (most - least);

/** Seconds between two frames. After a pause the portrait goes on where it was, without a jump. */
export const frameSeconds = (now: number, before?: number) =>
  before === undefined ? 0.016 : Math.min(0.05, (now - before) / 1000);

/** One frame's step of a value that follows its target with a delay of `lag` seconds. */
export const follow = (value: number, target: number, seconds: number, lag: number) =>
  value + (target - value) * (1 - Math.exp(-seconds / lag));

/** How far the eyes are closed at a time, from 0 to 1. */
export function makeBlinker(createdAt = performance.now()) {
  let start = createdAt + between(1500, 3500);
  let twice = false;
  return (now: number): number => {
    const passed = now - start;
    if (passed < 0) return 0;
    if (passed < 70) return passed / 70;
    if (passed <= 120) return 1;
    if (passed <= 230) return 1 - (passed - 120) / 110;
    start = now + (twice ? 140 : between(2200, 6000));
    twice = !twice && Math.random() < 0.18;
    return 0;
  };
}

const wave = (turns: number) => Math.sin(2 * Math.PI * turns);

/** A slow drift between -1 and 1 that never visibly repeats. */
function makeWander() {
  const [slow, middle, fast] = [Math.random(), Math.random(), Math.random()];
  return (time: number) =>
    0.5 * wave(0.071 * time + slow) + 0.3 * wave(0.173 * time + middle) + 0.2 * wave(0.311 * time + fast);
}

interface Doing {
  talking: boolean;
  listening: boolean;
  level: number;
}

/** The head breathes and sways, nods at each burst of its own voice, and tilts while it listens. */
export function makeHeadMotion() {
  const [sway, bob, tilt] = [makeWander(), makeWander(), makeWander()];
  let talk = 0;
  let listen = 0;
  let nod = 0;
  let nodSpeed = 0;
  let slowLevel = 0;
  let lastOnset = 0;
  let before: number | undefined;

  return (now: number, { talking, listening, level }: Doing) => {
    const seconds = frameSeconds(now, before);
    before = now;
    talk = follow(talk, talking ? 1 : 0, seconds, 0.4);
    listen = follow(listen, listening && !talking ? 1 : 0, seconds, 0.4);

    if (talking && level) {
      slowLevel = follow(slowLevel, level, seconds, 0.35);
      if (level - slowLevel > 0.18 && now - lastOnset > 380) {
        nodSpeed += between(0.9, 1.5);
        lastOnset = now;
      }
    }
    // A damped spring.
    nodSpeed += (-38 * nod - 9 * nodSpeed) * seconds;
    nod += nodSpeed * seconds;

    const time = now / 1000;
    const breath = wave(time / 4.4);
    return {
      /** In degrees. */
      rotate: sway(time) * (0.55 * (1 - talk) + 0.75 * talk) + (-1.5 + 0.35 * tilt(time)) * listen + 2 * nod,
      /** As a fraction of the portrait's height. */
      y: -0.0025 * breath + 0.0018 * bob(time) * talk + 0.012 * nod,
      scale: 1 + 0.005 * breath,
    };
  };
}

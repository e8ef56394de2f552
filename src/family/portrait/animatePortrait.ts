import { wantsNoMotion } from "@/core/device";
import { follow, frameSeconds, makeBlinker, makeHeadMotion } from "./motion";
import { makeMouth, type Voice } from "./mouth";
import { MOUTH_SHAPES } from "./mouthTimeline";

export interface Conduct extends Voice {
  /** Somebody is speaking to the doctor. */
  listening?: boolean;
}

/**
 * Moves the portrait until the answered function is called. It writes straight to the pictures' styles,
 * which the browser composes without a new layout.
 */
export function animatePortrait(portrait: HTMLElement, conduct: () => Conduct): () => void {
  const styleOf = (part: string) => portrait.querySelector<HTMLElement>(`[data-part="${part}"]`)!.style;
  const eyes = styleOf("eyes-closed");
  const mouths = MOUTH_SHAPES.map((shape) => ({ shape, style: styleOf(`mouth-${shape}`), weight: 0 }));
  const headIsStill = wantsNoMotion();
  const [mouthAt, blinkAt, headAt] = [makeMouth(), makeBlinker(), makeHeadMotion()];
  let before: number | undefined;

  function draw(now: number) {
    frame = requestAnimationFrame(draw);
    // Under a page, such as the home's portrait under the voice assistant's, nobody sees it move.
    if (portrait.closest("[inert]")) return;

    const { listening = false, ...voice } = conduct();
    const { talking, level, shape } = mouthAt(now, voice);
    const seconds = frameSeconds(now, before);
    before = now;

    for (const mouth of mouths) {
      mouth.weight = follow(mouth.weight, mouth.shape === shape ? 1 : 0, seconds, 0.045);
      mouth.style.opacity = mouth.weight < 0.01 ? "0" : mouth.weight.toFixed(3);
    }
    eyes.opacity = blinkAt(now).toFixed(3);
    if (!headIsStill) {
      const { rotate, y, scale } = headAt(now, { talking, listening, level });
      portrait.style.transform = `translateY(${y * 100}%) rotate(${rotate}deg) scale(${scale})`;
    }
  }

  let frame = requestAnimationFrame(draw);
  return () => cancelAnimationFrame(frame);
}

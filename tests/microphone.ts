import type { Page } from "@playwright/test";

declare global {
  interface Window {
    microphone: { asked: number; tracks: MediaStreamTrack[]; answer: Promise<void>; grant?: () => void };
  }
}

/** Watches what the open page does with the (fake) microphone. */
export async function watchMicrophone(page: Page) {
  await page.evaluate(() => {
    window.microphone = { asked: 0, tracks: [], answer: Promise.resolve() };
    const real = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (constraints) => {
      window.microphone.asked++;
      await window.microphone.answer;
      const stream = await real(constraints);
      window.microphone.tracks.push(...stream.getTracks());
      return stream;
    };
  });
  return {
    asked: () => page.evaluate(() => window.microphone.asked),
    /** "live" or "ended", for each time that it was granted. */
    states: () => page.evaluate(() => window.microphone.tracks.map((track) => track.readyState)),
    /** The question for permission stays open until `grant`. */
    keepAsking: () =>
      page.evaluate(() => {
        window.microphone.answer = new Promise((resolve) => {
          window.microphone.grant = resolve;
        });
      }),
    /** As when it is pulled out: only the platform's own end of a track is announced. */
    unplug: () =>
      page.evaluate(() => {
        const track = window.microphone.tracks.at(-1)!;
        track.stop();
        track.dispatchEvent(new Event("ended"));
      }),
    grant: () => page.evaluate(() => window.microphone.grant?.()),
  };
}

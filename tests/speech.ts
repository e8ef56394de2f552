import type { Page } from "@playwright/test";

interface Recogniser {
  onstart?: () => void;
  onresult?: (event: object) => void;
  onerror?: (event: object) => void;
  onend?: () => void;
}

declare global {
  interface Window {
    /** The runs of speech recognition so far. */
    runs: Recogniser[];
  }
}

/** Puts a test in the place of the platform's speech recognition, on the page that is open. */
export async function fakeSpeech(page: Page) {
  await page.evaluate(() => {
    window.runs = [];
    class FakeRecogniser implements Recogniser {
      onstart?: () => void;
      onend?: () => void;
      start() {
        window.runs.push(this);
        this.onstart?.();
      }
      stop() {
        this.onend?.();
      }
      abort() {}
    }
    Object.assign(window, { SpeechRecognition: FakeRecogniser });
  });
  return {
    /** The results of the current run, all of them each time, as the platform reports them. */
    hear: (...transcripts: string[]) =>
      page.evaluate(
        (transcripts) =>
          window.runs.at(-1)?.onresult?.({
            resultIndex: 0,
            results: transcripts.map((transcript) => [{ transcript }]),
          }),
        transcripts,
      ),
    /** A finished sentence. */
    say: (transcript: string) =>
      page.evaluate(
        (transcript) =>
          window.runs.at(-1)?.onresult?.({ resultIndex: 0, results: [{ isFinal: true, 0: { transcript } }] }),
        transcript,
      ),
    /** The platform stops by itself, and listening goes on in a new run. */
    async pause() {
      const runs = await page.evaluate(() => {
        window.runs.at(-1)?.onend?.();
        return window.runs.length;
      });
      await page.waitForFunction((runs) => window.runs.length > runs, runs);
    },
    fail: (error: string) =>
      page.evaluate((error) => {
        window.runs.at(-1)?.onerror?.({ error });
        window.runs.at(-1)?.onend?.();
      }, error),
  };
}

/*
 * Checks what a senior hears and how the microphone stops listening. The first tables feed plain
 * functions: the greeting's hour and name, then the cleaning and cutting of an answer for speech.
 * The spoken reply and the voice detection depend on waiting, so they run on fake timers and
 * compare the moment at which things happen. Those timers are global and have to be given back
 * after use.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { greetingAt, nameToGreet } from "./greeting";
import { SpokenReply } from "./SpokenReply";
import { cleanForSpeech, splitSentences } from "./speechText";
import { detectVoice } from "./voiceDetection";

// The hours come in pairs around the limits 6, 13 and 20. Hour 5 is "evening" because the night
// falls through to the last branch.
test.each([
  [5, "evening"],
  [6, "morning"],
  [12, "morning"],
  [13, "afternoon"],
  [19, "afternoon"],
  [20, "evening"],
])("at %i o'clock it is %s", (hour, part) => {
  expect(greetingAt(hour)).toBe(`senior_hello_${part}`);
});

test("nobody is greeted by an address or a number", () => {
  expect([" Ana María Gil", "ana@correo.es", "+34 600", null].map(nameToGreet)).toEqual(["Ana", "", "", ""]);
});

// Removed markdown leaves a gap, hence the space in "agua .". Between two figures the gap is said
// as ";", so "2 **500 mg**" becomes "2; 500 mg" and can't be heard as one number. Bold marks
// inside a figure vanish without a gap: "-**5 °C**" keeps its minus on the 5.
test.each([
  ["*[Buscando…]* Toma **agua**.", "Toma agua ."],
  ["Mira https://salud.example/a_b ahora", "Mira ahora"],
  ["Más en [Tensión, MedlinePlus](https://salud.example/a).", "Más en Tensión, MedlinePlus."],
  ["### Consejos\n- uno\n• dos - tres", "Consejos uno dos - tres"],
  ["Avisa con fiebre >38 o azúcar **> 250**", "Avisa con fiebre >38 o azúcar > 250"],
  [">200 es alto\n> 2 comprimidos, 1~2 días", ">200 es alto 2 comprimidos, 1~2 días"],
  ["> 250 mg/dL: llama", "> 250 mg/dL: llama"],
  ["Toma 2 de 500 mg 💊👍🏽❤️ 👩‍⚕️", "Toma 2 de 500 mg"],
  ["-5 grados", "-5 grados"],
  ["-**5 °C** y fiebre > **38**", "-5 °C y fiebre > 38"],
  ["> **38 °C**: urgencias", "> 38 °C : urgencias"],
  ["> **140**/90 mmHg. Toma **1**/2 de 0,**5** mg", "> 140/90 mmHg. Toma 1/2 de 0,5 mg"],
  ["2 * 500 mg, 2✖️500 mg, 2 * **500 mg**", "2 * 500 mg, 2×500 mg, 2 * 500 mg"],
  ["1 ~ 2 comprimidos, ~5 gotas, 1_000", "1 ~ 2 comprimidos, ~5 gotas, 1_000"],
  ["- Lunes: 1\n- 1/2 el martes\n- -2 °C", "Lunes: 1; 1/2 el martes -2 °C"],
  ["1️⃣ 500 mg, 2💊3, 36↔37, 2 **500 mg**", "1; 500 mg, 2; 3, 36; 37, 2; 500 mg"],
  ["| Noche | 1 | 1/2 |\nTensión 120 *[guía]* 80 [1](https://a.example)", "Noche 1; 1/2 Tensión 120; 80; 1"],
  ["1 000 mg a ➖5 °C", "1 000 mg a -5 °C"],
  [" > 2 al día es demasiado", "> 2 al día es demasiado"],
])("%j is said as %j", (written, said) => {
  expect(cleanForSpeech(written)).toBe(said);
});

// Length is measured on the cleaned text: "Hola." is under 25 characters and joins the next
// sentence, and a web address adds nothing to "Mira:". "tomar 2." stays in the rest because a "5"
// may still follow. A rest with nothing to say is not a sentence, even at the end.
test.each([
  ["Hola. Me alegro mucho de oírte hoy. ¿Qué", false, ["Hola. Me alegro mucho de oírte hoy."], " ¿Qué"],
  ["Cada mañana tienes que tomar 2.", false, [], "Cada mañana tienes que tomar 2."],
  ["Cada mañana tienes que tomar 2.5 mg", true, ["Cada mañana tienes que tomar 2.5 mg"], ""],
  ["El médico te dijo «descansa mucho…» Y", false, ["El médico te dijo «descansa mucho…»"], " Y"],
  ["Lo que conviene observar hoy\n- la", false, ["Lo que conviene observar hoy\n"], "- la"],
  ["Mira: https://salud.example/muy/larga. Y", false, [], "Mira: https://salud.example/muy/larga. Y"],
  [" 👍 **", true, [], " 👍 **"],
])("%j (final: %s) is cut into %j", (text, final, sentences, rest) => {
  expect(splitSentences(text, final)).toEqual({ sentences, rest });
});

// "late" takes 19 s but is waited for only from second 12, when "first" ends. It ends at 31;
// "never" is given up 10 s later, at 41, and ends at 53. "there" then gets the browser's voice
// although its audio came at second 0.
test("only the wait for the next sentence counts; one that is too long hands the rest to the browser's voice", async () => {
  vi.useFakeTimers();
  const arrivesAfter: Record<string, number> = { first: 0, late: 19_000, never: Infinity, there: 0 };
  const heard: [sentence: string, voice?: string, second?: number][] = [];
  const start = Date.now();
  const reply = new SpokenReply(new AbortController().signal, {
    fetchSpeech: (sentence, callOff) =>
      new Promise((resolve) => {
        callOff.addEventListener("abort", () => resolve(undefined));
        // Timers don't wait for an infinite delay but fire almost at once, so "never" gets none
        // and resolves only when called off.
        if (arrivesAfter[sentence] !== Infinity)
          setTimeout(() => resolve(new Blob([sentence])), arrivesAfter[sentence]);
      }),
    playSentence: async (sentence, audio) => {
      heard.push([sentence, audio ? "backend" : "browser", Math.round((Date.now() - start) / 1000)]);
      await new Promise((ended) => setTimeout(ended, 12_000));
    },
  });
  for (const sentence of Object.keys(arrivesAfter)) reply.say(sentence);
  // The last sentence ends at second 65. The async variant lets promises settle between timers,
  // which the queue needs to move on.
  await vi.advanceTimersByTimeAsync(120_000);
  vi.useRealTimers();
  expect(heard).toEqual([
    ["first", "backend", 0],
    ["late", "backend", 19],
    ["never", "browser", 41],
    ["there", "browser", 53],
  ]);
});

describe("listening", () => {
  let framesRun = true;
  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal("requestAnimationFrame", (draw: FrameRequestCallback) => {
      if (framesRun) setTimeout(() => draw(performance.now()), 20);
    });
    vi.stubGlobal("cancelAnimationFrame", () => {});
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  // Frames come every 20 ms and the pause must exceed its limit: the last voice at 2000 plus 1500
  // ends at 3520, not 3500. Without frames only the 30 s timer is left.
  test.each([
    ["a question and then silence", 2000, true, { endedAt: 3520, heard: true }],
    ["nobody", 0, true, { endedAt: 9020, heard: false }],
    ["somebody who never pauses", 40_000, true, { endedAt: 30_000, heard: true }],
    ["a hidden page", 40_000, false, { endedAt: 30_000, heard: false }],
    ["a microphone that can't be measured", undefined, true, { endedAt: 8000, heard: true }],
  ])("to %s ends by itself", (_case, speaksFor, visible, outcome) => {
    framesRun = visible;
    const start = performance.now();
    const microphone = {
      fftSize: 1024,
      // Silence is 128 in these samples: 133 is 5/128 ≈ 0.039 away and 132 is 4/128 ≈ 0.031,
      // either side of the voice level 0.035.
      getByteTimeDomainData: (into: Uint8Array) =>
        into.fill(performance.now() - start <= speaksFor! ? 133 : 132),
    } as unknown as AnalyserNode;
    let endedAt: number | undefined;
    const detection = detectVoice(speaksFor === undefined ? undefined : microphone, () => {
      // Only the first end counts: nobody calls `stop` here, so the 30 s timer fires again after
      // an earlier end.
      endedAt ??= performance.now() - start;
    });
    vi.advanceTimersByTime(31_000);
    expect({ endedAt, heard: detection.heard }).toEqual(outcome);
  });
});

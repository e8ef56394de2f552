/** The mouth as it looks on a sound. Without a shape it is closed. */
export const MOUTH_SHAPES = ["a", "e", "o", "u", "mbp", "f"] as const;
export type MouthShape = (typeof MOUTH_SHAPES)[number];

/** `end` is the fraction of the sentence's duration at which a segment ends. */
type MouthTimeline = { shape?: MouthShape; end: number }[];

/** What a speaker hands to the portrait while a sentence plays. */
export interface SpeechScript {
  timeline?: MouthTimeline;
  /** How much of the sound has been played, from 0 to 1. */
  progress: () => number;
}

interface Sound {
  shape?: MouthShape;
  weight: number;
}

const VOWELS: [shape: MouthShape, letters: string][] = [
  ["a", "aáàâ"],
  ["e", "eéèêëiíîïy"],
  ["o", "oóô"],
  ["u", "uúüû"],
];

/** A text with fewer known letters than this is written in another script. */
const KNOWN_SHARE = 0.6;

function consonantSound(letter: string, lastVowel?: MouthShape): Sound | undefined {
  if ("mbpv".includes(letter)) return { shape: "mbp", weight: 0.9 };
  if (letter === "f") return { shape: "f", weight: 0.9 };
  if (!/[a-zñç]/.test(letter)) return undefined;
  // Rounded lips stay rounded until the next vowel.
  return { shape: lastVowel === "o" || lastVowel === "u" ? lastVowel : "e", weight: 0.7 };
}

function signSound(sign: string, lastVowel?: MouthShape): Sound | undefined {
  if (/\d/.test(sign)) return { shape: "e", weight: 2.5 };
  if (",;:".includes(sign)) return { weight: 3 };
  if (".!?…".includes(sign)) return { weight: 4 };
  return /\s/.test(sign) ? { shape: lastVowel, weight: 0.35 } : undefined;
}

/** Guesses from its spelling how the mouth moves during a sentence. Nothing for a text that it can't read. */
export function buildMouthTimeline(text = ""): MouthTimeline | undefined {
  const sounds: Sound[] = [];
  let lastVowel: MouthShape | undefined;
  let letters = 0;
  let known = 0;
  for (const character of text.toLowerCase()) {
    const vowel = VOWELS.find(([, spellings]) => spellings.includes(character))?.[0];
    lastVowel = vowel ?? lastVowel;
    const letterSound = vowel ? { shape: vowel, weight: 1.25 } : consonantSound(character, lastVowel);
    const sound = letterSound ?? signSound(character, lastVowel);
    if (sound) sounds.push(sound);
    if (letterSound) known += 1;
    if (/\p{L}/u.test(character)) letters += 1;
  }
  if (letters === 0 || known / letters < KNOWN_SHARE) return undefined;

  const total = sounds.reduce((sum, { weight }) => sum + weight, 0);
  let passed = 0;
  return sounds.map(({ shape, weight }) => {
    passed += weight;
    return { shape, end: passed / total };
  });
}

export function shapeAt(timeline: MouthTimeline | undefined, progress: number): MouthShape | undefined {
  if (!timeline) return undefined;
  let first = 0;
  let last = timeline.length - 1;
  while (first < last) {
    const middle = (first + last) >> 1;
    if (timeline[middle]!.end < progress) first = middle + 1;
    else last = middle;
  }
  return timeline[first]?.shape;
}

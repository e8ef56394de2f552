/**
 * Builds a WAV file in memory, a 44-byte header followed by 16-bit samples, where the untouched
 * zeros at the end are the silence.
 */
const RATE = 16_000;

/** A WAV file of something like a voice, a pitch that wavers in syllables, and then silence. */
export function babble(seconds: number, silence = 0): Buffer<ArrayBuffer> {
  const samples = Buffer.alloc(2 * Math.round(RATE * (seconds + silence)));
  for (let place = 0; place < RATE * seconds; place++) {
    const time = place / RATE;
    const phase = 2 * Math.PI * (170 * time + 2 * Math.sin(13 * time));
    const tone = Math.sin(phase) + Math.sin(3 * phase) / 2 + Math.sin(5 * phase) / 3;
    // The three tones add up to less than 1.84, so samples stay below 22,080 and fit 16 bits.
    samples.writeInt16LE(Math.round(12_000 * tone * Math.abs(Math.sin(12 * time))), 2 * place);
  }
  const head = Buffer.alloc(44);
  head.write("RIFF....WAVEfmt ");
  head.write("data", 36);
  const fields = {
    4: 36 + samples.length,
    16: 16,
    20: 0x1_0001,
    24: RATE,
    28: 2 * RATE,
    32: 0x10_0002,
    40: samples.length,
  };
  // Keys are byte offsets. 0x1_0001 fills two 16-bit fields, PCM and one channel.
  for (const [place, value] of Object.entries(fields)) head.writeUInt32LE(value, Number(place));
  return Buffer.concat([head, samples]);
}

const RATE = 8000;

/** Stands for a recorded voice: a few soft notes, as a WAV file. */
export function demoSound(name: string, seconds: number): File {
  const samples = Uint8Array.from({ length: seconds * RATE }, (_, place) => {
    const time = place / RATE;
    const pitch = [262, 330, 392, 330][Math.floor(time) % 4]!;
    return 128 + 30 * (1 - (time % 1)) * Math.sin(2 * Math.PI * pitch * time);
  });
  const head = Buffer.from("RIFF....WAVEfmt \x10\0\0\0\x01\0\x01\0........\x01\0\x08\0data....", "latin1");
  head.writeUInt32LE(36 + samples.length, 4);
  head.writeUInt32LE(RATE, 24);
  head.writeUInt32LE(RATE, 28);
  head.writeUInt32LE(samples.length, 40);
  return new File([head, samples], name, { type: "audio/wav" });
}

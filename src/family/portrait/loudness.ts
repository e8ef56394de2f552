/** How loud the sound in an analyser is right now, from 0 to 1. It keeps its buffer: it is asked every frame. */
export function makeLoudness() {
  let samples = new Uint8Array(0);
  return (analyser: AnalyserNode): number => {
    if (samples.length !== analyser.fftSize) samples = new Uint8Array(analyser.fftSize);
    analyser.getByteTimeDomainData(samples);
    let squares = 0;
    for (let at = 0; at < samples.length; at++) {
      const swing = samples[at]! - 128;
      squares += swing * swing;
    }
    return Math.sqrt(squares / samples.length) / 128;
  };
}

import type { TextKey } from "@/i18n/lookup";
import { release } from "@/ui/voice/useRecorder";
import { newAudioContext } from "./ringTones";

const FORMATS = ["audio/webm;codecs=opus", "audio/webm"];
const SAMPLES = 1024;
const QUIETEST_VOICE = 0.006;

/** The room's sound can only be had by sharing the tab, and a tab only with its picture. */
const THIS_TAB = {
  video: true,
  audio: true,
  preferCurrentTab: true,
  selfBrowserSurface: "include",
  systemAudio: "include",
};

/** A failure that has words of its own in the catalogs. */
export class RecordingError extends Error {
  constructor(readonly key: TextKey) {
    super(key);
  }
}

export interface CallRecorder {
  hearsVoice: () => boolean;
  /** Lets go of tab and microphone at once. Answers the recording, unless it is empty or broke off. */
  stopCallRecorder: () => Promise<Blob | undefined>;
}

/**
 * Records this tab's sound and the microphone as one. A start that fails or is called off by `signal` lets go
 * of all it has obtained, however late that arrives.
 */
export async function startCallRecording(
  signal: AbortSignal,
  onError: (error: unknown) => void,
): Promise<CallRecorder> {
  if (!navigator.mediaDevices?.getDisplayMedia || !window.MediaRecorder) {
    throw new RecordingError("mchat_err_no_capture");
  }
  const context = newAudioContext();
  if (!context) throw new RecordingError("mchat_err_no_mix");

  const streams: MediaStream[] = [];
  const releaseCallCapture = () => {
    streams.forEach(release);
    context.close().catch(() => {});
  };
  function keep(stream: MediaStream | undefined) {
    if (stream) streams.push(stream);
    signal.throwIfAborted();
    return stream?.getAudioTracks() ?? [];
  }
  // The browser's questions may stay open for long.
  signal.addEventListener("abort", releaseCallCapture);

  try {
    const resumed = context.resume().catch(() => {});
    const tab = keep(await navigator.mediaDevices.getDisplayMedia(THIS_TAB));
    await resumed;
    if (context.state !== "running") throw new RecordingError("mchat_err_paused");
    if (tab.length === 0) throw new RecordingError("mchat_err_no_audio");
    const microphone = keep(
      await navigator.mediaDevices.getUserMedia({ audio: true }).catch(withoutMicrophone),
    );
    return record(mix(context, [tab, microphone]), releaseCallCapture, onError);
  } catch (error) {
    releaseCallCapture();
    throw error;
  } finally {
    signal.removeEventListener("abort", releaseCallCapture);
  }
}

function withoutMicrophone(): undefined {
  console.warn("[VideoCall] No se pudo capturar el micrófono; se grabará el audio de la pestaña.");
}

/** Evens out the near voice and the far one. */
function mix(context: AudioContext, sources: MediaStreamTrack[][]) {
  const compressor = new DynamicsCompressorNode(context, {
    threshold: -45,
    knee: 24,
    ratio: 8,
    attack: 0.003,
    release: 0.25,
  });
  for (const tracks of sources) {
    if (tracks.length > 0) context.createMediaStreamSource(new MediaStream(tracks)).connect(compressor);
  }
  const louder = compressor.connect(new GainNode(context, { gain: 1.25 }));
  const analyser = new AnalyserNode(context, { fftSize: SAMPLES });
  const output = context.createMediaStreamDestination();
  louder.connect(analyser);
  louder.connect(output);
  return { stream: output.stream, analyser };
}

function record(
  { stream, analyser }: ReturnType<typeof mix>,
  releaseCapture: () => void,
  onError: (error: unknown) => void,
): CallRecorder {
  const mimeType = FORMATS.find((format) => MediaRecorder.isTypeSupported(format));
  const recorder = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: 32_000 });
  const pieces: Blob[] = [];
  recorder.ondataavailable = ({ data }) => data.size > 0 && pieces.push(data);
  recorder.onerror = (event) => onError(event.error);
  recorder.start(1000);

  return {
    hearsVoice() {
      const samples = new Float32Array(SAMPLES);
      analyser.getFloatTimeDomainData(samples);
      return Math.hypot(...samples) / Math.sqrt(SAMPLES) > QUIETEST_VOICE;
    },
    async stopCallRecorder() {
      const type = recorder.mimeType || "audio/webm";
      const wasRunning = recorder.state !== "inactive";
      const stopped = new Promise((resolve) => recorder.addEventListener("stop", resolve));
      if (wasRunning) recorder.stop();
      releaseCapture();
      if (!wasRunning) return undefined;
      await stopped;
      return pieces.length > 0 ? new Blob(pieces, { type }) : undefined;
    },
  };
}

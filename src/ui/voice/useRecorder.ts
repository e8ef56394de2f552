import { useCallback, useEffect, useRef, useState } from "react";
import { useCallOrRecording } from "@/session/callOrRecording";

interface RecordingOptions {
  /** In order of preference; the platform's own format when it supports none of them. */
  types?: readonly string[];
  audio?: MediaTrackConstraints;
  /** Recorded in place of the microphone, and released like it. */
  stream?: MediaStream;
  /** Bits a second, and milliseconds between two pieces. */
  bitRate?: number;
  slice?: number;
  onPiece?: (piece: Blob) => void;
}

type RecorderState = "idle" | "recording" | "paused";

/** Records the microphone, and always lets go of it: also when the screen closes. */
export function useRecorder() {
  const [state, setState] = useState<RecorderState>("idle");
  useCallOrRecording(state !== "idle");
  const recorder = useRef<MediaRecorder>(undefined);
  const pieces = useRef<Blob[]>([]);
  /** The one whose last piece is awaited. */
  const stopping = useRef<MediaRecorder>(undefined);
  /** Counts the starts, so that a microphone granted after the screen has closed is released. */
  const attempt = useRef(0);

  const open = useRef(true);

  /**
   * Answers the stream that is being recorded; `undefined` when it was called off meanwhile.
   * Fails when the microphone is refused, missing or cannot be recorded.
   */
  const start = useCallback(async (options: RecordingOptions = {}) => {
    attempt.current += 1;
    const own = attempt.current;
    const stream =
      options.stream ?? (await navigator.mediaDevices.getUserMedia({ audio: options.audio ?? true }));
    if (own !== attempt.current || !open.current) {
      release(stream);
      return undefined;
    }
    if (recorder.current) release(recorder.current.stream);
    try {
      const mimeType = options.types?.find((type) => MediaRecorder.isTypeSupported(type));
      // MP4 arrives whole, when the recording stops.
      const inPieces = mimeType !== undefined && !mimeType.includes("mp4");
      const current = new MediaRecorder(stream, {
        mimeType,
        audioBitsPerSecond: inPieces ? options.bitRate : undefined,
      });
      pieces.current = [];
      current.ondataavailable = ({ data }) => {
        if (data.size === 0 || recorder.current !== current) return;
        pieces.current.push(data);
        options.onPiece?.(data);
      };
      current.start(inPieces ? options.slice : undefined);
      recorder.current = current;
      setState("recording");
      return stream;
    } catch (error) {
      release(stream);
      throw error;
    }
  }, []);

  const pause = useCallback(() => {
    // A microphone that was unplugged has ended the recording already.
    if (recorder.current?.state === "recording") recorder.current.pause();
    setState("paused");
  }, []);

  const resume = useCallback(() => {
    if (recorder.current?.state === "paused") recorder.current.resume();
    setState("recording");
  }, []);

  /** Answers the whole recording; `undefined` when nothing was recorded. */
  const stop = useCallback(async (): Promise<Blob | undefined> => {
    const current = recorder.current;
    // A second press would find no piece yet, and end the recording as an empty one.
    if (!current || stopping.current === current) return undefined;
    stopping.current = current;
    if (current.state !== "inactive") {
      await new Promise<void>((stopped) => {
        current.addEventListener("stop", () => stopped(), { once: true });
        current.stop();
      });
    }
    release(current.stream);
    // Cancelled while the last piece was on its way.
    if (recorder.current !== current) return undefined;
    recorder.current = undefined;
    setState("idle");
    const recorded = pieces.current;
    pieces.current = [];
    // A recorder may forget its format when it stops; its pieces don't.
    const type = current.mimeType || recorded[0]?.type || "audio/webm";
    return recorded.length > 0 ? new Blob(recorded, { type }) : undefined;
  }, []);

  /** Ends without a recording. */
  const cancel = useCallback(() => {
    attempt.current += 1;
    const current = recorder.current;
    recorder.current = undefined;
    pieces.current = [];
    if (current) {
      if (current.state !== "inactive") current.stop();
      release(current.stream);
    }
    setState("idle");
  }, []);

  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
      cancel();
    };
  }, [cancel]);

  return { state, start, pause, resume, stop, cancel };
}

/** Switches a microphone or a camera off. */
export function release(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}

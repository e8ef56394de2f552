import { useCallback, useEffect, useRef, useState } from "react";

/** What the platform's recogniser has heard: one result for each phrase. */
interface SpeechResult {
  isFinal: boolean;
  0: { transcript: string };
}

export interface SpeechResults {
  /** The first result that changed since the last event. */
  resultIndex: number;
  results: ArrayLike<SpeechResult>;
}

interface SpeechRecogniser {
  lang: string;
  continuous: boolean;
  interimResults: boolean;
  onstart: (() => void) | null;
  onresult: ((event: SpeechResults) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start(): void;
  stop(): void;
  abort(): void;
}

type RecogniserClass = new () => SpeechRecogniser;

function platformRecogniser(): RecogniserClass | undefined {
  const platform = window as {
    SpeechRecognition?: RecogniserClass;
    webkitSpeechRecognition?: RecogniserClass;
  };
  return platform.SpeechRecognition ?? platform.webkitSpeechRecognition;
}

interface SpeechRecognitionOptions {
  /** The language to expect, such as "es-MX". */
  locale: string;
  /** Goes on through pauses, with results while they are still forming, and starts again when the platform stops. */
  continuous?: boolean;
  /** Only a refusal ends it: for listening that nobody watches, and so nobody would start again. */
  unattended?: boolean;
  onResults: (heard: SpeechResults) => void;
  /** A run begins, the first one or one after the platform's own stop: its results are counted anew. */
  onRun?: () => void;
  onRunEnd?: () => void;
  /** The microphone or the platform's service is refused. */
  onDenied: () => void;
}

const RESTART_DELAY = 250;
/** Silence, a run called off, a connection that comes back: the next run may well hear something. */
const PASSING_ERRORS = ["no-speech", "aborted", "network"];

/** Listens through the platform's speech recognition. Most screens want `useDictation`, which fills a field. */
export function useSpeechRecognition(options: SpeechRecognitionOptions) {
  const newest = useRef(options);
  useEffect(() => {
    newest.current = options;
  });
  const [listening, setListening] = useState(false);
  const recogniser = useRef<SpeechRecogniser>(undefined);
  const keepsGoing = useRef(false);
  const restart = useRef<number>(undefined);

  const run = useCallback((): void => {
    const Recogniser = platformRecogniser();
    if (!Recogniser) return;
    const { locale, continuous = false, unattended, onRun } = newest.current;
    const current = new Recogniser();
    current.lang = locale;
    current.continuous = continuous;
    current.interimResults = continuous;
    current.onstart = () => setListening(true);
    current.onresult = (event) => newest.current.onResults(event);
    current.onerror = ({ error }) => {
      const isDenied = error === "not-allowed" || error === "service-not-allowed";
      if (PASSING_ERRORS.includes(error) || (unattended && !isDenied)) return;
      console.warn("Speech recognition has stopped:", error);
      keepsGoing.current = false;
      setListening(false);
      if (isDenied) newest.current.onDenied();
    };
    current.onend = () => {
      newest.current.onRunEnd?.();
      if (recogniser.current !== current) return;
      if (keepsGoing.current) restart.current = window.setTimeout(run, RESTART_DELAY);
      else setListening(false);
    };
    recogniser.current = current;
    onRun?.();
    try {
      current.start();
    } catch {
      keepsGoing.current = false;
      setListening(false);
    }
  }, []);

  /** Ends listening at once: nothing arrives any more. */
  const abort = useCallback(() => {
    keepsGoing.current = false;
    window.clearTimeout(restart.current);
    const current = recogniser.current;
    recogniser.current = undefined;
    if (current) {
      current.onresult = null;
      current.onerror = null;
      current.abort();
    }
    setListening(false);
  }, []);

  /** Ends listening; what was being said may still arrive. */
  const stop = useCallback(() => {
    keepsGoing.current = false;
    window.clearTimeout(restart.current);
    recogniser.current?.stop();
    setListening(false);
  }, []);

  /** Answers false where the platform cannot listen. */
  const start = useCallback((): boolean => {
    if (!platformRecogniser()) return false;
    abort();
    keepsGoing.current = newest.current.continuous ?? false;
    run();
    return true;
  }, [run, abort]);

  // What listens in one language understands no other.
  const { locale } = options;
  useEffect(() => {
    if (locale) return abort;
  }, [abort, locale]);

  return { listening, start, stop, abort };
}

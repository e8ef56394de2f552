import { useEffect, useEffectEvent, useRef, useState } from "react";
import { addressText, type FoundPlace, geocode, type PracticeAddress } from "./geocoder";

const TYPING_PAUSE_MS = 900;

interface GeocodingOptions {
  /** The address has its point already: only a change of it is searched. */
  located: boolean;
  /** No address is searched meanwhile, nor afterwards until it changes again. */
  suspended: boolean;
  /** Also after the map has closed: whoever typed an address and went on still gets its point. */
  onFound: (found: FoundPlace) => void;
}

/** Searches an address once the typing pauses. The newest search wins. */
export function useGeocoding(place: PracticeAddress, { located, suspended, onFound }: GeocodingOptions) {
  const text = addressText(place);
  const [searching, setSearching] = useState(false);
  const lastText = useRef(located ? text : "");
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const running = useRef<AbortController>(undefined);
  const report = useRef(onFound);
  report.current = onFound;

  /** For a point that was set by hand: no search may overwrite it. */
  function cancel() {
    clearTimeout(pending.current);
    running.current?.abort();
    lastText.current = text;
    setSearching(false);
  }

  const search = useEffectEvent(async () => {
    cancel();
    running.current = new AbortController();
    const { signal } = running.current;
    setSearching(true);
    try {
      const found = await geocode(place, signal);
      if (found && !signal.aborted) report.current(found);
    } catch (error) {
      if (!signal.aborted) console.warn("Geocoding search failed:", error);
    }
    if (!signal.aborted) setSearching(false);
  });
  const suspend = useEffectEvent(cancel);

  useEffect(() => {
    if (suspended) return suspend();
    if (!text || text === lastText.current) return;
    pending.current = setTimeout(() => search(), TYPING_PAUSE_MS);
    return () => clearTimeout(pending.current);
  }, [text, suspended]);

  return { searching, cancel };
}

/*
 * Wraps the browser's geolocation in a hook that reports through two events and a stage for the
 * screen. `locate` first reads the permission, then asks the device, and after each wait compares
 * its own number with the shared `turn` counter. A newer `locate`, `giveUp` and unmounting all
 * raise that counter, which silences whatever is still under way.
 */
import { useEffect, useRef, useState } from "react";
import type { MapPosition } from "@/ui/map/MapView";

interface LocatorEvents {
  onFound: (position: MapPosition, question: Question) => void;
  onFailed: (why: "unsupported" | "failed" | "not allowed yet", question: Question) => void;
}

interface Question extends PositionOptions {
  /** Nobody has pressed anything: the device is asked only when that brings up no prompt. */
  unasked?: boolean;
}

/** Nothing, where the platform can't tell. */
async function permissionState(): Promise<PermissionState | undefined> {
  try {
    return (await navigator.permissions.query({ name: "geolocation" })).state;
  } catch {
    return undefined;
  }
}

/**
 * Errors resolve to undefined instead of rejecting, so `locate` needs no catch. `unasked` is taken
 * out because it is no option of the platform.
 */
const askDevice = ({ unasked: _unasked, ...options }: Question) =>
  new Promise<MapPosition | undefined>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve([coords.latitude, coords.longitude]),
      () => resolve(undefined),
      options,
    ),
  );

/** Asks where the device is. An answer after a newer question, `giveUp` or the screen's end is dropped. */
export function useLocator(events: LocatorEvents) {
  const [stage, setStage] = useState<"locating" | "prompting">();
  const turn = useRef(0);
  // Renewed at each render, so a late answer reaches the present handlers and not those from when
  // the question began.
  const latest = useRef(events);
  latest.current = events;

  useEffect(() => () => void turn.current++, []);

  async function locate(question: Question = {}) {
    const own = ++turn.current;
    const supported = Boolean(navigator.geolocation);
    const permission = supported ? await permissionState() : undefined;
    if (own !== turn.current) return;
    // A permission that can't be read is undefined and ends an unasked question here as well.
    if (question.unasked && permission !== "granted")
      return latest.current.onFailed("not allowed yet", question);
    if (!supported) return latest.current.onFailed("unsupported", question);

    setStage(permission === "prompt" ? "prompting" : "locating");
    const position = await askDevice(question);
    // Leaves before `setStage`, so that an outdated answer can't clear the stage of a newer
    // question.
    if (own !== turn.current) return;
    setStage(undefined);
    if (position) latest.current.onFound(position, question);
    else latest.current.onFailed("failed", question);
  }

  function giveUp() {
    turn.current++;
    setStage(undefined);
  }

  return { locate, giveUp, locating: stage !== undefined, prompting: stage === "prompting" };
}

import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useDelay } from "@/session/useDelay";

const LONGEST_WAIT_MS = 5000;

/**
 * Holds the form around an element back until what it still waits for has come, but not for ever. Then the
 * form is submitted with that in its fields.
 *
 * @param due ends with what is still to come; nothing when there is nothing to wait for
 */
export function useHeldSubmit(due: () => Promise<void> | undefined) {
  const element = useRef<HTMLDivElement>(null);
  const [stage, setStage] = useState<"waiting" | "released">();

  const hold = useEffectEvent((event: Event) => {
    if (stage === "released") return;
    const wait = due();
    if (!wait && !stage) return;
    event.preventDefault();
    event.stopPropagation();
    if (stage) return;
    setStage("waiting");
    void wait?.then(() => setStage((now) => now && "released"));
  });
  useDelay(stage === "waiting", LONGEST_WAIT_MS, () => setStage("released"));

  useEffect(() => {
    const form = element.current?.closest("form");
    const submitted = (event: Event) => hold(event);
    form?.addEventListener("submit", submitted);
    return () => form?.removeEventListener("submit", submitted);
  }, []);

  useEffect(() => {
    if (stage !== "released") return;
    element.current?.closest("form")?.requestSubmit();
    setStage(undefined);
  }, [stage]);

  return element;
}

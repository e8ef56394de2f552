import { useEffect, useEffectEvent, useRef } from "react";
import { bringIntoView } from "@/ui/display/bringIntoView";

/**
 * Answers the `ref` of a search's results. Whoever has pressed a button wants to see what comes, and on a phone the
 * form may fill the screen.
 */
export function useResultsInView({ found, byButton }: { found: unknown; byButton: boolean }) {
  const place = useRef<HTMLDivElement>(null);
  const onArrived = useEffectEvent(() => {
    if (byButton) bringIntoView(place.current);
  });
  useEffect(() => {
    if (found) onArrived();
  }, [found]);
  return place;
}

import { useEffect, useEffectEvent } from "react";
import { type MapPosition, mayAnimate, useMap } from "@/ui/map/MapView";
import type { MapTarget } from "./results";

interface MapBoundsFitterProps {
  pins: MapPosition[];
  /** Shown without pins. */
  target: MapTarget;
  /** The view is fitted when this changes; in between it is the patient's. */
  occasion: unknown;
  /** A result that was pressed since. */
  focus?: MapTarget;
}

export function MapBoundsFitter({ pins, target, occasion, focus }: MapBoundsFitterProps) {
  const { map } = useMap();

  const showAll = useEffectEvent(() => {
    const animate = mayAnimate(map);
    if (pins.length > 1) map.fitBounds(pins, { padding: [40, 40], maxZoom: 15, animate });
    else map.setView(pins[0] ?? target.center, pins[0] ? 14 : target.zoom, { animate });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the occasion says when
  useEffect(() => showAll(), [occasion]);

  useEffect(() => {
    if (focus) map.setView(focus.center, focus.zoom, { animate: mayAnimate(map) });
  }, [map, focus]);

  return null;
}

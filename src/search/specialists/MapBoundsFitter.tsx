import type { Map as LeafletMap } from "leaflet";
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

const POPUP_MARGIN = 12;

/** The pin in the middle; lower by as much as its open popup would otherwise be cut off on a small map. */
function centreFor(map: LeafletMap, { center, zoom }: MapTarget) {
  let cutOff = 0;
  map.eachLayer((layer) => {
    const popup = layer.getPopup();
    if (!popup?.isOpen() || !popup.getLatLng()?.equals(center)) return;
    const top =
      popup.getElement()!.getBoundingClientRect().top - map.getContainer().getBoundingClientRect().top;
    const abovePin = map.latLngToContainerPoint(center).y - top;
    cutOff = Math.max(0, abovePin + POPUP_MARGIN - map.getSize().y / 2);
  });
  return map.unproject(map.project(center, zoom).subtract([0, cutOff]), zoom);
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
    if (focus) map.setView(centreFor(map, focus), focus.zoom, { animate: mayAnimate(map) });
  }, [map, focus]);

  return null;
}

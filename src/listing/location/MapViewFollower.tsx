import { useEffect } from "react";
import { type MapPosition, mayAnimate, useMap } from "@/ui/map/MapView";

interface MapViewFollowerProps {
  center: MapPosition;
  zoom: number;
}

/** Flies a steered map to its target, whenever that changes. */
export function MapViewFollower({ center: [latitude, longitude], zoom }: MapViewFollowerProps) {
  const { map } = useMap();
  useEffect(() => {
    map.flyTo([latitude, longitude], zoom, { duration: 1, animate: mayAnimate(map) });
  }, [map, latitude, longitude, zoom]);
  return null;
}

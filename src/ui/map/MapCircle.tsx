import { useEffect } from "react";
import { type MapPosition, useMap } from "./MapView";

interface MapCircleProps {
  center: MapPosition;
  /** In metres. */
  radius: number;
  color: string;
  dashed?: boolean;
}

/** An area on a `MapView`: a safe zone, or how exact a position is. */
export function MapCircle({ center: [latitude, longitude], radius, color, dashed = false }: MapCircleProps) {
  const { map, leaflet } = useMap();
  useEffect(() => {
    const area = leaflet.circle([latitude, longitude], {
      radius,
      color,
      weight: 2,
      fillOpacity: 0.12,
      dashArray: dashed ? "6 6" : undefined,
      interactive: false,
    });
    area.addTo(map);
    return () => {
      area.remove();
    };
  }, [map, leaflet, latitude, longitude, radius, color, dashed]);
  return null;
}

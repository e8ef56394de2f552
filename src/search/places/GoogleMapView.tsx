/*
 * Draws Google's map and keeps it in step with its props. The script is asked for on mount, and
 * the map made from it is kept in `open`. From then on one effect moves the centre and zoom, and
 * another replaces the markers; both wait for `open`, so items that come before the script are
 * drawn once it is there. If loading fails, a message takes the place of the map's element.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { MapPosition } from "@/ui/map/MapView";
import {
  circleMarkerIcon,
  GOOGLE_MAP_FAILED,
  GOOGLE_MAPS_KEY,
  type GoogleMap,
  type GoogleMaps,
  loadGoogleMaps,
} from "./googleMaps";

export const PATIENT_COLOUR = "#111827";

export interface MapItem {
  id: string;
  lat?: number;
  lng?: number;
  title: string;
  color: string;
  featured?: boolean;
}

interface GoogleMapViewProps {
  center: MapPosition;
  zoom?: number;
  items?: readonly MapItem[];
  patientPos?: MapPosition;
  selectedId?: string;
  onSelect: (id: string) => void;
}

/** Only our own markers stand out. */
const PLAIN_MAP = {
  mapTypeControl: false,
  streetViewControl: false,
  fullscreenControl: false,
  clickableIcons: false,
  styles: [
    { featureType: "poi", stylers: [{ visibility: "off" }] },
    { featureType: "transit", elementType: "labels.icon", stylers: [{ visibility: "off" }] },
  ],
};

/** Google's own map, on which alone its places may be shown. */
export function GoogleMapView({
  center: [lat, lng],
  zoom = 12,
  items = [],
  patientPos,
  selectedId,
  onSelect,
}: GoogleMapViewProps) {
  const element = useRef<HTMLElement>(null);
  const [open, setOpen] = useState<{ maps: GoogleMaps; map: GoogleMap }>();
  const [failed, setFailed] = useState(false);
  // An effect event calls the latest `onSelect` without being a dependency, so a new function at
  // each render doesn't rebuild the markers.
  const select = useEffectEvent(onSelect);
  // Reads the centre and zoom current when the script arrives, which may differ from those at
  // mount.
  const create = useEffectEvent((maps: GoogleMaps) =>
    setOpen({ maps, map: new maps.Map(element.current!, { ...PLAIN_MAP, center: { lat, lng }, zoom }) }),
  );

  useEffect(() => {
    // Cleared on unmount, so that a late script doesn't build a map in an element that is gone.
    let wanted = true;
    loadGoogleMaps(GOOGLE_MAPS_KEY).then(
      (maps) => wanted && create(maps),
      () => wanted && setFailed(true),
    );
    return () => {
      wanted = false;
    };
  }, []);

  // Depends on the two numbers, not on the `center` array: an equal pair in a new array would
  // otherwise recentre a map that the user has moved.
  useEffect(() => {
    open?.map.setCenter({ lat, lng });
    open?.map.setZoom(zoom);
  }, [open, lat, lng, zoom]);

  // By value: the screen draws anew at every key that is typed.
  const shown = JSON.stringify({ items, patientPos });
  useEffect(() => {
    if (!open) return;
    const { maps, map } = open;
    const { items, patientPos } = JSON.parse(shown) as { items: MapItem[]; patientPos?: MapPosition };
    const markers = items.flatMap(({ id, lat, lng, title, color, featured }) => {
      // An empty list makes `flatMap` skip the item. The test is for undefined because 0 is a
      // valid coordinate: the Greenwich meridian crosses Spain.
      if (lat === undefined || lng === undefined) return [];
      const selected = id === selectedId;
      // Decides who is on top where markers overlap. Selection goes first, so a featured item that
      // is also selected gets 1000, not 500.
      const zIndex = selected ? 1000 : featured ? 500 : 1;
      const marker = new maps.Marker({
        map,
        position: { lat, lng },
        title,
        icon: circleMarkerIcon(color, selected),
        zIndex,
      });
      marker.addListener("click", () => select(id));
      return marker;
    });
    if (patientPos) {
      const position = { lat: patientPos[0], lng: patientPos[1] };
      const icon = circleMarkerIcon(PATIENT_COLOUR, false);
      markers.push(new maps.Marker({ map, position, title: "Tú", icon, clickable: false }));
    }
    // Each change of items, patient position or selection makes new markers, so the old ones must
    // leave the map or they would pile up.
    return () => {
      for (const marker of markers) marker.setMap(null);
    };
  }, [open, shown, selectedId]);

  if (!failed) return <section ref={element} aria-label="Mapa de Google" className="isolate size-full" />;
  return (
    <p
      role="alert"
      lang="es"
      className="grid size-full place-items-center bg-sunken p-6 text-center text-sm text-muted"
    >
      {GOOGLE_MAP_FAILED}
    </p>
  );
}

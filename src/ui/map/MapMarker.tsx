import type { Marker, PointExpression } from "leaflet";
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { type MapPosition, useMap } from "./MapView";

export interface MapPin {
  /** Markup of the application's own; never a text from a record. */
  html: string;
  size: [width: number, height: number];
  /** The point of the pin that stands on the position, from its top left corner. */
  anchor: [x: number, y: number];
}

interface MapMarkerProps {
  position: MapPosition;
  /** What stands there, for screen readers. */
  label: string;
  pin?: MapPin;
  onClick?: () => void;
  /** Makes the pin movable. */
  onMoved?: (position: MapPosition) => void;
  /** Shows beside the pin while it is pointed at; its links and buttons can be reached. */
  tooltip?: ReactNode;
  onTooltipOpen?: (tooltip: HTMLElement) => void;
  /** Opens above the pin when it is pressed. */
  children?: ReactNode;
}

const brandPin: MapPin = {
  html: '<svg viewBox="0 0 32 42" width="32" height="42" aria-hidden="true"><path d="M16 41C10 32 1.500 25 1.500 15.500a14.500 14.500 0 0 1 29 0C30.500 25 22 32 16 41Z" fill="#0055ff" stroke="#fff" stroke-width="2"/><circle cx="16" cy="15.500" r="5.500" fill="#fff"/></svg>',
  size: [32, 42],
  anchor: [16, 41],
};

/** A pin on a `MapView`. */
export function MapMarker({
  position,
  label,
  pin = brandPin,
  onClick,
  onMoved,
  tooltip,
  onTooltipOpen,
  children,
}: MapMarkerProps) {
  const { map, leaflet } = useMap();
  const [popupElement] = useState(newContainer);
  const [tooltipElement] = useState(newContainer);
  const marker = useRef<Marker>(undefined);
  const press = useEffectEvent(() => onClick?.());
  const reportMove = useEffectEvent((moved: MapPosition) => onMoved?.(moved));
  const reportTooltip = useEffectEvent((element: HTMLElement) => onTooltipOpen?.(element));

  const [latitude, longitude] = position;
  const { html, size, anchor } = pin;
  const look = JSON.stringify({ html, size, anchor });
  const movable = onMoved !== undefined;
  const hasPopup = Boolean(children);
  const hasTooltip = Boolean(tooltip);

  useEffect(() => {
    const { html, size, anchor } = JSON.parse(look) as MapPin;
    const above: PointExpression = [0, 4 - anchor[1]];
    const icon = leaflet.divIcon({
      html,
      className: "",
      iconSize: size,
      iconAnchor: anchor,
      popupAnchor: above,
    });
    const created = leaflet.marker([0, 0], {
      icon,
      title: hasTooltip ? "" : label,
      alt: label,
      draggable: movable,
    });
    created.on("click", () => press());
    created.on("dragend", () => {
      const { lat, lng } = created.getLatLng();
      reportMove([lat, lng]);
    });
    if (hasPopup) created.bindPopup(popupElement, { minWidth: 200 });
    if (hasTooltip) {
      created.bindTooltip(tooltipElement, { interactive: true, opacity: 1 });
      created.on("tooltipopen", ({ tooltip: opened }) => {
        const element = opened.getElement();
        if (element) reportTooltip(element);
      });
    }
    marker.current = created;
    return () => {
      created.remove();
    };
  }, [leaflet, look, label, movable, hasPopup, popupElement, hasTooltip, tooltipElement]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a marker made anew has to be placed anew
  useEffect(() => {
    marker.current?.setLatLng([latitude, longitude]).addTo(map);
  }, [map, latitude, longitude, look, label, movable, hasPopup, hasTooltip]);

  return (
    <>
      {hasPopup && createPortal(children, popupElement)}
      {hasTooltip && createPortal(tooltip, tooltipElement)}
    </>
  );
}

/** The library moves it in and out of the map; its content stays React's. */
function newContainer(): HTMLElement {
  const element = document.createElement("div");
  element.dir = document.documentElement.dir;
  return element;
}

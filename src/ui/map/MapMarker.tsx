import type { Marker, PointExpression } from "leaflet";
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { type MapPosition, useMap } from "./MapView";
import { bindCard, bindName } from "./tooltips";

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
  /**
   * Shows while the pin is pointed at or has the focus: a text above it, anything else as a card beside it,
   * whose links and buttons can be reached.
   */
  tooltip?: ReactNode;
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
  children,
}: MapMarkerProps) {
  const { map, leaflet } = useMap();
  const [popupElement] = useState(newContainer);
  const [tooltipElement] = useState(newContainer);
  const [tooltipOpen, setTooltipOpen] = useState(false);
  const marker = useRef<Marker>(undefined);
  const press = useEffectEvent(() => onClick?.());
  const reportMove = useEffectEvent((moved: MapPosition) => onMoved?.(moved));

  const [latitude, longitude] = position;
  const { html, size, anchor } = pin;
  const look = JSON.stringify({ html, size, anchor });
  const movable = onMoved !== undefined;
  const hasPopup = Boolean(children);
  const bindTooltip = tooltip ? (typeof tooltip === "string" ? bindName : bindCard) : undefined;

  useEffect(() => {
    const { html, size, anchor } = JSON.parse(look) as MapPin;
    const above: PointExpression = [0, 4 - anchor[1]];
    const icon = leaflet.divIcon({
      html,
      className: "",
      iconSize: size,
      iconAnchor: anchor,
      popupAnchor: above,
      tooltipAnchor: bindTooltip === bindCard ? [11, -20] : [0, 0],
    });
    const created = leaflet.marker([0, 0], {
      icon,
      title: bindTooltip ? "" : label,
      riseOnHover: true,
      draggable: movable,
    });
    created.on("add", () => created.getElement()?.setAttribute("aria-label", label));
    created.on("click", ({ originalEvent }) => {
      // A link or a button of the card does only its own thing.
      const control = (originalEvent.target as Element).closest("a, button");
      if (!tooltipElement.contains(control)) press();
    });
    created.on("keypress", ({ originalEvent: key }) => {
      if (key.key !== "Enter" || key.target !== created.getElement()) return;
      // Or the key would also press whatever takes the focus now.
      key.preventDefault();
      press();
    });
    created.on("dragend", () => {
      const { lat, lng } = created.getLatLng();
      reportMove([lat, lng]);
    });
    if (hasPopup) created.bindPopup(popupElement, { minWidth: 200 });
    bindTooltip?.(created, tooltipElement);
    created.on("tooltipopen tooltipclose", ({ type }) => setTooltipOpen(type === "tooltipopen"));
    marker.current = created;
    return () => {
      created.remove();
    };
  }, [leaflet, look, label, movable, hasPopup, popupElement, bindTooltip, tooltipElement]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a marker made anew has to be placed anew
  useEffect(() => {
    marker.current?.setLatLng([latitude, longitude]).addTo(map);
  }, [map, latitude, longitude, look, label, movable, hasPopup, bindTooltip]);

  // A map may hold hundreds of pins: a tooltip is drawn once it opens, and has then to be placed anew.
  useLayoutEffect(() => {
    if (tooltipOpen) marker.current?.getTooltip()?.setLatLng(marker.current.getLatLng());
  }, [tooltipOpen]);

  return (
    <>
      {hasPopup && createPortal(children, popupElement)}
      {tooltipOpen && createPortal(tooltip, tooltipElement)}
    </>
  );
}

/** The library moves it in and out of the map; its content stays React's. */
function newContainer(): HTMLElement {
  const element = document.createElement("div");
  element.dir = document.documentElement.dir;
  return element;
}

import type { LatLngTuple, Map as LeafletMap, TileLayer } from "leaflet";
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from "react";
import { wantsNoMotion } from "@/core/device";
import { HOSTS } from "@/core/settings";
import { classes } from "../classes";
import { LoadFailed } from "../LoadFailed";
import { LoadingState } from "../LoadingState";

type Leaflet = typeof import("./leaflet");

/** Latitude and longitude in degrees. */
export type MapPosition = LatLngTuple;

interface MapViewProps {
  /** What the map shows, for screen readers. */
  label: string;
  center: MapPosition;
  zoom: number;
  /** Shows all of these in place of `center`, whenever they change. */
  fit?: readonly MapPosition[];
  /** `center` and `zoom` only open the map; a child moves it from there. */
  steered?: boolean;
  /** The gray map steps back behind many pins. */
  tiles?: "street" | "gray";
  wheelZoom?: boolean;
  zoomButtons?: boolean;
  onClick?: (position: MapPosition) => void;
  /** Sets the height. */
  className?: string;
  /** `MapMarker`, `MapCircle`, or anything that asks `useMap`. */
  children?: ReactNode;
}

const openStreetMap = '© <a href="https://www.openstreetmap.org/copyright">OpenStreetMap</a>';
const grayCanvas = `${HOSTS.grayMapTiles}/ArcGIS/rest/services/Canvas`;

function tileLayers(leaflet: Leaflet, tiles: "street" | "gray"): TileLayer[] {
  if (tiles === "street") {
    return [
      leaflet.tileLayer(`${HOSTS.mapTiles}/{z}/{x}/{y}.png`, { maxZoom: 19, attribution: openStreetMap }),
    ];
  }
  return ["World_Light_Gray_Base", "World_Light_Gray_Reference"].map((layer) =>
    leaflet.tileLayer(`${grayCanvas}/${layer}/MapServer/tile/{z}/{y}/{x}`, {
      maxZoom: 16,
      attribution: "Tiles © Esri — Esri, HERE, Garmin, © OpenStreetMap contributors",
    }),
  );
}

interface OpenMap {
  map: LeafletMap;
  leaflet: Leaflet;
}

const MapContext = createContext<OpenMap | undefined>(undefined);

/** The map around a component, for what `MapView` has no property for. */
export function useMap(): OpenMap {
  const open = useContext(MapContext);
  if (!open) throw new Error("useMap needs a MapView around the component");
  return open;
}

/** Not for who wants no motion, nor on a hidden map: the library divides by its size. */
export const mayAnimate = (map: LeafletMap) => map.getSize().x > 0 && map.getSize().y > 0 && !wantsNoMotion();

/** A map of streets. Its library is fetched when the first map opens. */
export function MapView({
  label,
  center,
  zoom,
  fit,
  steered = false,
  tiles = "street",
  wheelZoom = true,
  zoomButtons = true,
  onClick,
  className,
  children,
}: MapViewProps) {
  const element = useRef<HTMLDivElement>(null);
  const [leaflet, setLeaflet] = useState<Leaflet | "failed">();
  const [open, setOpen] = useState<OpenMap>();
  const first = useRef({ center, zoom });
  const reportClick = useEffectEvent((position: MapPosition) => onClick?.(position));

  useEffect(() => {
    if (leaflet) return;
    let wanted = true;
    import("./leaflet").then(
      (loaded) => wanted && setLeaflet(loaded),
      () => wanted && setLeaflet("failed"),
    );
    return () => {
      wanted = false;
    };
  }, [leaflet]);

  useEffect(() => {
    if (!leaflet || leaflet === "failed" || !element.current) return;
    const map = leaflet.map(element.current, { zoomControl: zoomButtons });
    map.attributionControl.setPrefix(false);
    map.setView(first.current.center, first.current.zoom);
    for (const layer of tileLayers(leaflet, tiles)) layer.addTo(map);
    map.on("click", ({ latlng }) => reportClick([latlng.lat, latlng.wrap().lng]));
    setOpen({ map, leaflet });

    const sizes = new ResizeObserver(() => map.invalidateSize());
    sizes.observe(element.current);
    return () => {
      sizes.disconnect();
      setOpen(undefined);
      // The library would end a zoom that is under way on the removed map, and fail there.
      Object.assign(map, { _animatingZoom: false }).remove();
    };
  }, [leaflet, tiles, zoomButtons]);

  // A map that turns editable stays the same map, with its view and its pins.
  useEffect(() => {
    open?.map.scrollWheelZoom[wheelZoom ? "enable" : "disable"]();
  }, [open, wheelZoom]);

  // By value: a new array with the same position moves nothing that the user has moved meanwhile.
  const view = JSON.stringify(fit && fit.length > 0 ? { fit } : { center, zoom });
  useEffect(() => {
    if (!open || steered) return;
    const wanted = JSON.parse(view) as { fit?: MapPosition[]; center: MapPosition; zoom: number };
    const animate = mayAnimate(open.map);
    if (!wanted.fit) open.map.setView(wanted.center, wanted.zoom, { animate });
    else if (wanted.fit.length === 1) open.map.setView(wanted.fit[0]!, 14, { animate });
    else open.map.fitBounds(wanted.fit, { padding: [40, 40], maxZoom: 15, animate });
  }, [open, view, steered]);

  return (
    <section
      aria-label={label}
      className={classes("relative isolate min-h-48 overflow-hidden bg-sunken", className)}
    >
      {leaflet === "failed" && <LoadFailed onRetry={() => setLeaflet(undefined)} />}
      {!leaflet && <LoadingState className="h-full" />}
      {/* The library counts from the left, in every language. */}
      {leaflet !== "failed" && <div ref={element} dir="ltr" className="absolute inset-0" />}
      {open && <MapContext value={open}>{children}</MapContext>}
    </section>
  );
}

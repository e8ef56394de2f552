/*
 * Loads Google's map script on demand, types the part of it in use and draws the marker icons.
 * Callers that come while it loads share the promise in `loading`; once the classes are on
 * `window`, later ones get them from there. The script tells that it is ready by calling a global
 * function named in its address, which removes itself and resolves the promise.
 */
import { HOSTS, MAP_KEY } from "@/core/settings";

/** Empty as shipped: the searches then keep their tile maps, and nothing is fetched from Google. */
export const GOOGLE_MAPS_KEY = MAP_KEY.trim();

export const GOOGLE_MAP_FAILED = "No se pudo cargar el mapa de Google";

interface LatLng {
  lat: number;
  lng: number;
}

export interface GoogleMap {
  setCenter(center: LatLng): void;
  setZoom(zoom: number): void;
}

interface GoogleMarker {
  setMap(map: null): void;
  addListener(event: "click", listener: () => void): void;
}

/** As much of Google's interface as we use. */
export interface GoogleMaps {
  Map: new (element: HTMLElement, options: object) => GoogleMap;
  Marker: new (options: {
    map: GoogleMap;
    position: LatLng;
    title: string;
    icon: { url: string };
    zIndex?: number;
    clickable?: boolean;
  }) => GoogleMarker;
}

const loadedMaps = () => (window as { google?: { maps?: GoogleMaps } }).google?.maps;

let loading: Promise<GoogleMaps> | undefined;

/** Fetches the script once for all maps; after a failure the next map tries again. */
export function loadGoogleMaps(key: string): Promise<GoogleMaps> {
  const loaded = loadedMaps();
  // Looks for `Map` too, as with asynchronous loading the namespace can exist before its classes
  // do.
  if (loaded?.Map) return Promise.resolve(loaded);
  loading ??= new Promise((resolve, reject) => {
    const callback = `__telauMaps${Date.now()}`;
    // Set before the script is appended, since the script finds it on `window` by name.
    Reflect.set(window, callback, () => {
      Reflect.deleteProperty(window, callback);
      resolve(loadedMaps()!);
    });
    const query = new URLSearchParams({
      key,
      v: "weekly",
      language: "es",
      region: "ES",
      loading: "async",
      callback,
    });
    const script = document.createElement("script");
    script.async = true;
    script.src = `${HOSTS.googleMapsApi}/maps/api/js?${query}`;
    script.onerror = () => {
      // A rejected promise left here would be handed to each later map, and none could load until
      // the page is reloaded.
      loading = undefined;
      Reflect.deleteProperty(window, callback);
      script.remove();
      reject(new Error(GOOGLE_MAP_FAILED));
    };
    document.head.append(script);
  });
  return loading;
}

export function circleMarkerIcon(colour: string, selected: boolean): { url: string } {
  const radius = selected ? 13 : 10;
  // Half of the 3-pixel stroke, 1.5, lies outside the radius, and the 2 extra pixels keep it from
  // being cut. A selected marker has radius 13, middle 15 and a 30-pixel image; the others have
  // 10, 12 and 24.
  const middle = radius + 2;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${2 * middle}" height="${2 * middle}"><circle cx="${middle}" cy="${middle}" r="${radius}" fill="${colour}" stroke="white" stroke-width="3"/></svg>`;
  // Without the encoding, the "#" of a colour such as "#111827" would start the address's fragment
  // and cut the image short.
  return { url: `data:image/svg+xml;charset=UTF-8,${encodeURIComponent(svg)}` };
}

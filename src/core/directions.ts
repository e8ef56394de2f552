import { HOSTS } from "./settings";

type Point = readonly [latitude: number, longitude: number, altitude?: number];

/** The page that shows the way to a point or an address; without `origin`, from where the device is. */
export function directionsUrl(destination: Point | string, origin?: Point): string {
  const from = origin ? `&origin=${origin}` : "";
  return `${HOSTS.googlePages}/maps/dir/?api=1${from}&destination=${encodeURIComponent(String(destination))}`;
}

import "leaflet/dist/leaflet.css";
import "./map.css";

/** The map library with its styles, as one piece that is fetched on demand. */
export { circle, divIcon, map, marker, tileLayer } from "leaflet";

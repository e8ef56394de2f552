/*
 * Registers the search endpoints by handing the same API to four groups of routes in turn.
 */
import type { Api } from "../api";
import { appointmentRoutes } from "./appointments";
import { directoryRoutes } from "./directory";
import { placeRoutes } from "./places";
import { reviewRoutes } from "./reviews";

export function searchRoutes(api: Api) {
  directoryRoutes(api);
  placeRoutes(api);
  appointmentRoutes(api);
  reviewRoutes(api);
}

import type { Api } from "../../api";
import { ownListingRoutes } from "./ownListing";
import { practiceRoutes } from "./practice";
import { professionalProfileRoutes } from "./professionalProfile";
import { scheduleRoutes } from "./schedule";

export function doctorProfileRoutes(api: Api) {
  professionalProfileRoutes(api);
  ownListingRoutes(api);
  scheduleRoutes(api);
  practiceRoutes(api);
}

import type { Api } from "../api";
import { alertRoutes } from "./alerts";
import { callRoutes } from "./calls";
import { caregiverRoutes } from "./caregivers";
import { kioskRoutes } from "./kiosks";
import { locationRoutes } from "./location";
import { missedDoseRoutes } from "./missedDoses";
import { panelRoutes } from "./panel";
import { photoRoutes } from "./photos";
import { voiceRoutes } from "./voice";

export function familyRoutes(api: Api) {
  panelRoutes(api);
  alertRoutes(api);
  missedDoseRoutes(api);
  caregiverRoutes(api);
  kioskRoutes(api);
  callRoutes(api);
  photoRoutes(api);
  locationRoutes(api);
  voiceRoutes(api);
}

import type { Api } from "../../api";
import { medicationRoutes } from "./medications";
import { profileRoutes } from "./profile";

export function recordRoutes(api: Api) {
  profileRoutes(api);
  medicationRoutes(api);
}

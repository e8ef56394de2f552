import type { Api } from "../../api";
import { documentRoutes } from "./documents";
import { medicationRoutes } from "./medications";
import { profileRoutes } from "./profile";
import { readingRoutes } from "./readings";

export function recordRoutes(api: Api) {
  profileRoutes(api);
  medicationRoutes(api);
  documentRoutes(api);
  readingRoutes(api);
}

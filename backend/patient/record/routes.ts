/*
 * Gathers the routes of the patient record behind one call: each function adds its own paths to
 * the Api it is handed. A new group has to be called here to be reachable through recordRoutes.
 */
import type { Api } from "../../api";
import { documentRoutes } from "./documents";
import { emergencyRoutes } from "./emergency";
import { followUpSharingRoutes } from "./followUp";
import { medicationRoutes } from "./medications";
import { nutritionRoutes } from "./nutrition";
import { pinRoutes } from "./pin";
import { prescriptionRoutes } from "./prescriptions";
import { profileRoutes } from "./profile";
import { readingRoutes } from "./readings";
import { summaryRoutes } from "./summary";

export function recordRoutes(api: Api) {
  profileRoutes(api);
  medicationRoutes(api);
  prescriptionRoutes(api);
  documentRoutes(api);
  summaryRoutes(api);
  readingRoutes(api);
  followUpSharingRoutes(api);
  pinRoutes(api);
  emergencyRoutes(api);
  nutritionRoutes(api);
}

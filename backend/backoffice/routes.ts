import type { Api } from "../api";
import { outsideDoctorRoutes } from "./outsideDoctors";
import { supportInboxRoutes } from "./supportInbox";
import { verificationRoutes } from "./verification";
import { webRoutes } from "./web";

export function backofficeRoutes(api: Api) {
  verificationRoutes(api);
  outsideDoctorRoutes(api);
  supportInboxRoutes(api);
  webRoutes(api);
}

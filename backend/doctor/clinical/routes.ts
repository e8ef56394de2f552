import type { Api } from "../../api";

export function clinicalRoutes(_api: Api) {}

import type { Api } from "../api";

export function backofficeRoutes(_api: Api) {}

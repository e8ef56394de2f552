import type { Api } from "../api";

export function searchRoutes(_api: Api) {}

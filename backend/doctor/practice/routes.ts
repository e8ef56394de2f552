import type { Api } from "../../api";

export function practiceRoutes(_api: Api) {}

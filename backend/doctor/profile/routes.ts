import type { Api } from "../../api";

export function doctorProfileRoutes(_api: Api) {}

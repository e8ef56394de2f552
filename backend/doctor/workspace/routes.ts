import type { Api } from "../../api";

export function workspaceRoutes(_api: Api) {}

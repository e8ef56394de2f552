import type { Api } from "../api";

export function conversationRoutes(_api: Api) {}

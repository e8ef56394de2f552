import type { Api } from "../api";
import { followUpRoutes } from "./followUp";
import { reportRoutes } from "./reports";

export function conversationRoutes(api: Api) {
  followUpRoutes(api);
  reportRoutes(api);
}

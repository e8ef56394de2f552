/*
 * Registers the HTTP routes for chat, reports, follow-up, urgent consultations and checkout on one
 * API. The live chat line at /api/ws goes to the socket registry instead.
 */
import type { Api } from "../api";
import type { Sockets } from "../sockets";
import { chatReviewRoutes, chatRoutes, serveChatLine } from "./chat";
import { checkoutRoutes } from "./checkout";
import { followUpRoutes } from "./followUp";
import { reportRoutes } from "./reports";
import { urgentRoutes } from "./urgent";

export function conversationRoutes(api: Api, sockets: Sockets) {
  chatRoutes(api);
  chatReviewRoutes(api);
  sockets.set("/api/ws", serveChatLine);
  reportRoutes(api);
  followUpRoutes(api);
  urgentRoutes(api);
  checkoutRoutes(api);
}

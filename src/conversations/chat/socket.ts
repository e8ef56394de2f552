/*
 * Works out the WebSocket address of the backend and keeps a connection to it. Each opened socket
 * first sends the token, then delivers parsed frames to the listener. Each close schedules another
 * attempt, and a successful one calls `onReconnect` so the caller can fetch what it missed. `send`
 * and `stop` act on the socket opened last.
 */
import { API_BASE } from "@/core/backend";
import type { RecordId } from "@/core/ids";
import { parseAnswer } from "@/core/streams";
import { getToken } from "@/core/token";
import type { ConversationMessage, VideoRoom } from "./records";

const RECONNECT_MS = 2500;

export interface ChatFrame extends VideoRoom {
  action?: unknown;
  type?: unknown;
  conversation_id?: RecordId;
  message?: ConversationMessage;
  from_user?: RecordId;
  user_id?: RecordId;
  target_user?: RecordId;
  caller_name?: string;
  target_name?: string;
}

/**
 * `action` wins over `type`, and case is levelled: `{ type: "ping" }` gives "PING", a frame with
 * neither gives "".
 */
export const frameKind = ({ action, type }: ChatFrame) => String(action || type || "").toUpperCase();

export function conversationSocketOrigin(
  base: string,
  page: Pick<Location, "hostname" | "host" | "protocol">,
) {
  const [, secure, host] = /^http(s?):\/\/([^/]*)/.exec(base.trim()) ?? [];
  if (host) return `ws${secure}://${host}`;
  if (page.hostname === "localhost" || page.hostname === "127.0.0.1") return "ws://localhost:8000";
  return `${page.protocol === "https:" ? "wss" : "ws"}://${page.host}`;
}

interface Listener {
  onFrame: (frame: ChatFrame) => void;
  /** The line is back: whatever happened meanwhile was not told. */
  onReconnect: () => void;
}

/** Keeps one line to the backend open until `stop`. What is sent while it is down is dropped. */
export function openChatSocket(userId: string, { onFrame, onReconnect }: Listener) {
  // Replaced on every reconnect, so it must be read at the time of use.
  let socket: WebSocket;
  let retry: ReturnType<typeof setTimeout> | undefined;
  // One signal removes the listeners of whichever socket is current.
  const stopping = new AbortController();

  function connect(isAgain: boolean) {
    socket = new WebSocket(`${conversationSocketOrigin(API_BASE, window.location)}/api/ws`);
    const on = <Name extends keyof WebSocketEventMap>(
      name: Name,
      hear: (event: WebSocketEventMap[Name]) => void,
    ) => socket.addEventListener(name, hear, { signal: stopping.signal });

    on("open", () => {
      // Not through `send`, which logs what it drops.
      socket.send(JSON.stringify({ action: "auth", token: getToken() ?? "" }));
      console.info(`[WS] Conectado correctamente (user_id=${userId})`);
      if (isAgain) onReconnect();
    });
    on("message", ({ data }) => {
      // The `try` also covers `onFrame`, so an error thrown while handling a frame is logged here
      // and later frames still arrive.
      try {
        onFrame(parseAnswer(data));
      } catch (error) {
        console.warn("[WS] Error parseando mensaje:", error);
      }
    });
    on("error", (event) => console.warn(`[WS] Error en WebSocket (user_id=${userId}):`, event));
    on("close", ({ code }) => {
      console.warn(`[WS] Desconectado (user_id=${userId}), code=${code}`);
      // A failed attempt closes as well, so attempts go on every 2.5 seconds or so until `stop`.
      retry = setTimeout(() => {
        console.info(`[WS] Reintentando conexión para user_id=${userId}...`);
        connect(true);
      }, RECONNECT_MS);
    });
  }
  connect(false);

  return {
    send(frame: ChatFrame) {
      if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(frame));
      else console.warn("[WS] No conectado. Estado:", socket.readyState, "| Mensaje:", frame);
    },
    stop() {
      // With the listeners gone, the close below schedules no retry. Clearing the timer covers a
      // stop during the wait between two attempts.
      stopping.abort();
      clearTimeout(retry);
      socket.close();
    },
  };
}
